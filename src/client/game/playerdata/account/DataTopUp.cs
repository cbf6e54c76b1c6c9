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

    public bool cashContract1CanClaim => CanClaim(cashContract1ClaimDate);
    public bool cashContract2CanClaim => CanClaim(cashContract2ClaimDate);

    private static bool CanClaim(DateTime lastClaim) =>
        lastClaim.IsNoInitTime() || KestNetworkTimeExtern.GetServerDate(KestNetworkTime.time, true) >= lastClaim.AddDays(1);

    /// <summary>Asks the server what the player has bought.</summary>
    public KestRequest Pull() => GameClient.ANRequestManager.Add("topUp.pull", GameClient.GenReqJson(), FillData);

    public bool AS_VipLevelRewardClaim(int vipLevel, Json body)
    {
        if (vipLevel < 1 || vipLevel >= vipLevelRewardClaim.Length)
            return Refused.Because("DataTopUp.AS_VipLevelRewardClaim: vipLevel < 1 || vipLevel > vipLevelRewardClaim.Length - 1");
        if (vipLevelRewardClaim[vipLevel])
            return Refused.Because("DataTopUp.AS_VipLevelRewardClaim: vipLevelRewardClaim[vipLevel] == true");
        body.Add("vipLevelRewardClaim", new Json { { "vipLevel", vipLevel } });
        vipLevelRewardClaim[vipLevel] = true;
        return true;
    }

    /// <summary>Ends the contracts whose time is up, and lets those be signed again whose end is near.</summary>
    public void Refresh()
    {
        if (!KestNetworkTime.isStateOK) return;
        Refresh(ref contract1, ref contract1CanSign, contract1End);
        Refresh(ref contract2, ref contract2CanSign, contract2End);
        Refresh(ref cashContract1, ref cashContract1CanSign, cashContract1End);
        Refresh(ref cashContract2, ref cashContract2CanSign, cashContract2End);
    }

    private static void Refresh(ref bool runs, ref bool canSign, DateTime end)
    {
        var daysLeft = (end - KestNetworkTime.time).TotalDays;
        runs &= daysLeft >= 0;
        canSign |= !runs || daysLeft < ConfigTopUp._.ContractExtensionAdvanceDay;
    }

    public void DTRL_OnEvent_ServerStateSeasonReset() => advancePass = false;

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
        DateTime Date(string name) => data.Time(name);
    }

    // Levels that the server doesn't list have nothing to claim.
    private void ReadClaims(Json claims)
    {
        vipLevelRewardClaim = new bool[Math.Max(claims.count, ConfigPrivilege._.VipLevelMaxLevel)];
        for (var level = 0; level < vipLevelRewardClaim.Length; level++)
            vipLevelRewardClaim[level] = level >= claims.count || claims[level].flag;
    }
}
