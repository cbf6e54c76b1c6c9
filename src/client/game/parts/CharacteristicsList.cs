/*
 * Keeps a part's own characteristics and borrowed ones side by side in one list, told apart by the
 * provider of each entry. Add stores the given object itself, while ApplyFromOther stores a new
 * one made from it. Neither looks for duplicates, so before characteristics are handed over again
 * ClearOthers has to drop the earlier ones, or the list holds them twice. The gain getters are
 * asked by characteristic type, not by position.
 */
using System.Xml;

namespace Game;

/// <summary>The characteristics that act on one part, its own and those handed over by others.</summary>
public sealed class CharacteristicsList(ICharProvider p)
{
    public readonly List<Characteristic> charList = [];
    public readonly ICharProvider provider = p;

    /// <summary>
    /// The index follows the order of adding and shifts when ClearOthers removes earlier entries;
    /// outside 0 to Count - 1 it throws.
    /// </summary>
    public Characteristic this[int index] => charList[index];
    public int Count => charList.Count;

    public void Clear() => charList.Clear();
    /// <summary>
    /// Interfaces compare by reference here, so an entry stays only if its provider is the very
    /// object given to the constructor. With entries from p, q and p, the two from p remain, in
    /// their old order.
    /// </summary>
    public void ClearOthers() => charList.RemoveAll(c => c.provider != provider);
    public void Add(Characteristic c) => charList.Add(c);
    /// <summary>
    /// The list gets its own object, so replacing a plain value in it leaves the giver's
    /// characteristic as it was.
    /// </summary>
    public void ApplyFromOther(Characteristic applyChar) => charList.Add(new Characteristic(applyChar));
    public void ToInfoText(PartInfoCollector infoText) => throw new NotImplementedException();

    public void LoadXml_Fix(XmlElement? fixCharNode, Part part) => throw new NotImplementedException();
    public void LoadXml_FixSimple(XmlElement? fixCharNode, Part part) => throw new NotImplementedException();
    public void LoadXml_Quality(XmlElement? charNode, DataPart dataPart, Part part) => throw new NotImplementedException();
    public void LoadXml_StarUpUnlock(XmlElement? starUpUnlockCharNode, Part part) => throw new NotImplementedException();
    public void Load_Affix(DataPart dataPart, Part part) => throw new NotImplementedException();

    public bool GetCharBool(CharType type) => throw new NotImplementedException();
    public float GetCharGainFloat(CharType typeAdd) => throw new NotImplementedException();
    public int GetCharGainInt(CharType typeAdd) => throw new NotImplementedException();
    public float GetCharGain2Float(CharType type1, CharType type2) => throw new NotImplementedException();
    public int GetCharGain2Int(CharType type1, CharType type2) => throw new NotImplementedException();
    /// <summary>
    /// The type of the out variable picks the float or the int reading, so a caller has to declare
    /// it and can't write out var.
    /// </summary>
    public void GetCharGain(CharType typeAdd, out float add) => add = GetCharGainFloat(typeAdd);
    public void GetCharGain(CharType typeAdd, out int add) => add = GetCharGainInt(typeAdd);
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, out float add, out float per) => throw new NotImplementedException();
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, out int add, out float per) => throw new NotImplementedException();
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, CharType typeAddMaxPercent, out float add, out float per, out float max) => throw new NotImplementedException();
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, CharType typeAddMaxPercent, out int add, out float per, out float max) => throw new NotImplementedException();
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, CharType typeDPSAdd, out int add, out float per, out int dpsAdd) => throw new NotImplementedException();

    /// <summary>Writes what the list gives to one skill into its grant.</summary>
    public void GetCharSkillGain(SkillInfo info) => throw new NotImplementedException();

    public void GetUnitCreateGainAdd(C4UType c4uType, C4UInfo info) => throw new NotImplementedException();
    public void GetCharSPAdd(int[] sp) => throw new NotImplementedException();
}
