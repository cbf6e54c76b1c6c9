/*
 * Holds the player's purchases as the server reported them, and works out from them what can be
 * claimed or signed now. Pull hands FillData to the request to take in the reply, and Read sets
 * the fields from such data. Refresh then moves the contract flags along with the network time, as
 * they would otherwise stay as they were read. AS_VipLevelRewardClaim records a claim in the
 * request body and marks it here at once, so that hasCanClaim stops counting it.
 */
using static Game.KestJSONObjectReader;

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
    public bool hasCanClaim => init && vipLevelRewardClaim.Skip(1).Take(vipLevel).Contains(false);

    public bool cashContract1CanClaim => CanClaim(cashContract1ClaimDate);
    public bool cashContract2CanClaim => CanClaim(cashContract2ClaimDate);

    /// <summary>
    /// A claim time that counts as not set means that the reward can be claimed. Otherwise the
    /// server's date must have reached the last claim plus a day: a claim stamped with the start of
    /// day 10 opens again when that date is day 11.
    /// </summary>
    private static bool CanClaim(DateTime lastClaim) =>
        lastClaim.IsNoInitTime() || KestNetworkTimeExtern.GetServerDate(KestNetworkTime.time, true) >= lastClaim.AddDays(1);

    /// <summary>Asks the server what the player has bought.</summary>
    public KestRequest Pull() => GameClient.ANRequestManager.Add("topUp.pull", GameClient.GenReqJson(), FillData);

    public bool AS_VipLevelRewardClaim(int vipLevel, Json body)
    {
        // Index 0 belongs to no level, so an array of 11 allows levels 1 to 10. Before the first
        // read the array is empty, and every level is refused.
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
        // Ending a contract can't be undone by a later Refresh, so the flags are left alone until
        // the network time can be used.
        if (!KestNetworkTime.isStateOK) return;
        Refresh(ref contract1, ref contract1CanSign, contract1End);
        Refresh(ref contract2, ref contract2CanSign, contract2End);
        Refresh(ref cashContract1, ref cashContract1CanSign, cashContract1End);
        Refresh(ref cashContract2, ref cashContract2CanSign, cashContract2End);
    }

    private static void Refresh(ref bool runs, ref bool canSign, DateTime end)
    {
        var daysLeft = (end - KestNetworkTime.time).TotalDays;
        // Time only turns a contract off and signing on; Read sets both anew. If signing opens 3
        // days ahead, an end in 2.5 days leaves the contract running and lets it be signed, while
        // an end an hour ago stops it and lets it be signed.
        runs &= daysLeft >= 0;
        canSign |= !runs || daysLeft < ConfigTopUp._.ContractExtensionAdvanceDay;
    }

    /// <summary>
    /// The other advanced rewards outlast the season; this one has to be bought again.
    /// </summary>
    public void DTRL_OnEvent_ServerStateSeasonReset() => advancePass = false;

    protected override void Read(Json data)
    {
        // Int throws when its field is missing, and then nothing below it is read.
        vipLevel = data.Int("vipLevel");
        topUpPoint = data.Int("topUpPoint");
        topUpCount = ReadInt(data, "topUpCount", topUpCount);
        ReadContracts(data);
        advanceLevelFund = ReadBool(data, "advanceLevelFund", advanceLevelFund);
        advanceMissionFund = ReadBool(data, "advanceMissionFund", advanceMissionFund);
        advanceEndlessPass = ReadBool(data, "advanceEndlessPass", advanceEndlessPass);
        advancePass = ReadBool(data, "advancePass", advancePass);
        ReadClaims(data.Field("vipLevelRewardClaim"));
    }

    private void ReadContracts(Json data)
    {
        // The field's own name is also the key in the data: contract1 is read from "contract1",
        // "contract1CanSign" and "contract1EndTS". Renaming the field therefore changes what is
        // looked up.
        ReadContract(data, nameof(contract1), out contract1, out contract1CanSign, out contract1End);
        ReadContract(data, nameof(contract2), out contract2, out contract2CanSign, out contract2End);
        ReadContract(data, nameof(cashContract1), out cashContract1, out cashContract1CanSign, out cashContract1End);
        ReadContract(data, nameof(cashContract2), out cashContract2, out cashContract2CanSign, out cashContract2End);
        contract1Point = data.Int("contract1Point");
        contract2Point = data.Int("contract2Point");
        cashContract1ClaimDate = data.Time("cashContract1ClaimTS");
        cashContract2ClaimDate = data.Time("cashContract2ClaimTS");
    }

    private static void ReadContract(Json data, string name, out bool runs, out bool canSign, out DateTime end)
    {
        runs = data.Field(name).flag;
        canSign = data.Field($"{name}CanSign").flag;
        end = data.Time($"{name}EndTS");
    }

    // Levels that the server doesn't list have nothing to claim.
    private void ReadClaims(Json claims)
    {
        // With 3 flags from the server and a maximum of 5 there are 5 entries, of which 3 and 4
        // become true, so hasCanClaim passes over them. A list longer than the maximum is kept
        // whole.
        vipLevelRewardClaim = new bool[Math.Max(claims.count, ConfigPrivilege._.VipLevelMaxLevel)];
        for (var level = 0; level < vipLevelRewardClaim.Length; level++)
            vipLevelRewardClaim[level] = level >= claims.count || claims[level].flag;
    }
}
