/*
 * Marks rewards as taken in lists of flags, where the number of a reward is its place in the list.
 * The flags are written at once, without a figure, so the second claim of a place is refused even
 * within one request.
 */
namespace Server;

/// <summary>Ticks off the rewards of renown levels, VIP levels and funds; each can be claimed once.</summary>
public static class ClaimRecords
{
    private static readonly (string records, string claims)[] funds =
    [
        ("fundLevelAdvanceClaims", "levelAdvanceRewardClaims"),
        ("fundMissionNormalClaims", "missionNormalRewardClaims"),
        ("fundMissionAdvanceClaims", "missionAdvanceRewardClaims"),
    ];

    public static void Enter(Ledger ledger)
    {
        foreach (var record in ledger.Records("playerRenownLevelClaims"))
        {
            var renown = ledger.Named("playerRenowns", record);
            // Each kind of claim has its own list, so the same levelClaimId can be claimed once in
            // both.
            var claims = record.Text("type") == "Auto" ? CountedField.affixClaims : CountedField.rewardClaims;
            Claim(renown, claims, record.Int("levelClaimId"));
        }
        foreach (var record in ledger.Records("vipLevelRewardClaim"))
            Claim(ledger.Group("topUp"), "vipLevelRewardClaim", record.Int("vipLevel"));
        foreach (var (records, claims) in funds)
            foreach (var record in ledger.Records(records)) Claim(ledger.Group("fund"), claims, record.Int("rewardId"));
    }

    private static void Claim(Json owner, string list, int place)
    {
        // The flag is set before it is checked, so a refused claim has already changed the role.
        var wasClaimed = owner.Ensure(list, Json.Array()).Swap(place, true, blank: false).flag;
        Refusal.Unless(!wasClaimed, RspCode.GameError_DataNeedUpdate);
    }
}
