namespace Game;

/// <summary>One typed modifier; its value follows the level, star and quality of whoever provides it.</summary>
public sealed class Characteristic
{
    public readonly CharType type;
    public readonly float valueBase;
    public readonly float valueLevelUpAdd;
    public readonly float valueStarUpAdd;

    /// <summary>How many levels' worth of growth one star adds.</summary>
    public readonly float starLevelFactor = 1;

    /// <summary>Where it came from.</summary>
    public readonly string remark = "";

    public readonly CharScope scope;
    public readonly float limit;

    /// <summary>The one skill that it aims at, for the types that do.</summary>
    public readonly string target = "";

    /// <summary>-1 when its source has none.</summary>
    public readonly int quality;

    public readonly bool disableStarUp;
    public readonly ICharProvider provider;

    public Characteristic(Characteristic other)
        : this(other.provider, other.type, other.valueBase, other.valueLevelUpAdd, other.valueStarUpAdd, other.starLevelFactor,
            other.scope, other.remark, other.quality, other.target, other.disableStarUp)
    { }

    public Characteristic(ICharProvider p, CharType t, float v, CharScope s, string r, int q, string tg)
        : this(p, t, v, 0, 0, 1, s, r, q, tg, false) { }

    public Characteristic(
        ICharProvider p, CharType t, float vBase, float vLevelUpAdd, float vStarUpAdd, float starLevelFactor, CharScope s,
        string r, int q, string tg, bool disableStarUp)
    {
        provider = p;
        type = t;
        valueBase = vBase;
        valueLevelUpAdd = vLevelUpAdd;
        valueStarUpAdd = vStarUpAdd;
        scope = s;
        remark = r;
        quality = q;
        target = tg;
        this.starLevelFactor = starLevelFactor;
        this.disableStarUp = disableStarUp;
    }

    /// <summary>What it is worth at this moment, cut to a whole number.</summary>
    public int valueInt => ConfigPartGrowth.GetCharInt(
        valueBase, valueLevelUpAdd, valueStarUpAdd, starLevelFactor, provider.GetLevel(), providerStar, provider.GetPotential(),
        provider.GetQuality());

    /// <summary>What it is worth at this moment, rounded to one decimal.</summary>
    public float valueFloat => ConfigPartGrowth.GetCharFloat(
        valueBase, valueLevelUpAdd, valueStarUpAdd, starLevelFactor, provider.GetLevel(), providerStar, provider.GetPotential(),
        provider.GetQuality());

    private int providerStar => disableStarUp ? 0 : provider.GetStar();

    public bool IsSameType(Characteristic other) => IsSameType(other.type, other.remark, other.scope);

    public bool IsSameType(CharType otherType, string otherRemark, CharScope otherScope) =>
        type == otherType && remark == otherRemark && scope == otherScope;

    public string Debug() =>
        $"{type}:{CharTypeValueHelper.Format(this)} (base:{Numbers.Text(valueBase)}){Detail("remark", remark)}{Detail("target", target)}"
        + Detail("provider", provider.GetCharProviderName()) + (scope == CharScope.Self ? "" : $",scope={scope}");

    private static string Detail(string name, string text) => text == "" ? "" : $",{name}={text}";
}
