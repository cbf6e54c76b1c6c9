/*
 * Keeps one flag for each key, set from characteristics through LoadChar and wiped by Clear.
 * ToTextString writes the name and then an icon and a highlighted word for each flag that is set,
 * so the row is the bare name and a space when none is.
 */
namespace Game;

/// <summary>A row of flags, one for each damage type, each with its icon.</summary>
public class PartAttributeBoolArray(string name, string descKey, string type, string[] keys) : PartAttributeRow(descKey), PartAttributeIcon
{
    public readonly bool[] array = new bool[keys.Length];
    /// <summary>
    /// Shares its array with keyArray: the same string names the icon and the localized word, and
    /// its index is also that of the flag.
    /// </summary>
    public readonly string[] icons = keys;
    public readonly string[] keyArray = keys;
    public readonly string type = type;
    public readonly string attrName = name;

    /// <summary>Some flag is set.</summary>
    public bool valid => Array.IndexOf(array, true) >= 0;

    public void Clear() => Array.Clear(array);
    public void LoadChar(Part part, int index, CharType c) => array[index] = part.charList.GetCharBool(c);
    public override string GetValueText() => "";

    public override string ToTextString()
    {
        // Pairs each flag with its index before filtering, since EntryText needs the position in
        // the full array.
        var set = array.Index().Where(entry => entry.Item);
        return GetNameText() + PartAttributeConfig.space + string.Concat(set.Select(entry => EntryText(entry.Index)));
    }

    private string EntryText(int index) =>
        ConfigInlineIcon.Get(icons[index]) + AttributeValueFmt.Highlight(KestLocalization.Get(type, keyArray[index]))
            + PartAttributeConfig.space;

    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey);
}
