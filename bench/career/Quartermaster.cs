using static Game.QXWorldData;

namespace Bench;

/// <summary>What the player of a career does in the lobby: he unlocks what he can, tries new ships and takes every suggestion.</summary>
internal sealed class Quartermaster(CareerStyle style)
{
    /// <summary>The slot that his first flagship takes.</summary>
    private const int flagshipSlot = 0;

    private static (string name, int level)[] openings =>
    [
        ("pirates", ConfigMisc._.PirateModeOpenLevelCondition), ("stars", ConfigMisc._.StarUpOpenLevelCondition),
        ("pilots", ConfigMisc._.DriverUpOpenLevelCondition), ("research", ConfigMisc._.TechOpenLevelCondition),
        ("cruise", ConfigMisc._.CruiseModeOpenLevelCondition), ("endless", ConfigMisc._.EndlessModeOpenLevelCondition),
    ];

    /// <summary>Takes what the first battle earns.</summary>
    internal static void TakeFirstShip()
    {
        DataAPI.UserState_TutorialAdd(TutorialStateName.Tutorial1);
        customUnits.Check(isMyData: true);
        OnlineGame.Settle();
        fleetInUse.SetCustomUnitInUse(firstCustomUnit!.firstId, 0);
        fleetInUse.LazyPush();
        OnlineGame.Settle();
    }

    internal static int FleetScore() =>
        fleetInUse.GetUnitNames().Sum(name => units.Get(name)!.GetScore())
        + fleetInUse.GetCustomUnitIds().Sum(id => player.sourceList!.GetCustomUnit(id)!.score);

    /// <summary>Returns what is new to him.</summary>
    internal List<string> Prepare()
    {
        var level = playerBase.level;
        playerBase.CheckLevelUp();
        OnlineGame.Settle();
        player.LoadSourceList();
        var news = openings.Where(way => way.level > level && way.level <= playerBase.level).Select(way => way.name).ToList();
        if (style == CareerStyle.Thrifty) return news;
        news.AddRange(Unlock());
        news.AddRange(FitParts());
        Upgrade();
        return news;
    }

    private static List<string> Unlock()
    {
        var ready = units.allUnits.Where(unit => unit.isReadyForUnlock).ToList();
        foreach (var unit in ready)
        {
            DataAPI.GenericUnits_Unlock(unit.name, unit.research!.unlockCount);
            if (unit.research.genericType == GenericType.Unit) TryOut(unit.name);
        }
        fleetInUse.LazyPush();
        OnlineGame.Settle();
        return ready.ConvertAll(unit => unit.name);
    }

    /// <summary>A new ship takes the place of one with the same task.</summary>
    private static void TryOut(string name)
    {
        var ship = QXUnitConfigDefine.Get(name)!;
        var slot = ship.buildSkillPoint > 0 ? flagshipSlot : fleetInUse.units.FindIndex(HasSameTask);
        if (slot >= 0) fleetInUse.SetUnitInUse(name, slot);

        bool HasSameTask(string other) => QXUnitConfigDefine.Get(other) is { buildSkillPoint: 0 } old && old.position == ship.position;
    }

    private static List<string> FitParts()
    {
        var (analysis, change) = (new CoreCustomUnitPartAnalyticFleet(), new CoreFleetSuggestPartChange());
        if (!analysis.AnalyzeFleet()) return [];
        var names = analysis.suggestResult.Select(finding => $"+{finding.suggest!.name}").ToList();
        foreach (var finding in analysis.suggestResult) change.Add(finding, upgrade: true);
        change.Commit();
        OnlineGame.Settle();
        return names;
    }

    private static void Upgrade()
    {
        var plan = new CoreFleetSuggestUpgrade();
        if (plan.Do(out _, out _, out _)) plan.Commit();
        OnlineGame.Settle();
    }
}
