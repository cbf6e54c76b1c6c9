namespace Game;

/// <summary>What the player has bought: points, VIP level, contracts and advanced rewards.</summary>
public class DataTopUp() : DataMirror(dataTarget)
{
    public const string dataTarget = "topUp";

    public int vipLevel, topUpPoint, topUpCount;

    /// <summary>A contract runs, and another one can be signed.</summary>
    public bool contract1, contract2, contract1CanSign, contract2CanSign;

    public int contract1Point, contract2Point;
    public DateTime contract1End, contract2End;
    public bool cashContract1, cashContract2, cashContract1CanSign, cashContract2CanSign;

    /// <summary>When the reward of a day was last claimed.</summary>
    public DateTime cashContract1ClaimDate, cashContract2ClaimDate;

    public DateTime cashContract1End, cashContract2End;
    public bool advanceLevelFund, advanceMissionFund, advancePass, advanceEndlessPass;

    /// <summary>Whether the reward of a VIP level has been claimed; levels count from 1.</summary>
    public bool[] vipLevelRewardClaim { get; private set; } = [];

    /// <summary>There is a reward to claim.</summary>
    public bool hasCanClaim =>
        init && Enumerable.Range(1, Math.Max(vipLevel, 0)).Any(level => level < vipLevelRewardClaim.Length && !vipLevelRewardClaim[level]);

    protected override void Read(Json data)
    {
        (vipLevel, topUpPoint) = (data.Int("vipLevel"), data.Int("topUpPoint"));
        topUpCount = KestJSONObjectReader.ReadInt(data, "topUpCount", topUpCount);
        (contract1, contract2) = (Flag("contract1"), Flag("contract2"));
        (contract1CanSign, contract2CanSign) = (Flag("contract1CanSign"), Flag("contract2CanSign"));
        (contract1Point, contract2Point) = (data.Int("contract1Point"), data.Int("contract2Point"));
        (contract1End, contract2End) = (Date("contract1EndTS"), Date("contract2EndTS"));
        (cashContract1, cashContract2) = (Flag("cashContract1"), Flag("cashContract2"));
        (cashContract1CanSign, cashContract2CanSign) = (Flag("cashContract1CanSign"), Flag("cashContract2CanSign"));
        (cashContract1ClaimDate, cashContract2ClaimDate) = (Date("cashContract1ClaimTS"), Date("cashContract2ClaimTS"));
        (cashContract1End, cashContract2End) = (Date("cashContract1EndTS"), Date("cashContract2EndTS"));
        advanceLevelFund = KestJSONObjectReader.ReadBool(data, "advanceLevelFund", advanceLevelFund);
        advanceMissionFund = KestJSONObjectReader.ReadBool(data, "advanceMissionFund", advanceMissionFund);
        advanceEndlessPass = KestJSONObjectReader.ReadBool(data, "advanceEndlessPass", advanceEndlessPass);
        advancePass = KestJSONObjectReader.ReadBool(data, "advancePass", advancePass);
        ReadClaims(data.Field("vipLevelRewardClaim"));

        bool Flag(string name) => data.Field(name).flag;
        DateTime Date(string name) => KestDateTime.TimestampToDateTime(data.Text(name));
    }

    // Levels that the server doesn't list have nothing to claim.
    private void ReadClaims(Json claims)
    {
        vipLevelRewardClaim = new bool[Math.Max(claims.count, ConfigPrivilege._.VipLevelMaxLevel)];
        for (var level = 0; level < vipLevelRewardClaim.Length; level++)
            vipLevelRewardClaim[level] = level >= claims.count || claims[level].flag;
    }
}
