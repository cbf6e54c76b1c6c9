/*
 * Starts the test game in a language, collects text keys with the numbers the loaded tables give
 * them, and reports each localized text that lacks one of its numbers. Told must run after the
 * start, since it reads live tables, the user and the fleet. Names accepts digits that touch no
 * other digit, so 15 isn't found in 150, or, up to ten, a word from the two arrays.
 */
using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>Texts that name a number of the tables without having it filled in name the right one, in every language.</summary>
public sealed class TextNumberTests : IDisposable
{
    /// <summary>
    /// The index is the number. Names checks it against this array's length before reading either
    /// array, so both must stay equally long and in step.
    /// </summary>
    private static readonly string[] english = ["none", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];
    /// <summary>
    /// Looked for as plain substrings, as Chinese has no spaces between words; the English words
    /// need word breaks, so "one" isn't found in "none".
    /// </summary>
    private static readonly string[] chinese = ["零", "一", "两", "三", "四", "五", "六", "七", "八", "九", "十"];

    /// <summary>
    /// The language is static and would otherwise carry over into later tests.
    /// </summary>
    public void Dispose() => TestGame.language = Language.English;

    [Theory]
    [InlineData(Language.English)]
    [InlineData(Language.ChineseSimplified)]
    public void TextsNameTheNumbersOfTheTables(Language language)
    {
        TestGame.language = language;
        TestGame.Start();
        Mistakes.AssertNone(
            from told in Told()
            let text = KestLocalization.GetWithFullKey(told.key)
            from number in told.numbers
            where !Names(text, number)
            select $"{told.key} doesn't say {number}: {text}");
    }

    private static (string key, int[] numbers)[] Told()
    {
        var (misc, cruise, arena) = (ConfigMisc._, ConfigCruise._, ConfigP5v5._);
        // The cast binds before the division, so a started minute is dropped: 150 seconds give 2.
        var fightMinutes = (int)QXBattleCruiseMain.battleCruiseGameTime / 60;
        QXMissionDefine.missionList.CreateRandom(faction: 3, l: 1);
        // Numbers are looked for singly, so their order in an entry is free. The briefs at the end
        // come from event lines split at commas: MEBoss,0,1,0,no,0,0,3 passes the pattern and
        // makes its mission's brief say 3, from field 7. A line with fewer than eight fields, or
        // with 1 in field 7, adds nothing.
        return
        [
            ("Book.Default.Lanes", [misc.UnitCountToPointDown]),
            ("Book.Default.Patrols", [DataCruiseFleet.battleCruiseUnitArraySlotCount - 1]),
            ("Book.Default.Arena", [arena.DailyBattleCount]),
            ("Scene.Mission.HelpPirate", [QXMissionDefine.missionList.missions[0].quest.loseQuestParam2]),
            ("Scene.Msg.BattleCountLimit", [misc.MissionRefreshHour]),
            ("Scene.Msg.HardModeLocked", [QXConst.missionsInChapter]),
            ("UI.Settlements.About", [(int)misc.SettlementMaxHoursAccumulate.value]),
            ("Common.PlayerItemDesc.DriverSlotKey", [ConfigDriver._.SlotUnlockLevelRequire[1]]),
            ("UI.User.NickNameModifyMsg_UIEnter", [QXWorldData.user.nickNameModifyCount]),
            ("UI.UIGuide.NewShipDrag", [QXWorldData.fleetInUse.units.Count]),
            ("UI.Cruise.FleetLockCondition1", [cruise.FleetUnlockLevelCondition[1]]),
            ("UI.Cruise.FleetLockCondition2", [cruise.FleetUnlockLevelCondition[2]]),
            ("UI.Cruise.FleetLockCondition3", [cruise.FleetUnlockLevelCondition[3]]),
            ("UI.Cruise.StateNoBattle", [cruise.DailyRefreshHour]),
            ("UI.Cruise.ReturnConfirmTips3", [cruise.ReturnBattleReduceCount]),
            ("UI.Cruise.HelpMsg", [DataCruiseFleet.battleCruiseUnitArraySlotCount - 1, fightMinutes]),
            ("UI.Endless.HelpMsg", [misc.EndlessBestReduceMinLimit, misc.EndlessBestReducePerDay]),
            ("UI.P5v5.HelpMsg", [arena.DailyBattleCount, arena.ExtraBattleCountBillCost.Length, arena.DailyRefreshHour, fightMinutes]),
            .. GiantsThatComeInTurn(),
        ];
    }

    /// <summary>The briefs of missions that send giants of one kind singly, one wave after the other.</summary>
    private static IEnumerable<(string key, int[] numbers)> GiantsThatComeInTurn() =>
        from mission in QXMissionDefine.missionList.missions
        from line in mission.eventList.Split(';')
        let fields = line.Trim().Split(',')
        where fields is ["MEBoss" or "MEBossMini", _, "1", _, not "yes", _, _, not "1", ..]
        select ($"Scene.Brief.M{mission.id}", new[] { Numbers.ParseInt(fields[7]) });

    /// <summary>As digits or, up to ten, as a word.</summary>
    private static bool Names(string text, int number) =>
        Regex.IsMatch(text, $@"(?<!\d){number}(?!\d)")
            || (number < english.Length && (Regex.IsMatch(text, $@"\b{english[number]}\b", RegexOptions.IgnoreCase) || text.Contains(chinese[number])));
}
