using System.Text;

namespace ClientTests.Economy;

/// <summary>Small tables, parts and progress for the tests of rewards and costs.</summary>
internal static class Samples
{
    internal static T Xml<T>(string xml) =>
        KestXmlSerialize.Deserialize<T>("test", Encoding.UTF8.GetBytes(xml), KestFile.EncryptionMode.None)!;

    internal static IReward? Reward(string json) => RewardFactory.CreateFromJson(Json.Parse(json));

    internal static IConsume Cost(string json, object? target = null, ConsumeLock? reserved = null) =>
        ConsumeFactory.Create(new InfoConsume(Json.Parse(json)), 0, 0, target, reserved)!;

    /// <summary>Gives the player a part that lies in his warehouse.</summary>
    internal static DataPart Own(string name, int quality, int star = 0, string marks = "")
    {
        var part = new DataPart { name = name, quality = quality, star = star, level = 1, ilvl = 1, userFlag = marks };
        QXWorldData.parts.AddInList(part);
        return part;
    }

    internal static void PassMissions(int count) => Array.Fill(QXWorldData.missionPass.normal, 3, 1, count);

    internal static string Listed(IEnumerable<IGoods> goods) => string.Join(' ', goods.Select(entry => $"{entry.name}:{entry.amount}"));

    /// <summary>Everything that rewards and costs can change, as one text.</summary>
    internal static string Holdings() => string.Join(' ',
        QXWorldData.account.money, QXWorldData.units.Get("Human_Fighter")!.blueprint, QXWorldData.items[PlayerItemName.FuelBox],
        QXWorldData.collections["Relic.Core"], QXWorldData.permissions["Affix_Level1"], QXWorldData.renowns["Navy"],
        QXWorldData.playerBase.exp, string.Join(',', QXWorldData.parts.all.Keys.Order()), QXWorldData.customUnits.count);

    /// <summary>Draws often, and demands each outcome about as often as its share in percent says.</summary>
    internal static void AssertShares(Func<string?> draw, params (string outcome, double percent)[] shares)
    {
        const int draws = 4000;
        var counts = Enumerable.Range(0, draws).Select(_ => draw() ?? "nothing").CountBy(outcome => outcome).ToDictionary();
        Assert.Equal(shares.Select(share => share.outcome).Order(), counts.Keys.Order());
        foreach (var (outcome, percent) in shares) Assert.InRange(100.0 * counts[outcome] / draws, percent - 3, percent + 3);
    }
}
