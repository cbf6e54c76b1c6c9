namespace Game;

/// <summary>The bonuses of an attack against the classes of targets.</summary>
public sealed class PartAttributePercentArrayAnti(float limit) : PartAttributePercentArray("", "WeaponAnti", types, limit)
{
    public static readonly string[] types =
        ["AntiMini", "AntiLight", "AntiMiddle", "AntiHeavy", "AntiSuper", "AntiBuilding", "AntiShield", "AntiArmor"];

    /// <summary>The first entries are the classes of ships.</summary>
    private const int hullCount = 5;

    /// <summary>Buildings stand last.</summary>
    private static readonly int[] order = [0, 1, 2, 3, 4, 6, 7, 5];

    /// <summary>A bonus that several classes of ships share stands there only once, for all hulls.</summary>
    public override string ToTextString()
    {
        var hulls = Enumerable.Range(0, hullCount).Select(Shown).ToArray();
        if (hulls.Distinct().Count() == hullCount) return base.ToTextString();
        var shared = hulls.MaxBy(value => hulls.Count(other => other == value));
        var forHulls = shared == default ? "" : EntryText("AntiHull", shared.total, shared.add);
        return Line(order.Where(i => Shown(i) != shared), forHulls);
    }

    protected override string Text(float total, float add) => Sign(total) + base.Text(total, add);
    protected override string TotalText(float total) => Sign(total) + base.TotalText(total);

    private static string Sign(float total) => total > 0 ? "+" : "";

    private (float total, float add) Shown(int index) => (AttributeValueFmt.F(GetTotal(index)), AttributeValueFmt.F(charArray[index]));
}
