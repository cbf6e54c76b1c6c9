namespace Game;

/// <summary>A prefix or suffix of a part, which grants characteristics or a skill.</summary>
public partial class InfoAffix
{
    public const int enableMainFrame = 1;
    public const int enableShieldGen = 4;
    public const int enableArmor = 8;
    public const int enableWeaponAttackModeFast = 16;
    public const int enableWeaponAttackModeNormal = 32;
    public const int enableWeaponAttackModeSlow = 64;
    public const int enableWeaponAttackModeDPC = 128;
    public const int enableWeaponAttackModeCooldown = 256;
    public const int enableWeaponKinetic = 512;
    public const int enableWeaponEnergy = 1024;
    public const int enableWeaponExplosive = 2048;
    public const int enableWeaponParticle = 4096;
    public const int enableWeaponQuantum = 8192;
    public const int enableWeaponHeavy = 16384;
    public const int enableWeaponLight = 32768;
    public const int enableModuleNormal = 65536;
    public const int enableModuleSkill = 131072;

    private const int idLength = 4;

    public string id = "";

    /// <summary>The key of its name in the texts.</summary>
    public string name = "";

    public int quality;
    public Category cate = Category.Post;

    /// <summary>The least item level of a part that can get it.</summary>
    public int ilvl;

    public float weight;
    public Type type;
    public CharType charType1;
    public float baseValue1;
    public CharScope scope1;
    public CharType charType2;
    public float baseValue2;
    public CharScope scope2;
    public string? skillName;
    public int skillLevelAdd;

    /// <summary>An inactive one is never rolled, and doesn't count on the parts that have it.</summary>
    public bool active = true;

    /// <summary>The kinds of parts that get it, and those that get it less often.</summary>
    public int enableFlag, enableHalfFlag;

    /// <summary>What a player must have unlocked to get it; empty for nothing.</summary>
    public string package = "";

    /// <summary>A part has only one affix of a group.</summary>
    public string group = "";

    public string positionCategory = "";
    public string version = "";

    /// <summary>What an affix grants.</summary>
    public enum Type
    {
        Characteristics, Skill,
    }

    /// <summary>Whether an affix stands before or behind a part's name.</summary>
    public enum Category
    {
        Pre, Post,
    }

    public bool isPreAffix => cate == Category.Pre;
    public bool isSkill => type == Type.Skill;

    /// <summary>The ids in a text that has nothing between them; a rest that is too short for one is left out.</summary>
    public static List<string> SplitIds(string joined) =>
        [.. joined.Chunk(idLength).Where(id => id.Length == idLength).Select(id => new string(id))];

    public string GetNameText(bool withColor)
    {
        if (!active) return "";
        var text = KestLocalization.Format("CharRemark", isPreAffix ? "AffixPre" : "AffixPost", KestLocalization.GetCore("Affix", name));
        return withColor ? QXUtils.TextColor(text, Common.affixQualityColors[quality]) : text;
    }

    /// <summary>The one or two characteristics that it grants.</summary>
    public IEnumerable<Characteristic> GetChars(ICharProvider provider)
    {
        Characteristic Make(CharType of, float value, CharScope scope) => new(provider, of, value, scope, $"Affix.{id}", quality, "");
        if (charType1 == CharType.None) yield break;
        yield return Make(charType1, baseValue1, scope1);
        if (charType2 != CharType.None) yield return Make(charType2, baseValue2, scope2);
    }

    public static string Debug(string affixId) => Get(affixId) is { } affix
        ? $"{affixId}: {KestLocalization.GetCore("Affix", affix.name)}: [{affix.quality}][{affix.ilvl}][{affix.cate}]"
        : $"{affixId}: ?";

    public static string Debug(List<string> affixIds) => string.Join('\n', affixIds.Select(Debug)).Trim();
}
