/*
 * Gathers the stat points of a unit from its definition, its level, its characteristics and the
 * player's distribution, each in an array of its own so that the texts can show them apart. The
 * Load methods fill the arrays, and Apply writes their totals into the unit, so it has to come
 * after them.
 */
using System.Xml;

namespace Game;

/// <summary>Where the stat points of an assembled unit come from.</summary>
public sealed class StatPointGrowth
{
    public readonly int[] base0StatPoints = new int[StatPoint.statCount];
    public readonly int[] levelUpStatPoints = new int[StatPoint.statCount];
    public readonly int[] baseStatPoints = new int[StatPoint.statCount];
    public readonly int[] charStatPoints = new int[StatPoint.statCount];

    /// <summary>What the player has distributed.</summary>
    public readonly int[] freeAddStatPoints = new int[StatPoint.statCount];

    public int totalFreePoint;

    public int freeUsed => freeAddStatPoints.Sum();
    /// <summary>
    /// With 27 points earned and 20 distributed, 7 are left; nothing here keeps it from going below
    /// zero.
    /// </summary>
    public int freeLeft => totalFreePoint - freeUsed;

    /// <param name="statPointNode">A "Stat" element for each kind of points, and "Free" for those that the player distributes.</param>
    public void Load(XmlElement? statPointNode, int level)
    {
        // The object is reused, so a definition with fewer "Stat" elements would otherwise keep
        // old numbers.
        Array.Clear(base0StatPoints);
        Array.Clear(levelUpStatPoints);
        var stats = statPointNode?.FindAll("Stat") ?? [];
        foreach (var (i, stat) in stats.Take(StatPoint.statCount).Index())
        {
            base0StatPoints[i] = KestXmlUtils.ReadAttrInt(stat, "base", 0);
            levelUpStatPoints[i] = KestXmlUtils.ReadAttrInt(stat, "levelUp", 0);
        }
        // Level 1 has the base alone: a base of 5 with 2 per level gives 5 + 9 * 2 = 23 at level
        // 10. Free points grow the same way, but from 0.
        for (var i = 0; i < StatPoint.statCount; i++) baseStatPoints[i] = base0StatPoints[i] + (level - 1) * levelUpStatPoints[i];
        totalFreePoint = (level - 1) * KestXmlUtils.ReadAttrInt(statPointNode?.FindAll("Free").LastOrDefault(), "levelUp", 0);
    }

    public void LoadChar(Part part) => Clear();
    public void Clear() => Array.Clear(charStatPoints);
    /// <summary>
    /// Copies the numbers, so a later change to the design shows only after another load. CopyTo
    /// throws when the design holds more than statCount entries.
    /// </summary>
    public void LoadData(DataAssembleUnit dataAssembleUnit) => dataAssembleUnit.spAdds.CopyTo(freeAddStatPoints, 0);

    public void Apply(Unit unit)
    {
        // A new object each time, so a reference taken earlier keeps the old points.
        unit.statPoint = new StatPoint();
        for (var i = 0; i < StatPoint.statCount; i++) unit.statPoint.statPoints[i] = Total(i);
    }

    public string ToValueText(int i) => AttributeValueFmt.Int(Total(i), charStatPoints[i]);
    public string ToValueAddText(int i) => AttributeValueFmt.IntAddOnly(charStatPoints[i]);

    /// <summary>A line for each source of the points.</summary>
    public string ToInfoText(int i)
    {
        static string Line(string source, string points) => $"{KestLocalization.Get("StatPointMisc", source)} {points}";
        var text = $"{Line("BaseValue", Numbers.Text(baseStatPoints[i]))}\n{Line("FreeAddValue", Numbers.Text(freeAddStatPoints[i]))}";
        if (charStatPoints[i] <= 0) return text;
        var fromCharacteristics = AttributeValueFmt.Highlight(Numbers.Text(charStatPoints[i]));
        return $"{text}\n{Line("CharValue", fromCharacteristics)}";
    }

    private int Total(int i) => baseStatPoints[i] + charStatPoints[i] + freeAddStatPoints[i];
}
