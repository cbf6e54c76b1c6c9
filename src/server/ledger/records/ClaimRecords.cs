namespace Server;

/// <summary>Ticks off the rewards of renown levels, VIP levels and funds; each can be claimed once.</summary>
public static class ClaimRecords
{
    private static readonly string[] funds = ["LevelAdvance", "MissionNormal", "MissionAdvance"];

    public static void Enter(Ledger ledger)
    {
        foreach (var record in ledger.Records("playerRenownLevelClaims"))
            Claim(ledger.Named("playerRenowns", record), record.Text("type") == "Auto" ? "c1" : "c2", record.Int("levelClaimId"));
        foreach (var record in ledger.Records("vipLevelRewardClaim"))
            Claim(ledger.Group("topUp"), "vipLevelRewardClaim", record.Int("vipLevel"));
        foreach (var fund in funds)
            foreach (var record in ledger.Records($"fund{fund}Claims"))
                Claim(ledger.Group("fund"), $"{char.ToLowerInvariant(fund[0])}{fund[1..]}RewardClaims", record.Int("rewardId"));
    }

    private static void Claim(Json owner, string list, int place)
    {
        var wasClaimed = owner.Ensure(list, Json.Array()).Swap(place, true, blank: false).flag;
        Refusal.Unless(!wasClaimed, RspCode.GameError_DataNeedUpdate);
    }
}
