using System.Xml.Serialization;

namespace Game;

/// <summary>All that makes one part: definition, quality, levels and affixes.</summary>
public class InfoPartData
{
    public const int AFFIX_MAX_COUNT = 8;

    /// <summary>The ids of the affixes; null or empty for none.</summary>
    [XmlAttribute] public string? a1, a2, a3, a4, a5, a6, a7, a8;

    /// <summary>The name of the definition.</summary>
    [XmlAttribute] public string n = "";

    /// <summary>The level.</summary>
    [XmlAttribute] public int l = 1;

    /// <summary>Quality and stars.</summary>
    [XmlAttribute] public int q, s;

    /// <summary>The item level; below 0 for the highest of the quality.</summary>
    [XmlAttribute] public int i;

    /// <summary>The potential; below 0 for the usual one.</summary>
    [XmlAttribute] public int p;

    public InfoPartData()
    {
    }

    /// <summary>Reads what a server sent; only affixes may be missing.</summary>
    public InfoPartData(Json partData)
    {
        n = Needed(partData, PartField.name).text ?? "";
        q = Int(partData, PartField.quality);
        i = Int(partData, PartField.itemLevel);
        l = Int(partData, PartField.level);
        (s, p) = (Int(partData, PartField.stars), Int(partData, PartField.potential));
        SetAffixes([.. Enumerable.Range(1, AFFIX_MAX_COUNT).Select(place => KestJSONObjectReader.ReadStr(partData, $"a{place}", "")!)]);
    }

    /// <summary>Reads "name|quality|item level|level|stars|potential|affixes".</summary>
    public InfoPartData(string simpleString)
    {
        if (simpleString.Split('|') is not [var name, var quality, var itemLevel, var level, var star, var potential, var affixes, ..])
            throw new FormatException($"\"{simpleString}\" is no part");
        n = name;
        q = Numbers.ReadInt(quality);
        i = Numbers.ReadInt(itemLevel);
        l = Numbers.ReadInt(level);
        (s, p) = (Numbers.ReadInt(star), Numbers.ReadInt(potential));
        SetAffixes(InfoAffix.SplitIds(affixes));
    }

    public InfoPartData(DataPart part)
    {
        n = part.name;
        q = part.quality;
        i = part.ilvl;
        l = part.level;
        s = part.star;
        p = part.potential;
        SetAffixes(part.affixIds);
    }

    public InfoPartData(InfoPartData part)
    {
        n = part.n;
        q = part.q;
        i = part.i;
        l = part.l;
        s = part.s;
        p = part.p;
        SetAffixes(part.affixes);
    }

    private string?[] affixes => [a1, a2, a3, a4, a5, a6, a7, a8];

    public InfoPartData Clone() => new(this);

    public string ToSimpleString() =>
        string.Join('|', n, Numbers.Text(q), Numbers.Text(i), Numbers.Text(l), Numbers.Text(s), Numbers.Text(p), string.Concat(affixes));

    public Json ToJsonObject() => new()
    {
        { PartField.name, n }, { PartField.quality, q }, { PartField.itemLevel, i }, { PartField.level, l }, { PartField.stars, s },
        { PartField.potential, p }, { PartField.affixes, string.Concat(affixes) },
    };

    /// <summary>The form inside a reward, with a field for each affix.</summary>
    public Json ToRewardJson()
    {
        var json = ToJsonObject();
        json.Remove(PartField.affixes);
        foreach (var (place, affix) in affixes.Index())
            if (!string.IsNullOrEmpty(affix)) json.Add($"a{place + 1}", affix);
        return json;
    }

    /// <summary>A part for a player; affixes that don't go with it are left out.</summary>
    public DataPart Create()
    {
        var part = new DataPart
        {
            name = n,
            quality = q,
            level = l,
            star = s,
            potential = p >= 0 ? p : ConfigPartRandom.ProtentialStandard(),
        };
        if (q < PartQuality.Rare5) part.ilvl = i >= 0 ? i : ConfigPartRandom.IlvlMax(q);
        part.CalcType();
        foreach (var affix in affixes)
            if (!string.IsNullOrEmpty(affix) && InfoAffix.Check(affix, part)) part.affixIds.Add(affix);
        part.CalcMemoryData();
        return part;
    }

    private static Json Needed(Json data, string name) => data[name] ?? throw new FormatException($"a part lacks \"{name}\"");
    private static int Int(Json data, string name) => (int)Needed(data, name).truncated;

    private void SetAffixes(IReadOnlyList<string?> ids)
    {
        string? At(int place) => place < ids.Count ? ids[place] : "";
        a1 = At(0);
        a2 = At(1);
        a3 = At(2);
        a4 = At(3);
        a5 = At(4);
        a6 = At(5);
        a7 = At(6);
        a8 = At(7);
    }
}
