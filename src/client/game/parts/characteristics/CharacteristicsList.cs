namespace Game;

/// <summary>The characteristics that act on one part, its own and those handed over by others.</summary>
public sealed partial class CharacteristicsList(ICharProvider p)
{
    public readonly List<Characteristic> charList = [];
    public readonly ICharProvider provider = p;

    public Characteristic this[int index] => charList[index];
    public int Count => charList.Count;

    public void Clear() => charList.Clear();
    public void ClearOthers() => charList.RemoveAll(c => c.provider != provider);
    public void Add(Characteristic c) => charList.Add(c);

    /// <summary>Takes over a copy, which stays that of its source.</summary>
    public void ApplyFromOther(Characteristic applyChar) => charList.Add(new Characteristic(applyChar));

    public void ToInfoText(PartInfoCollector infoText) => CharInfoBlock.Create(infoText.charList, charList, provider);

    public bool GetCharBool(CharType type)
    {
        foreach (var c in charList)
            if (c.type == type) return true;
        return false;
    }

    public float GetCharGainFloat(CharType typeAdd) => GetCharGain2Float(typeAdd, CharType.None);
    public int GetCharGainInt(CharType typeAdd) => GetCharGain2Int(typeAdd, CharType.None);

    public float GetCharGain2Float(CharType type1, CharType type2)
    {
        var sum = 0f;
        foreach (var c in charList)
            if (c.type == type1 || c.type == type2) sum += c.valueFloat;
        return sum;
    }

    public int GetCharGain2Int(CharType type1, CharType type2)
    {
        var sum = 0;
        foreach (var c in charList)
            if (c.type == type1 || c.type == type2) sum += c.valueInt;
        return sum;
    }

    public void GetCharGain(CharType typeAdd, out float add) => add = GetCharGainFloat(typeAdd);
    public void GetCharGain(CharType typeAdd, out int add) => add = GetCharGainInt(typeAdd);

    /// <summary>In these forms a characteristic counts for the first of the types that it has.</summary>
    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, out float add, out float per) =>
        GetCharGain(typeAdd, typeAddPercent, CharType.None, out add, out per, out _);

    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, out int add, out float per) =>
        GetCharGain(typeAdd, typeAddPercent, CharType.None, out add, out per, out float _);

    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, CharType typeAddMaxPercent, out float add, out float per,
        out float max)
    {
        add = 0;
        per = 0;
        max = 0;
        foreach (var c in charList)
            if (c.type == typeAdd) add += c.valueFloat;
            else if (c.type == typeAddPercent) per += c.valueFloat;
            else if (c.type == typeAddMaxPercent) max += c.valueFloat;
    }

    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, CharType typeAddMaxPercent, out int add, out float per,
        out float max)
    {
        add = 0;
        per = 0;
        max = 0;
        foreach (var c in charList)
            if (c.type == typeAdd) add += c.valueInt;
            else if (c.type == typeAddPercent) per += c.valueFloat;
            else if (c.type == typeAddMaxPercent) max += c.valueFloat;
    }

    public void GetCharGain(CharType typeAdd, CharType typeAddPercent, CharType typeDPSAdd, out int add, out float per, out int dpsAdd)
    {
        add = 0;
        per = 0;
        dpsAdd = 0;
        foreach (var c in charList)
            if (c.type == typeAdd) add += c.valueInt;
            else if (c.type == typeAddPercent) per += c.valueFloat;
            else if (c.type == typeDPSAdd) dpsAdd += c.valueInt;
    }

    public void GetCharSPAdd(int[] sp)
    {
        foreach (var c in charList)
            if (c.type is >= CharType.CommonUnitSP1 and <= CharType.CommonUnitSP5) sp[c.type - CharType.CommonUnitSP1] += c.valueInt;
    }
}
