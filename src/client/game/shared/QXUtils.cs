/*
 * Collects helpers for texts, names, durations, directions, missions, rewards and units. Many only
 * pass their arguments on to the Kest classes; others share a few paths: durations are written by
 * AllUnits or LargestUnit and read by ReadDuration, fleet names come from OwnerOf and FleetName,
 * and reward texts from Listed and Appended. Words for players are looked up in KestLocalization,
 * often under keys put together here, so a renamed key or enum value changes what is found.
 * Nothing is kept between calls, though some methods read world data or configuration.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using System.Xml;

namespace Game;

/// <summary>Small helpers that the whole game and its scripts share.</summary>
public static partial class QXUtils
{
    public const int nickNameMinLength = 2;

    /// <summary>
    /// Serves both as the key of the message and as the mark by which NameInputCheck tells this
    /// problem from the others.
    /// </summary>
    private const string badWord = "NameContainsBadWord";
    private const string cruiseTexts = "CruiseMisc";

    /// <summary>The seconds of the units that a duration text can have: month, week, day, hour, minute, second.</summary>
    private static readonly int[] unitSeconds = [2678400, 604800, 86400, 3600, 60, 1];

    /// <summary>
    /// Units have to stand in falling order, each at most once: "1d2h" matches, "2h1d" doesn't. "M"
    /// means months and "m" minutes. The groups follow the order of unitSeconds, on which
    /// ReadDuration relies.
    /// </summary>
    [GeneratedRegex("^(?:([0-9]+)M)?(?:([0-9]+)w)?(?:([0-9]+)d)?(?:([0-9]+)h)?(?:([0-9]+)m)?(?:([0-9]+)s)?$")]
    private static partial Regex DurationText();

    /// <summary>Puts a text into a colour.</summary>
    public static string TextColor(string text, Color color) => $"<color=#{KestColor.ColorToHexStr(color)}>{text}</color>";

    public static string GetFontSizeStr(string text, int size) => $"<size={size}>{text}</size>";
    /// <summary>
    /// The quality is used as an index, so it has to lie within Common.qualityColors.
    /// </summary>
    public static string QualityColor(string text, int quality) => TextColor(text, Common.qualityColors[quality]);
    public static string QualityTextColor(int quality) => QualityColor(QualityText(quality), quality);

    private static string QualityText(int quality) => KestLocalization.Get("Quality", $"i{quality}");

    /// <summary>
    /// The short form colours the whole phrase, the long one only the word for the quality.
    /// </summary>
    public static string PartQualityText(int quality, bool useShort) => useShort
        ? QualityColor(KestLocalization.FormatType("Default", "QualityPartShortTextFormat", QualityText(quality)), quality)
        : KestLocalization.FormatType("Default", "QualityPartTextFormat", QualityTextColor(quality));

    public static string PartQualitySubText(int quality, PartSub sub, bool useShort)
    {
        // The name of the enum value is the key, so renaming one in PartSub also needs a change in
        // the texts.
        var kind = KestLocalization.Get("PartSub", $"{sub}");
        if (!useShort) return KestLocalization.FormatType("Default", "QualityTypePartTextFormat", QualityTextColor(quality), kind);
        // The short form has its own, separate names for the qualities, and is coloured as a
        // whole.
        var name = KestLocalization.Get("QualityShort", $"i{quality}");
        return QualityColor(KestLocalization.FormatType("Default", "QualityTypePartShortTextFormat", name, kind), quality);
    }

    /// <summary>Where something is in its scene, for the log.</summary>
    public static string TraceName(SceneObject transform) => transform.path;

    public static string TraceName(Component component) => $"{component.sceneObject.path}[{component.GetType().Name}]";

    /// <summary>The style that a name carries after its first "_".</summary>
    public static string GetStyleFromName(string type, string name) =>
        name == type || !name.Contains('_') ? type : $"{type}_{name[(name.IndexOf('_') + 1)..]}";

    /// <summary>Whether a player may take this name; if not, why, and whether it holds a bad word.</summary>
    public static bool NameInputCheck(string? name, out string msg, out bool needClean)
    {
        var problem = NameProblem(name);
        // Stays false for the other problems, so callers can tell a bad word from a name that is
        // empty, too long or the like.
        needClean = problem == badWord;
        msg = problem is null ? "" : KestLocalization.GetUI("TextInputErrorMsg", problem);
        return problem is null;
    }

    private static string? NameProblem(string? name)
    {
        // The first problem found is the one reported, so the order of the checks decides the
        // message. The later ones can count on a name that isn't null or blank.
        if (string.IsNullOrWhiteSpace(name)) return "InputIsEmpty";
        // Names that pass IsAlnum have a limit of their own, apart from the one for other names.
        var longest = KestStringTool.IsAlnum(name) ? ConfigMisc._.NameMaxLengthAlnum : ConfigMisc._.NameMaxLength;
        if (name.Length > longest.value) return "NameIsLong";
        if (name.Length < nickNameMinLength) return "NameIsShort";
        if (KestStringTool.HasSpecChar(name)) return "NameContainsSpecChar";
        // Comes last, so a name is looked up among the bad words only once its length and
        // characters are accepted.
        return KestLocalization.badWordMask.Check(name) ? null : badWord;
    }

    /// <summary>
    /// The attribute promises the compiler a result that isn't null when the default isn't, so such
    /// callers need no check.
    /// </summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? ReadAttrStr(XmlElement? e, string name, string? defaultValue) => KestXmlUtils.ReadAttrStr(e, name, defaultValue);

    public static int ReadAttrInt(XmlElement? e, string name, int defaultValue) => KestXmlUtils.ReadAttrInt(e, name, defaultValue);
    public static float ReadAttrFloat(XmlElement? e, string name, float defaultValue) => KestXmlUtils.ReadAttrFloat(e, name, defaultValue);
    public static bool ReadAttrBool(XmlElement? e, string name, bool defaultValue) => KestXmlUtils.ReadAttrBool(e, name, defaultValue);

    public static T ReadAttrEnum<T>(XmlElement? e, string name, T defaultValue) where T : struct, Enum =>
        KestXmlUtils.ReadAttrEnum(e, name, defaultValue);

    public static T ReadAttrEnumCombin<T>(XmlElement? e, string name, T defaultValue) where T : struct, Enum =>
        KestXmlUtils.ReadAttrEnumCombin(e, name, defaultValue);

    public static Vector3 Z(Vector3 v, float z) => new(v.x, v.y, z);
    public static Vector3 Z1(Vector3 v) => Z(v, 1);
    public static Vector3 Z0(Vector3 v) => Z(v, 0);
    public static Vector3 V2toV3(Vector2 v) => v;
    public static Vector2 V3toV2(Vector3 v) => v;

    public static float DirToAngle(Vector2 dir) => KestDir2D.DirToAngle(dir);
    public static Vector3 DirToEulerAnglesVector(Vector2 dir) => KestDir2D.DirToEulerAnglesVector(dir);
    public static Vector3 AngleToDir(float angle) => KestDir2D.AngleToDir(angle);
    public static bool IsSameDir(Vector2 dir1, Vector2 dir2) => KestDir2D.IsSameDir(dir1, dir2);
    public static bool IsAlmostSameDir(Vector2 dir1, Vector2 dir2) => KestDir2D.IsAlmostSameDir(dir1, dir2);
    public static bool IsSameDir(Vector2 dir, float angle) => KestDir2D.IsSameDir(dir, angle);
    public static Vector3 Up(SceneObject transform) => transform.up;
    public static float UpAngle(SceneObject transform) => DirToAngle(transform.up);
    public static float CalAngle(Vector2 dir, float angle) => KestDir2D.CalAngle(dir, angle);
    public static float CalAngle(Vector2 dir1, Vector2 dir2) => KestDir2D.CalAngle(dir1, dir2);
    public static float CalAngle2(Vector2 dir1, Vector2 dir2) => KestDir2D.CalAngle2(dir1, dir2);
    public static bool AtLeftOrRight(Vector2 dir1, Vector2 dir2) => KestDir2D.AtLeftOrRight(dir1, dir2);

    /// <summary>Turns at a speed in degrees a second; true when it has arrived.</summary>
    public static bool RotateToDir(Vector2 dir, ref float angle, float speed) => KestDir2D.RotateToDir(dir, Time.step * speed, ref angle);

    /// <summary>
    /// Hands the speed on as it is, while the overload with a ref angle multiplies it by Time.step
    /// first.
    /// </summary>
    public static bool RotateToDir(Vector2 dir, SceneObject transform, float speed) => KestDir2D.RotateToDir(dir, transform, speed);

    /// <summary>
    /// The turn is made first, and the angle is compared after it. So this is also true when the
    /// object has come within the threshold, even if the turn itself doesn't report its arrival.
    /// </summary>
    public static bool RotateToDir(float angle, SceneObject transform, float speed) =>
        KestDir2D.RotateToDir(angle, transform, speed) || MathF.Abs(Angle.Between(transform.angle, angle)) < KestMath.angleDiffThresHold;

    public static bool RotateToDir2(Vector2 dir, SceneObject transform, float speed, out bool leftOrRight) =>
        KestDir2D.RotateToDir2(dir, transform, speed, out leftOrRight);

    /// <summary>Where a bullet meets a unit that keeps its heading at its full speed.</summary>
    public static Vector3 ShootPointHit(SceneObject gun, Unit target, float bulletSpeed) =>
        target.inMoving
            ? AttackUtils.Meet(gun.position, target.position, target.up, target.engine.moveSpeed, bulletSpeed)
            : target.position;

    /// <summary>All units from the largest that isn't 0, without the zeros at the end.</summary>
    public static string Duration(int day, int hour, int min, int sec) => AllUnits(day, hour, min, sec, "", most: 4);

    /// <summary>
    /// Differs from Duration only in its words: the form is added to the key, as in "HourShort".
    /// </summary>
    public static string DurationShort(int day, int hour, int min, int sec) => AllUnits(day, hour, min, sec, "Short", most: 4);

    /// <summary>A duration in its two largest units.</summary>
    public static string DurationShort2Word(int day, int hour, int min, int sec) => AllUnits(day, hour, min, sec, "Short", most: 2);

    private static string AllUnits(int day, int hour, int min, int sec, string form, int most)
    {
        // 1 day, 0 hours and 5 minutes give all three words: a zero between two units stays, while
        // zeros at the end are left out. With most at 2 the same time ends after the hour.
        var words = new List<string>(4);
        if (day >= 1) words.Add(Word("Day", day, form));
        // Nothing is left below the day. If there is no day either, the list is empty and so is
        // the text.
        if (hour + min + sec == 0) return string.Join(' ', words);
        if (hour > 0 || words.Count > 0) words.Add(Word("Hour", hour, form));
        // Stops when only zeros follow, or when the day and the hour have already used up the
        // allowed words.
        if (min + sec == 0 || words.Count >= most) return string.Join(' ', words);
        if (min > 0 || words.Count > 0) words.Add(Word("Minute", min, form));
        // Negative seconds appear as the text for zero seconds. For 2 hours, 5 minutes and 10
        // seconds with most at 2, they are left out, as two words are there already.
        if (sec != 0 && words.Count < most) words.Add(sec < 0 ? Zero("Second", form) : Word("Second", sec, form));
        return string.Join(' ', words);
    }

    /// <summary>
    /// The key is unit and form, such as "DayShort", and the count is filled into its text.
    /// </summary>
    private static string Word(string unit, int count, string form) => KestLocalization.FormatType("Default", unit + form, count);
    /// <summary>
    /// Has a key of its own with a 0 between unit and form, such as "Day0Short", because no count
    /// is filled in.
    /// </summary>
    private static string Zero(string unit, string form) => KestLocalization.Get($"{unit}0{form}");

    /// <summary>
    /// 1, 5 and 9 give "01:05:09"; from 100 hours on, the first part grows beyond two digits.
    /// </summary>
    public static string DurationShortNumber(int hour, int min, int sec) => $"{hour:D2}:{min:D2}:{sec:D2}";
    public static string DurationShortNumber(int min, int sec) => $"{min:D2}:{sec:D2}";

    /// <summary>Only its largest unit.</summary>
    public static string DurationApproximate(int day, int hour, int min, int sec) => LargestUnit(day, hour, min, sec, "");

    public static string DurationApproximateShort(int day, int hour, int min, int sec) => LargestUnit(day, hour, min, sec, "Short");

    /// <summary>
    /// The first arm that fits wins, so the order from day to second matters. What is below the
    /// chosen unit is dropped without rounding: 1 day and 23 hours give 1 day. A unit at -2 or less
    /// gives the zero text of the next larger one, so -2 minutes give "Hour0". A unit at 0 or -1 is
    /// passed over: -1 hours and 30 minutes give 30 minutes. If nothing fits, it is zero seconds.
    /// </summary>
    private static string LargestUnit(int day, int hour, int min, int sec, string form) => (day, hour, min, sec) switch
    {
        ( >= 1, _, _, _) => Word("Day", day, form),
        (_, <= -2, _, _) => Zero("Day", form),
        (_, >= 1, _, _) => Word("Hour", hour, form),
        (_, _, <= -2, _) => Zero("Hour", form),
        (_, _, >= 1, _) => Word("Minute", min, form),
        (_, _, _, <= -2) => Zero("Minute", form),
        (_, _, _, >= 1) => Word("Second", sec, form),
        _ => Zero("Second", form),
    };

    /// <summary>The seconds of a text like "1d2h"; 0 for what isn't one.</summary>
    public static int CalcDurationStr(string? text) => ReadDuration(text).Zip(unitSeconds, (count, seconds) => count * seconds).Sum();

    public static void CalcDurationStr(string? text, out int month, out int week, out int day, out int hour, out int min, out int sec)
    {
        // The counts stay as they were written, without carrying over: "90m" gives 90 minutes and
        // 0 hours.
        var counts = ReadDuration(text);
        month = counts[0];
        week = counts[1];
        day = counts[2];
        hour = counts[3];
        min = counts[4];
        sec = counts[5];
    }

    private static int[] ReadDuration(string? text)
    {
        // Returns a zero for each unit, so that callers can use the places 0 to 5 without a check.
        if (string.IsNullOrWhiteSpace(text))
        {
            KestLog.Warning("CalcDurationStr: durationStr == null ");
            return new int[unitSeconds.Length];
        }
        var match = DurationText().Match(text.Trim());
        // Goes on after the warning: the groups of a failed match are empty, just like those of
        // units that were left out.
        if (!match.Success) KestLog.Warning("CalcDurationStr: invalid str: " + text);
        // Group 0 is the whole match, so unit i stands in group i + 1. "1d2h" gives 0, 0, 1, 2, 0,
        // 0, which the overload that sums up turns into 86400 + 2 * 3600 = 93600.
        return [.. unitSeconds.Select((_, i) => Numbers.ReadInt(match.Groups[i + 1].Value))];
    }

    /// <summary>In two lines, the owner in small letters above; the own fleet needs no owner.</summary>
    public static string GetCruiseFleetName2l(DataCruiseFleet fleet, PlayerData player) => player.playerType == PlayerType.MainUser
        ? FleetName(fleet, player)
        : $"{GetFontSizeStr(OwnerOf(fleet, player), QXConst.uiFontSizeVerySmall)}\n{FleetName(fleet, player)}";

    public static string GetCruiseFleetNameWithUserName(DataCruiseFleet fleet, PlayerData player) =>
        $"{OwnerOf(fleet, player)} {FleetName(fleet, player)}";

    /// <summary>
    /// Only the computer's fleets get their owner in front, which for them is the word for a boss
    /// or for PVE.
    /// </summary>
    public static string GetCruiseFleetName_FleetNameOnly(DataCruiseFleet fleet, PlayerData player) =>
        player.playerType == PlayerType.Computer ? GetCruiseFleetNameWithUserName(fleet, player) : FleetName(fleet, player);

    public static string GetP5v5FleetName(int fleetId, PlayerData player) => NickNameOf(player);

    /// <summary>
    /// The player's own name comes from the world data, that of others from playerBase; if that or
    /// its name is missing, the result is empty.
    /// </summary>
    private static string NickNameOf(PlayerData player) =>
        player.playerType == PlayerType.MainUser ? QXWorldData.user.nickName : player.playerBase?.nickName ?? "";

    private static string OwnerOf(DataCruiseFleet fleet, PlayerData player) => player.playerType == PlayerType.Computer
        ? KestLocalization.Get(cruiseTexts, fleet.fleetMode == QXCruiseMode.Boss ? "Boss" : "PVE")
        : NickNameOf(player);

    private static string FleetName(DataCruiseFleet fleet, PlayerData player)
    {
        // For the computer's fleets the name is a key to the text, not the text itself.
        if (player.playerType == PlayerType.Computer) return KestLocalization.Get("CruiseFleetPVETypeName", fleet.name);
        // The first id that isn't 0 is taken as the flagship. Find gives 0 when there is none, and
        // the fleet then gets the text for an unnamed one, as it does when the flagship has no
        // nickname.
        var flagshipId = fleet.customUnits.Find(id => id != 0);
        return flagshipId != 0 && player.customUnits?.Get(flagshipId) is { nickName: not "" and var name }
            ? KestLocalization.FormatType(cruiseTexts, "FleetNameTextFormat", name)
            : KestLocalization.Get(cruiseTexts, "FleetNameNoSet");
    }

    /// <summary>
    /// Difficulty 2 and mission 15 give 20015. The result stays unique only while mission ids are
    /// below 10000.
    /// </summary>
    public static int GetBigMissionId(string mode, int diffcult, int missionId) => missionId + diffcult * 10000;
    /// <summary>
    /// Missions count from 1, hence the - 1 before the division: the last mission of the first
    /// chapter still gives 1, the next one 2. Mission 0 is put into chapter 1.
    /// </summary>
    public static int GetChapterId(int missionId) => missionId == 0 ? 1 : (missionId - 1) / QXConst.missionsInChapter + 1;
    public static string GetChapterName(int missionId) => $"Chapter{GetChapterId(missionId)}";

    /// <summary>The difficulty at which the map shows a chapter.</summary>
    public static int GetChosenDifficulty(int chapterId) => QXWorldData.chapterDifficultSelect?.GetDifficult(chapterId) ?? 0;

    /// <summary>Chapter and stage, as in "2-15".</summary>
    public static string GetMissionIdStr(int missionId) =>
        $"{(missionId - 1) / QXConst.missionsInChapter + 1}-{(missionId - 1) % QXConst.missionsInChapter + 1}";

    public static string GetMissionIdDesc(int diffcult, int missionId, bool showStage)
    {
        // Without a word for the difficulty the result begins with a blank, as in " 2-15", which
        // GetGameModeText trims off.
        var difficulty = diffcult < 1 ? "" : KestLocalization.Get("Diffcult", $"i{diffcult}");
        return $"{difficulty} {GetMissionIdStr(missionId)}";
    }

    public static string GetGameModeText(string mode, int diffcult, int missionId)
    {
        // The pirates on the map are fought like missions, but have no number.
        if (mode == QXGameMode.Mission && missionId == 0) mode = QXGameMode.Pirate;
        // Missions are named by chapter and stage, other battles by their plain number.
        object battle = mode == QXGameMode.Mission ? GetMissionIdDesc(diffcult, missionId, false).TrimStart() : missionId;
        return KestLocalization.FormatType("GameModeTextFormat", mode, battle);
    }

    /// <summary>What is special in a mission of the story; empty where there is nothing to say.</summary>
    public static string GetMissionBrief(string mode, int missionId) =>
        mode == QXGameMode.Mission ? KestLocalization.GetEmptyIfNull(KestLocalization.Scene, "Brief", $"M{missionId}") : "";

    /// <summary>The name of a battle in logs and reports.</summary>
    public static string GetMissionStr(string mode, int diffcult, int missionId) => mode switch
    {
        QXGameMode.Mission => diffcult switch
        {
            0 => $"Mission-Normal-{missionId}",
            1 => $"Mission-Hard-{missionId}",
            2 => $"Mission-Crazy-{missionId}",
            _ => $"Mission-{missionId}",
        },
        QXGameMode.Pirate => $"Pirate-{diffcult}-{missionId}",
        QXGameMode.Cruise => $"Cruise-{(QXCruiseMode)diffcult}-{missionId}",
        QXGameMode.P5v5 => "P5v5",
        _ => $"{mode}-{missionId}",
    };

    /// <summary>
    /// Begins with the first reward itself, unlike the overload for arrays. The type of the
    /// argument chooses between the two, so turning a list into an array at a call changes the
    /// text.
    /// </summary>
    public static string GetRewardText(List<IReward> rewards, string separator) => Listed(rewards, separator);

    /// <summary>To be put behind other words: one reward follows after a blank, several begin with the separator.</summary>
    public static string GetRewardText(IReward[] rewards, string separator) => Appended(rewards, separator);

    /// <summary>Tells players what they get.</summary>
    public static string GetRewardGetText(IReward reward) => GetRewardGetText([reward], "");

    /// <summary>
    /// Uses the form with the leading blank or separator, so the text format must not add one of
    /// its own before the rewards.
    /// </summary>
    public static string GetRewardGetText(IReadOnlyList<IReward> rewards, string separator) => Received(Appended(rewards, separator));

    private static string Colored(IReward reward) => TextColor(reward.desc, reward.qualityColor);
    private static string Listed(IReadOnlyList<IReward> rewards, string separator) => string.Join(separator, rewards.Select(Colored));
    /// <summary>
    /// With ", " as separator, rewards A and B give ", A, B", A alone gives " A", and an empty list
    /// gives just the blank.
    /// </summary>
    private static string Appended(IReadOnlyList<IReward> rewards, string separator) =>
        (rewards.Count < 2 ? " " : separator) + Listed(rewards, separator);
    private static string Received(string rewards) => KestLocalization.FormatType("Default", "RewardGetTextFormat", rewards);

    /// <summary>How many units of a kind so many build points buy.</summary>
    public static int GetArrayCount(string unitName, float buildPoint) =>
        Numbers.Truncate(MathF.Floor(GetArrayStdCount(unitName, buildPoint)));

    public static float GetArrayStdCount(string unitName, float buildPoint)
    {
        // An unknown unit is logged and counts as 1, so callers get a usable number and no
        // exception.
        if (QXUnitConfigDefine.Get(unitName) is not { } config)
        {
            EngineLog.Error("Get qxUnitConfig fail,name=" + unitName);
            return 1;
        }
        // The first cost above 0 counts, in this order. The strength is the last choice and is
        // taken even when it is 0.
        var cost = config switch
        {
            { buildSkillPoint: > 0 } => config.buildSkillPoint,
            { buildPoint: > 0 } => config.buildPoint,
            _ => config.strength,
        };
        // Keeps the division away from a cost near 0 or below, and gives 1 for it. Otherwise 250
        // points at a cost of 100 give 2.5, which GetArrayCount cuts to 2.
        return cost < 0.00001f ? 1 : buildPoint / cost;
    }

    /// <summary>
    /// The config decides first. Otherwise the name does, with upper and lower case as written;
    /// "Human_Boss" is left out, since IsElite claims it.
    /// </summary>
    public static bool IsBoss(string name) =>
        QXUnitConfigDefine.Get(name) is { isBoss: true } || (name.Contains("Boss") && !name.Contains("Human_Boss"));

    /// <summary>
    /// An assembly unit is a boss whatever its name or config says.
    /// </summary>
    public static bool IsBoss(Unit unit) => unit.isAssemblyUnit || IsBoss(unit.unitName);
    public static bool IsElite(string name) => name.Contains("Elite") || name.Contains("Human_Boss");
    /// <summary>
    /// The name alone isn't enough here: a unit of another class than Simple is never elite.
    /// </summary>
    public static bool IsElite(Unit unit) => unit.unitClass == UnitClass.Simple && IsElite(unit.unitName);
    /// <summary>
    /// One flag in common is enough. For a target made of several flags it doesn't ask for all of
    /// them, and for a target of 0 it is false.
    /// </summary>
    public static bool DamageTypeContain(DamageType type, DamageType target) => (type & target) != 0;
}
