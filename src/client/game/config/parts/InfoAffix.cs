/*
 * Describes the affixes of parts, loads them from the affix csv and draws them by weight. Init has
 * to run first, as it fills the static tables. Random and QualityRandom then turn the part into
 * bits with _GetEnableFlag, walk _list, filter with CanGet and collect what remains in the shared
 * __we. Check decides for a single id and a DataPart, without a draw. The enable bits tie this
 * together: the csv sets them on an affix, the part supplies its own, and one common bit is enough
 * for a match.
 */
using static Game.InfoAffix.Category;

namespace Game;

/// <summary>A prefix or suffix of a part, which grants characteristics or a skill.</summary>
public class InfoAffix
{
    /// <summary>
    /// Each of these constants is a single bit, so that kinds can be joined with | and compared
    /// with &amp;. A new one needs a free bit and an entry in flagColumns, or no line of the csv
    /// can set it.
    /// </summary>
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

    /// <summary>
    /// InfoPartData writes the affix ids of a part one after the other with no separator, and
    /// SplitIds cuts them apart by this length. An id of another length would shift all ids behind
    /// it.
    /// </summary>
    private const int idLength = 4;

    private const int anyDamageType = enableWeaponKinetic | enableWeaponEnergy | enableWeaponExplosive | enableWeaponParticle
        | enableWeaponQuantum;

    private const int anyAttackMode = enableWeaponAttackModeFast | enableWeaponAttackModeNormal | enableWeaponAttackModeSlow
        | enableWeaponAttackModeDPC | enableWeaponAttackModeCooldown;

    private const int qualityCount = 6;
    private const int leastColumns = 32;

    /// <summary>The first of the columns that tell for which kinds of parts an affix is.</summary>
    private const int firstFlagColumn = 15;

    /// <summary>
    /// Both draws share this one, so each has to clear it first and take its result before another
    /// draw begins.
    /// </summary>
    private static readonly KestWeightEvent<InfoAffix?> __we = new();

    /// <summary>The kind of part that each of these columns stands for.</summary>
    private static readonly int[] flagColumns =
    [
        enableMainFrame, enableShieldGen, enableArmor,
        enableWeaponAttackModeFast, enableWeaponAttackModeNormal, enableWeaponAttackModeSlow,
        enableWeaponAttackModeDPC, enableWeaponAttackModeCooldown,
        enableWeaponKinetic, enableWeaponEnergy, enableWeaponExplosive, enableWeaponParticle, enableWeaponQuantum,
        enableWeaponHeavy, enableWeaponLight, enableModuleNormal, enableModuleSkill,
    ];

    private static readonly Dictionary<string, List<InfoAffix>> _dictByPackage = [];
    private static readonly Dictionary<string, InfoAffix> _dict = [];

    /// <summary>By item level.</summary>
    private static readonly List<InfoAffix> _list = [];

    public string id = "";

    /// <summary>The key of its name in the texts.</summary>
    public string name = "";

    /// <summary>
    /// Has to be 0 to 5, because it is the index into countPre or countPost; with any other value
    /// AddLine logs an error and drops the line.
    /// </summary>
    public int quality;
    public Category cate = Category.Post;

    /// <summary>The least item level of a part that can get it.</summary>
    public int ilvl;

    /// <summary>
    /// The share in a draw relative to the other candidates, before the reductions for quality and
    /// half-enabled kinds.
    /// </summary>
    public float weight;
    public Type type;
    public CharType charType1;
    public float baseValue1;
    public CharScope scope1;
    public CharType charType2;
    public float baseValue2;
    public CharScope scope2;
    /// <summary>
    /// Set only for the type Skill; it stays null for an affix that grants characteristics.
    /// </summary>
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

    /// <summary>
    /// A loaded affix has "Attack" here when its line ends before column 34, and "" when that
    /// column is there but blank.
    /// </summary>
    public string positionCategory = "";
    public string version = "";

    /// <summary>How many prefixes and suffixes there are of each quality.</summary>
    public static int[] countPre { get; private set; } = new int[qualityCount];
    public static int[] countPost { get; private set; } = new int[qualityCount];
    /// <summary>
    /// Summed up at the end of Init over all qualities; inactive affixes count as well.
    /// </summary>
    public static int countTotalPre { get; private set; }
    public static int countTotalPost { get; private set; }

    public bool isPreAffix => cate == Category.Pre;
    public bool isSkill => type == Type.Skill;

    /// <summary>The ids in a text that has nothing between them; a rest that is too short for one is left out.</summary>
    public static List<string> SplitIds(string joined) =>
        [.. joined.Chunk(idLength).Where(id => id.Length == idLength).Select(id => new string(id))];

    /// <summary>
    /// An inactive affix gives an empty text, so a caller that joins names has to expect one. The
    /// quality is used as an index into the colors only when withColor is set.
    /// </summary>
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
        // The first characteristic decides: without it nothing is granted, even if a second one is
        // set.
        if (charType1 == CharType.None) yield break;
        yield return Make(charType1, baseValue1, scope1);
        if (charType2 != CharType.None) yield return Make(charType2, baseValue2, scope2);
    }

    public static string Debug(string affixId) => Get(affixId) is { } affix
        ? $"{affixId}: {KestLocalization.GetCore("Affix", affix.name)}: [{affix.quality}][{affix.ilvl}][{affix.cate}]"
        : $"{affixId}: ?";

    /// <summary>
    /// Gives one line for each id, in the order of the list; an unknown id shows as "id: ?" instead
    /// of failing.
    /// </summary>
    public static string Debug(List<string> affixIds) => string.Join('\n', affixIds.Select(Debug)).Trim();

    /// <summary>Draws an affix that the part can get; null when there is none.</summary>
    public static InfoAffix? Random(Part part, Category cate)
    {
        __we.Clear();
        var flag = _GetEnableFlag(part);
        var reduce = ConfigPartRandom._.AffixRandom;
        foreach (var affix in _list)
        {
            // Relies on _list being sorted by item level: for a part of level 10, the first affix
            // of level 11 ends the search, as all behind it need at least as much.
            if (affix.ilvl > part.ilvl) break;
            if (!affix.CanGet(part, cate, flag)) continue;
            // Affixes one or two qualities below the part get a changed weight. For a part of
            // quality 5, quality 4 is multiplied by weightReduceD1 and quality 3 by
            // weightReduceD2; any other difference leaves the weight as it is.
            var share = (part.quality - affix.quality) switch
            {
                2 => reduce.weightReduceD2,
                1 => reduce.weightReduceD1,
                _ => 1,
            };
            __we.AddEvent(affix, affix.WeightFor(flag) * share);
        }
        return __we.Get();
    }

    /// <summary>Draws an affix of one quality, whatever the item level of the part.</summary>
    public static InfoAffix? QualityRandom(Part part, int quality, Category cate)
    {
        __we.Clear();
        var flag = _GetEnableFlag(part);
        // Goes through the whole list, because it is sorted by item level and the wanted quality
        // can be anywhere in it. With only one quality there is no reduction by quality
        // difference.
        foreach (var affix in _list)
            if (affix.quality == quality && affix.CanGet(part, cate, flag)) __we.AddEvent(affix, affix.WeightFor(flag));
        return __we.Get();
    }

    /// <summary>Whether an affix may be put on a part.</summary>
    public static bool Check(string affixId, DataPart dataPart)
    {
        // Looks at neither item level, quality nor unlocked packages. InfoPartData.Create calls
        // this for one id after the other and adds each accepted one to the part before it checks
        // the next.
        if (Get(affixId) is not { active: true } affix)
        {
            KestLog.Debug($"affixId is not found or unactive:{affixId}");
            return false;
        }
        return !dataPart.HasAffix(affixId) && !dataPart.HasAffixGroup(affixId) && affix.Enables(_GetEnableFlag(dataPart));
    }

    /// <summary>
    /// A built part knows its weapon data, so a weapon gets only the bits of its own attack mode
    /// and damage types.
    /// </summary>
    public static int _GetEnableFlag(Part part) =>
        part.partType == PartType.Weapon ? WeaponFlag(part) : KindFlag(part.partType, part.partSub);

    /// <summary>For a part that isn't built: a weapon counts as every kind of weapon.</summary>
    public static int _GetEnableFlag(DataPart part) =>
        KindFlag(part.type, part.sub) | (part.type == PartType.Weapon ? anyAttackMode | anyDamageType : 0);

    /// <summary>
    /// The first match wins, so a main frame, shield generator or armor is settled by its type
    /// alone, while modules are told by their sub type whatever the type is. 0 means that no affix
    /// fits.
    /// </summary>
    private static int KindFlag(PartType type, PartSub sub) => (type, sub) switch
    {
        (PartType.MainFrame, _) => enableMainFrame,
        (PartType.ShieldGen, _) => enableShieldGen,
        (PartType.Armor, _) => enableArmor,
        (_, PartSub.ModuleSkill) => enableModuleSkill,
        (_, PartSub.ModuleNormal) => enableModuleNormal,
        (PartType.Weapon, PartSub.WeaponHeavy) => enableWeaponHeavy,
        (PartType.Weapon, PartSub.WeaponLight) => enableWeaponLight,
        _ => 0,
    };

    private static int WeaponFlag(Part part)
    {
        var flag = KindFlag(part.partType, part.partSub);
        // Without weapon data only the heavy or light bit is known, so affixes that depend solely
        // on attack mode or damage type don't match.
        if (part.partImp is not Weapon { weaponInfo: { } info }) return flag;
        flag |= info.attackModeDesc switch
        {
            AttackModeDesc.Fast => enableWeaponAttackModeFast,
            AttackModeDesc.Normal => enableWeaponAttackModeNormal,
            AttackModeDesc.Slow => enableWeaponAttackModeSlow,
            AttackModeDesc.DPC => enableWeaponAttackModeDPC,
            AttackModeDesc.Cooldown => enableWeaponAttackModeCooldown,
            _ => 0,
        };
        // A weapon with no bullet, or one that isn't in the table, gets no damage type bit: a
        // heavy, fast one ends with 16384 + 16 = 16400.
        if (info.bulletType == "" || InfoBullet.Get(info.bulletType) is not { } bullet) return flag;
        // Takes the number of the damage type over as enable bits, so the values of DamageType
        // have to agree with enableWeaponKinetic to enableWeaponQuantum. The mask drops all other
        // bits, which could be mistaken for another kind.
        return flag | ((int)bullet.param.GetEnumCombin("damageType", DamageType.Normal) & anyDamageType);
    }

    private bool Enables(int flag) => ((enableFlag | enableHalfFlag) & flag) != 0;
    /// <summary>
    /// Expects that Enables was true, so a missing full bit means that a half bit matched. If both
    /// match, as for a fast heavy weapon with "Y" for fast and "H" for heavy, the full weight
    /// counts.
    /// </summary>
    private float WeightFor(int flag) => (enableFlag & flag) != 0 ? weight : weight * ConfigPartRandom._.AffixRandom.weightReduceH;

    private bool CanGet(Part part, Category wanted, int flag)
    {
        // Holds the rules common to both draws; the limits on item level and quality are left to
        // the callers.
        if (!active || cate != wanted || !Enables(flag)) return false;
        // A part without a DataPart skips the test for affixes that it already has.
        if (part.dataPart is { } data && (data.HasAffix(id) || data.HasAffixGroup(id))) return false;
        if (package != "" && !QXWorldData.permissions.HasAffixPackage(package)) return false;
        // LoadGrant sets skillName together with the type Skill, which is why it can't be null
        // here. For characteristics, the part has to bear both if there are two.
        return isSkill
            ? part.skillInfoList.CanAdd(skillName!, 0)
            : CanBear(part, charType1, scope1) && (charType2 == CharType.None || CanBear(part, charType2, scope2));
    }

    /// <summary>
    /// Only a characteristic that acts on the part itself is tested against it; every other scope
    /// passes.
    /// </summary>
    private static bool CanBear(Part part, CharType type, CharScope scope) =>
        scope != CharScope.Self || CharAppliable.ApplyCheck(part, type, "");

    public static bool Init() => Tables.Load(nameof(InfoAffix), () =>
    {
        _dictByPackage.Clear();
        _dict.Clear();
        _list.Clear();
        (countPre, countPost) = (new int[qualityCount], new int[qualityCount]);
        var text = Tables.resources.LoadText(Tables.info, "affix", "csv");
        // The tables are already empty here, so a failed load leaves no affixes instead of the
        // former ones.
        if (string.IsNullOrEmpty(text)) return false;
        foreach (var line in text.Split('\n').Select(line => line.Trim()))
            if (line is not ("" or ['#', ..])) AddLine(line);
        // Random stops at the first affix above the level of the part, so the list must be in this
        // order before any draw. Affixes of equal level may end up in any order.
        _list.Sort((a, b) => a.ilvl.CompareTo(b.ilvl));
        (countTotalPre, countTotalPost) = (countPre.Sum(), countPost.Sum());
        return true;
    });

    public static InfoAffix? Get(string affixId) => _dict.GetValueOrDefault(affixId);

    /// <summary>All in the order of the file.</summary>
    public static List<InfoAffix> GetAll(bool isActive) => [.. _dict.Values.Where(affix => affix.active || !isActive)];

    /// <summary>The active affixes of a package by quality; null when there is no such package.</summary>
    public static List<InfoAffix>? GetAffixPackage(string package)
    {
        var affixes = _dictByPackage.GetValueOrDefault(package);
        affixes?.Sort((a, b) => a.quality.CompareTo(b.quality));
        return affixes;
    }

    private static void AddLine(string line)
    {
        try
        {
            var affix = new InfoAffix();
            // A line that is left out returns here, before it is counted or entered anywhere.
            if (!affix._LoadLine(line.Split(','))) return;
            (affix.isPreAffix ? countPre : countPost)[affix.quality]++;
            _dict.Add(affix.id, affix);
            _list.Add(affix);
            // Inactive affixes stay out of the packages, though _dict and _list keep them.
            if (!affix.active || affix.package == "") return;
            if (!_dictByPackage.TryGetValue(affix.package, out var package)) _dictByPackage[affix.package] = package = [];
            package.Add(affix);
        }
        catch (Exception error)
        {
            KestLog.Error($"Affix._LoadLine fail[{line}]: {error}");
        }
    }

    /// <summary>Takes over a line; false when it is to be left out.</summary>
    private bool _LoadLine(string[] columns)
    {
        if (columns.Length < leastColumns) throw new FormatException($"{columns.Length} of {leastColumns} columns");
        active = columns[0] is "1" or "";
        id = columns[1];
        version = columns[2];
        name = columns[3];
        // Only "Q" makes a prefix; any other text, even an empty one, makes a suffix.
        cate = columns[4] == "Q" ? Pre : Post;
        quality = KestStrReader.ReadInt(columns[5].Trim());
        ilvl = KestStrReader.ReadInt(columns[6].Trim());
        weight = KestStrReader.ReadFloat(columns[7].Trim());
        if (!LoadGrant(columns)) return false;
        for (var i = 0; i < flagColumns.Length; i++)
        {
            // "Y" enables a kind fully and "H" with reduced weight; any other text leaves it out.
            // "Y" in column 15 and "H" in column 17 give enableFlag 1 and enableHalfFlag 8.
            if (columns[firstFlagColumn + i] == "Y") enableFlag |= flagColumns[i];
            if (columns[firstFlagColumn + i] == "H") enableHalfFlag |= flagColumns[i];
        }
        group = columns.ElementAtOrDefault(32)?.Trim() ?? "";
        package = columns.ElementAtOrDefault(33)?.Trim() ?? "";
        positionCategory = columns.ElementAtOrDefault(34)?.Trim() ?? "Attack";
        return true;
    }

    private bool LoadGrant(string[] columns)
    {
        if (columns[8] == "S")
        {
            // For a skill, columns 9 and 10 hold its name and the added levels, where a
            // characteristic has its type and base value.
            type = Type.Skill;
            skillName = columns[9];
            skillLevelAdd = KestStrReader.ReadInt(columns[10]);
            return true;
        }
        if (columns[8] != "C") return false;
        // Error is the fallback here, so that a first characteristic that can't be read is told
        // apart below and the line is dropped with a warning.
        charType1 = KestStrReader.ReadEnum(columns[9], CharType.Error);
        baseValue1 = KestStrReader.ReadFloat(columns[10]);
        scope1 = KestStrReader.ReadEnum<CharScope>(columns[11]);
        charType2 = KestStrReader.ReadEnum<CharType>(columns[12]);
        baseValue2 = KestStrReader.ReadFloat(columns[13]);
        scope2 = KestStrReader.ReadEnum<CharScope>(columns[14]);
        if (charType1 != CharType.Error) return true;
        KestLog.Warning("AffixLoadError : charType1 == CharType.Error");
        return false;
    }

    /// <summary>What an affix grants.</summary>
    public enum Type
    {
        /// <summary>
        /// Characteristics has to stay first: LoadGrant sets the type only for skills, and all
        /// others keep the default value 0.
        /// </summary>
        Characteristics, Skill,
    }

    /// <summary>Whether an affix stands before or behind a part's name.</summary>
    public enum Category
    {
        Pre, Post,
    }
}
