/*
 * Keeps a base value and a characteristic gain for each icon, in parallel arrays that share one
 * index. LoadChar fills the gains and GetTotal adds the two on demand.
 */
namespace Game;

/// <summary>A row of whole numbers, one for each damage type, each with its icon.</summary>
public class PartAttributeIntArray(string name, string descKey, string[] icons) : PartAttributeRow(descKey), PartAttributeIcon
{
    /// <summary>
    /// Sized by the icons, so a valid index runs from 0 to icons.Length - 1.
    /// </summary>
    public readonly int[] baseArray = new int[icons.Length];
    public readonly int[] charArray = new int[icons.Length];
    public readonly string[] icons = icons;
    public readonly string attrName = name;

    /// <summary>Some entry isn't 0.</summary>
    public bool valid => throw new NotImplementedException();

    public int GetTotal(int index) => baseArray[index] + charArray[index];
    public void Clear() => throw new NotImplementedException();
    /// <summary>
    /// Replaces the entry instead of adding to it, so two characteristics for one index must go
    /// through this overload together.
    /// </summary>
    public void LoadChar(Part part, int index, CharType charAdd, CharType charAdd2) => charArray[index] = part.charList.GetCharGain2Int(charAdd, charAdd2);
    public void LoadChar(Part part, int index, CharType charAdd) => charArray[index] = part.charList.GetCharGainInt(charAdd);
    public override string GetValueText() => "";
    public override string ToTextString() => throw new NotImplementedException();
    public override string ToDetailDescText(Part part) => throw new NotImplementedException();
}
