/*
 * Fills the lookup tables for affixes from the affix csv and answers queries from them. Init
 * empties the tables, passes each line that is neither blank nor starts with '#' to AddLine, then
 * sorts by item level and sums up the counts. AddLine lets _LoadLine and LoadGrant read the
 * columns into a new affix, then enters it in _dict, in _list and, if it is active and names a
 * package, in _dictByPackage. Get, GetAll and GetAffixPackage read this shared static state, so
 * they find nothing until Init has run.
 */
using static Game.InfoAffix.Category;

namespace Game;

/// <content>The table of all affixes, a line each in one file.</content>
public partial class InfoAffix
{
    private const int qualityCount = 6;
    /// <summary>
    /// Columns 15 to 31 hold the 17 entries of flagColumns, so a line needs 15 + 17 = 32 columns;
    /// those from 32 on may be missing.
    /// </summary>
    private const int leastColumns = 32;

    /// <summary>The kind of parts that each of the columns from this one on enables.</summary>
    private const int firstFlagColumn = 15;

    /// <summary>
    /// The order is that of the columns: entry 0 belongs to column 15 and entry 16 to column 31. An
    /// entry put in the middle shifts all later ones to another column.
    /// </summary>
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

    /// <summary>How many prefixes and suffixes there are of each quality.</summary>
    public static int[] countPre { get; private set; } = new int[qualityCount];
    public static int[] countPost { get; private set; } = new int[qualityCount];
    public static int countTotalPre { get; private set; }
    public static int countTotalPost { get; private set; }

    public static bool Init() => Tables.Load(nameof(InfoAffix), () =>
    {
        // A second load would otherwise fail on the ids of the first, since _dict.Add throws for a
        // key that it already has.
        _dictByPackage.Clear();
        _dict.Clear();
        _list.Clear();
        (countPre, countPost) = (new int[qualityCount], new int[qualityCount]);
        var text = Tables.resources.LoadText(Tables.info, "affix", "csv");
        if (string.IsNullOrEmpty(text)) return false;
        foreach (var line in text.Split('\n').Select(line => line.Trim()))
            if (line is not ("" or ['#', ..])) AddLine(line);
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
        // Sorts the stored list in place and hands out that same list, so a caller that changes
        // the result changes the package for later callers too.
        affixes?.Sort((a, b) => a.quality.CompareTo(b.quality));
        return affixes;
    }

    private static void AddLine(string line)
    {
        try
        {
            var affix = new InfoAffix();
            if (!affix._LoadLine(line.Split(','))) return;
            (affix.isPreAffix ? countPre : countPost)[affix.quality]++;
            // Throws for an id that is already there, so the first line with an id wins and a
            // later one reaches neither _list nor a package.
            _dict.Add(affix.id, affix);
            _list.Add(affix);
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
        // An empty first column counts as active; "0" or any other text makes the affix inactive,
        // but it is still loaded and Get finds it.
        active = columns[0] is "1" or "";
        id = columns[1];
        version = columns[2];
        name = columns[3];
        cate = columns[4] == "Q" ? Pre : Post;
        quality = KestStrReader.ReadInt(columns[5].Trim());
        ilvl = KestStrReader.ReadInt(columns[6].Trim());
        weight = KestStrReader.ReadFloat(columns[7].Trim());
        if (!LoadGrant(columns)) return false;
        for (var i = 0; i < flagColumns.Length; i++)
        {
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
            type = Type.Skill;
            skillName = columns[9];
            skillLevelAdd = KestStrReader.ReadInt(columns[10]);
            return true;
        }
        // Any letter but "S" and "C" makes _LoadLine return false, and AddLine then drops the line
        // without a message.
        if (columns[8] != "C") return false;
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
}
