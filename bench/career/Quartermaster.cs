using static Game.QXWorldData;

namespace Bench;

/// <summary>
/// What the player of a career does in the lobby: he unlocks and researches what he can, tries new ships and takes every
/// suggestion, unless his <see cref="CareerStyle"/> holds him back.
/// </summary>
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
        + fleetInUse.GetCustomUnitIds().Sum(ScoreOf);

    internal static int ScoreOf(int designId) => customUnits.Get(designId)!.GetScore();

    /// <summary>Returns what is new to him.</summary>
    /// <param name="hasLost">He comes from a defeat, after which a thrifty player upgrades too.</param>
    internal List<string> Prepare(bool hasLost = false)
    {
        var level = playerBase.level;
        playerBase.CheckLevelUp();
        OnlineGame.Settle();
        player.LoadSourceList();
        var news = openings.Where(way => way.level > level && way.level <= playerBase.level).Select(way => way.name).ToList();
        if (style == CareerStyle.Stubborn) return news;
        var upgrades = hasLost || style != CareerStyle.Thrifty;
        news.AddRange(Unlock());
        news.AddRange(TakeBestHulls());
        news.AddRange(FitParts(upgrades));
        if (upgrades) Upgrade();
        Research();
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

    /// <summary>A hull that he finds takes a free slot of the fleet, or that of a lesser one.</summary>
    private static List<string> TakeBestHulls()
    {
        var best = customUnits.all.Values.OrderByDescending(design => parts.all[design.rootId].baseValue)
            .Take(fleetInUse.customUnits.Count).ToList();
        var joining = best.FindAll(design => !fleetInUse.IsCustomUnitInUse(design.id));
        foreach (var design in joining)
            fleetInUse.SetCustomUnitInUse(design.id, fleetInUse.customUnits.FindIndex(id => best.TrueForAll(kept => kept.id != id)));
        fleetInUse.LazyPush();
        OnlineGame.Settle();
        return joining.ConvertAll(design => design.GetMainFrameName());
    }

    /// <summary>Spreads his points evenly over what is open to him.</summary>
    private static void Research()
    {
        if (playerBase.level < ConfigMisc._.TechOpenLevelCondition) return;
        for (talentTech.Check(playerBase); talentTech.techPointLeft > 0;)
        {
            var open = QXTalentTechDefine.inst.techs
                .Where(tech => talentTech.IsTechEnable(tech.type) && talentTech.GetTech(tech.type) < tech.maxLevel);
            if (open.MinBy(tech => talentTech.GetTech(tech.type)) is not { } least) break;
            talentTech.LevelUpTech(least.type);
        }
        talentTech.LazyPush();
        OnlineGame.Settle();
    }

    private static List<string> FitParts(bool upgrades)
    {
        var (analysis, change) = (new CoreCustomUnitPartAnalyticFleet(), new CoreFleetSuggestPartChange());
        if (!analysis.AnalyzeFleet()) return [];
        var names = analysis.suggestResult.Select(finding => $"+{finding.suggest!.name}").ToList();
        foreach (var finding in analysis.suggestResult) change.Add(finding, upgrades);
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
