/*
 * Keeps fractional base values and characteristic gains in two arrays that run parallel to the
 * icons. PartAttributePercentArrayAnti builds on it with eight target classes, so its arrays have
 * eight entries.
 */
namespace Game;

/// <summary>A row of percentages, one for each entry with its icon.</summary>
public class PartAttributePercentArray(string name, string descKey, string[] icons, float limit) : PartAttributeRow(descKey), PartAttributeIcon
{
    /// <summary>
    /// The order of the icons fixes which entry an index means; reordering them without changing
    /// the callers' indexes would pair values with the wrong icon.
    /// </summary>
    public readonly float[] baseArray = new float[icons.Length];
    public readonly float[] charArray = new float[icons.Length];
    public readonly string[] icons = icons;
    public readonly string attrName = name;
    public readonly float limit = limit;

    /// <summary>Some entry isn't 0.</summary>
    public bool valid => throw new NotImplementedException();

    public float GetTotal(int index) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    /// <summary>
    /// Overwrites the entry, so loading again doesn't pile up gains.
    /// </summary>
    public void LoadChar(Part part, int index, CharType charAdd, CharType charAdd2) => charArray[index] = part.charList.GetCharGain2Float(charAdd, charAdd2);
    public void LoadChar(Part part, int index, CharType charAdd) => charArray[index] = part.charList.GetCharGainFloat(charAdd);
    public override string GetValueText() => "";
    public override string ToTextString() => throw new NotImplementedException();
    public override string ToDetailDescText(Part part) => throw new NotImplementedException();
}
