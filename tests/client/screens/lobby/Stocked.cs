/*
 * Fills a role in place before the game starts, for samples and tests that need a player who can
 * afford things. Other preparations build on it or on its number of items.
 */
namespace ClientTests;

/// <summary>A player with full pockets, a dozen of each item, a half-empty tank and some mail.</summary>
internal static class Stocked
{
    /// <summary>
    /// Tests reckon from this number, so 12 medals and a win worth 2 must give 14.
    /// </summary>
    internal const int ofEach = 12;

    internal static void Prepare(Json role)
    {
        role["account"]!.Set("moneyStr", "1234567");
        role["account"]!.Set("billStr", "4200");
        role["playerBase"]!.Set("level", 24);
        role["playerBase"]!.Set("exp", 60);
        role["playerInfo"]!.Set("fuel", 60);
        role["playerInfo"]!.Set("fuelRefreshTS", DateTime.Now.ToTimestamp());
        // Only items that the role already lists get the amount; none are added.
        foreach (var item in role["playerItems"]!.items) item.Set("a", ofEach);
        role.Set("mails", Json.Array([Mail("1"), Mail("2", new RewardPlayerItem("PartChest", 2))]));
    }

    /// <summary>
    /// Without gifts the attachments are an empty list, as in the first of the two mails. The
    /// expiry lies 30 days ahead of the run, so the mail is always still valid.
    /// </summary>
    private static Json Mail(string id, params IReward[] gifts) => new()
    {
        { "id", id }, { "letter", "Gift1" }, { "senderId", "" }, { "type", DataMail.MailType_System }, { "claim", false },
        { "open", false }, { "sendTimeTS", DateTime.Today.ToTimestamp() }, { "expirationTimeTS", DateTime.Now.AddDays(30).ToTimestamp() },
        { "attachments", Json.Array(gifts.Select(gift => gift.toJSON)) },
    };
}
