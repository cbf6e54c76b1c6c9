using System.Text;

namespace Server;

/// <summary>Works out what comes back when a special part with stars is taken apart: the material that went into its stars.</summary>
public static class Salvage
{
    private const string table = "PartPrice.xml";

    private static readonly ConfigPartPrice prices =
        KestXmlSerialize.Deserialize<ConfigPartPrice>(table, Encoding.UTF8.GetBytes(BuiltIn.Text(table)), KestFile.EncryptionMode.None)!;

    /// <returns>A reward as mails carry it; null for a part without stars.</returns>
    public static Json? Of(Json part)
    {
        var costs = part.Text("type") == nameof(PartType.MainFrame) ? prices.StarUpMainFrame : prices.StarUp;
        var stars = part.Int(PartField.stars);
        if (stars < 1) return null;
        if (costs.ElementAtOrDefault(part.Int(PartField.quality))?.consumes is not [var material, ..]) return null;
        var amount = Enumerable.Range(0, stars).Sum(star => material.GetAmount(star, 0));
        return new Json { { "c", $"{material.clazz}" }, { "n", material.name }, { "a", amount } };
    }
}
