/*
 * Keeps a unit's stat points apart by source, one array for each, all indexed alike. What is left
 * to distribute isn't stored but worked out from the total and the distributed points at every
 * read.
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

    /// <summary>
    /// Summed anew at each read, so changes to the array need no counter kept in step; 2, 0, 1, 0,
    /// 0 gives 3.
    /// </summary>
    public int freeUsed => freeAddStatPoints.Sum();
    /// <summary>
    /// Not clamped: a total of 10 with 3 used gives 7, a total of 2 gives -1.
    /// </summary>
    public int freeLeft => totalFreePoint - freeUsed;

    public void Load(XmlElement? statPointNode, int level) => throw new NotImplementedException();
    public void LoadChar(Part part) => Clear();
    /// <summary>
    /// Zeroes this one array in place; the other arrays and totalFreePoint keep their values.
    /// </summary>
    public void Clear() => Array.Clear(charStatPoints);
    public void LoadData(DataAssembleUnit dataAssembleUnit) => throw new NotImplementedException();
    public void Apply(Unit unit) => throw new NotImplementedException();
    public string ToValueText(int i) => throw new NotImplementedException();
    public string ToValueAddText(int i) => throw new NotImplementedException();
    public string ToInfoText(int i) => throw new NotImplementedException();
}
