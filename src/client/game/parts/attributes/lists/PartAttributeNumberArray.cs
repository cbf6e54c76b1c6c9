/*
 * Holds parallel arrays of base values, characteristic gains and icons, all tied together by
 * index. Subclasses fill charArray and supply Text for one entry, while this class sums, caps and
 * joins the entries into a row. Nothing is cached, so texts follow the arrays as they are at the
 * time of the call.
 */
using System.Numerics;

namespace Game;

/// <summary>A row of numbers, each with its icon.</summary>
public abstract class PartAttributeNumberArray<T>(string name, string descKey, string[] icons, T limit)
    : PartAttributeRow(descKey), PartAttributeIcon where T : struct, INumber<T>
{
    public readonly T[] baseArray = new T[icons.Length];
    public readonly T[] charArray = new T[icons.Length];
    public readonly string[] icons = icons;
    public readonly string attrName = name;

    /// <summary>The most that an entry can be; 0 or less means no limit.</summary>
    public readonly T limit = limit;

    /// <summary>Some entry isn't 0.</summary>
    public bool valid
    {
        get
        {
            // Tests the uncapped sum: a base of 5 with a gain of -5 does not count, although
            // IsFilled still lets that entry into the row.
            for (var i = 0; i < icons.Length; i++)
                if (baseArray[i] + charArray[i] != T.Zero) return true;
            return false;
        }
    }

    public T GetTotal(int index)
    {
        // With a base of 30, a gain of 25 and a limit of 50 this gives 50; with a limit of 0 it
        // gives 55.
        var sum = baseArray[index] + charArray[index];
        return limit > T.Zero && sum > limit ? limit : sum;
    }

    public void Clear()
    {
        Array.Clear(baseArray);
        Array.Clear(charArray);
    }

    public override string GetValueText() => "";

    public override string ToTextString() => Line(Enumerable.Range(0, icons.Length));

    /// <summary>The name and those of the entries that aren't empty.</summary>
    protected string Line(IEnumerable<int> entries, string first = "") =>
        GetNameText() + PartAttributeConfig.space + first
        + string.Concat(entries.Where(IsFilled).Select(i => EntryText(icons[i], GetTotal(i), charArray[i])));

    protected string EntryText(string icon, T total, T add) => ConfigInlineIcon.Get(icon) + Text(total, add) + PartAttributeConfig.space;
    protected abstract string Text(T total, T add);

    private bool IsFilled(int index) => baseArray[index] != T.Zero || charArray[index] != T.Zero;
}
