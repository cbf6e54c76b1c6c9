/*
 * Runs the units and shots of the real content through small battles, and collects failures
 * instead of stopping at the first. The roster tests hand Try one name at a time with a check such
 * as Acts, Besieges or Strikes, which sends its own ships and runs the battle until something has
 * acted or time is up. Try then clears the field for the next name, and TellMistakes, called last,
 * turns the list into the verdict. Other tests cover the flagships, the repeatability of a battle,
 * and the class names in the data tables.
 */
using System.Text.RegularExpressions;

namespace ClientTests;

/// <summary>Every unit and every shot of the content does something in a battle, and leaves nothing behind.</summary>
[Trait("Category", "GameContent")]
public class RosterTests
{
    private readonly List<string> mistakes = [];

    /// <summary>The second life comes from the pool.</summary>
    [Theory]
    [InlineData(0, "Human_")]
    [InlineData(1, "Alien_")]
    public void EveryUnitActsInItsFirstLifeAndInItsSecond(int player, string people)
    {
        FiringRange.Begin();
        var names = QXUnitConfigDefine.qxUnitConfigs.Values
            .Where(config => config.name.StartsWith(people) && !IsSummoned(config.ai)).Select(config => config.name).ToList();
        // The whole list runs through once before it repeats, so every name has been cleared away
        // before its second turn.
        foreach (var name in names.Concat(names)) Try(name, () => Acts(player, name));
        TellMistakes();
    }

    /// <summary>
    /// An ai without a registered class counts as not summoned, and so does QXUnitAI_Summoned
    /// itself, because IsSubclassOf is false for the class it is asked about.
    /// </summary>
    private static bool IsSummoned(string ai) => ClassRegistry<QXUnitAI>.Find(ai)?.IsSubclassOf(typeof(QXUnitAI_Summoned)) ?? false;

    /// <summary>A weapon must hit, and so must what a unit summons; who has neither must advance if it can.</summary>
    private static bool Acts(int player, string name)
    {
        // Five targets in a row, 580 from the unit: for player 0 it stands at y -280 and they at y
        // 300. ToList matters, because hits below is a lazy query that is read again every frame
        // and would otherwise send five new targets each time.
        var watches = ((float[])[0, -130, 130, -260, 260]).Select(x => HitWatch.On(FiringRange.Dummy(1 - player, -300, x))).ToList();
        var hits = watches.SelectMany(watch => watch.hits);
        var ai = FiringRange.Send(player, name, -280);
        var unit = ai.unit;
        var summons = unit.skillList.GetLike("Summon") is not null;
        var fires = IsArmed(ai);
        if (summons && !FiringRange.RunUntil(() => hits.Any(hit => hit.attacker.Living() is SimpleUnit { hasCreator: true }), 20))
            return false;
        // Only hits by the unit's own weapon count; those of its skills or of what it summoned do
        // not. Hits noted during the wait for summons are still in the lists and count too.
        if (fires) return FiringRange.RunUntil(() => hits.Any(hit => hit.attacker == unit && hit.isOfWeapon), 20);
        if (summons || unit.engine.moveSpeed == 0 || ai is QXUnitAI_MedicToBoss) return true;
        // No frame has run on this path, so the unit goes from 280 to exactly 1400 from the
        // middle, and must come at least 100 closer within 3 s.
        unit.ResetPosition(unit.position * 5, unit.rotateZ);
        return FiringRange.RunUntil(() => MathF.Abs(unit.position.y) < 1300, 3);
    }

    /// <summary>
    /// Who stops too early or too late can't hit it, and would stand there until the end of the battle. Luck has a part in where a fortress
    /// stops, so each ship comes several times.
    /// </summary>
    [Theory]
    [InlineData(0, "Human_")]
    [InlineData(1, "Alien_")]
    public void EveryShipThatPlayersBuildStopsWhereItHitsTheTurret(int player, string people)
    {
        FiringRange.Begin();
        var turret = QXBattle.GetBaseTurret(1 - player, FiringRange.lane)!;
        turret.curHp = turret.hp = 1_000_000;
        // Keeps the turret from shooting the ships before they have stopped and fired.
        turret.forbidWeaponTime = 9999;
        var watch = HitWatch.On(turret);
        var ships = from ship in QXUnitConfigDefine.qxUnitConfigs.Values
                    where ship.name.StartsWith(people) && ship.buildPoint + ship.buildSkillPoint > 0 && !ship.isBoss
                    select ship.name;
        for (var visit = 0; visit < 8; visit++)
            foreach (var name in ships) Try(name, () => Besieges(player, name, watch));
        TellMistakes();
    }

    private static bool Besieges(int player, string name, HitWatch turret)
    {
        // One watch serves all ships, so hits of the ship before must go first. An unarmed ship
        // passes without a wait.
        turret.hits.Clear();
        var ship = FiringRange.Send(player, name, forward: 900);
        return !IsArmed(ship) || FiringRange.RunUntil(() => turret.hits.Count > 0, 30);
    }

    private static bool IsArmed(QXUnitAI ship) => ship._weapon != null && ship._weapon is not WeaponNone;

    [Theory]
    [InlineData(0, typeof(QXUnitAI_SuperMovie), 1150)]
    [InlineData(1, typeof(QXUnitAI_SuperSimple), 1200)]
    public void TheFlagshipsOfTheDrillStopFarFromTheirEnemyAndStillHitIt(int player, Type ai, float distance)
    {
        // The event list of this mission holds one entry per side, split at the semicolon; only
        // the entry of the tested player is kept, so a single flagship arrives.
        MissionBattle.BeginQuiet(mission =>
            mission.eventList = QXMissionDefine.Get(QXGameMode.Movie, 0, 0)!.eventList.Split(';')[player]);
        var target = FiringRange.Dummy(1 - player, 0);
        var watch = HitWatch.On(target);
        MissionBattle.Run(20);
        var ship = Assert.Single(UnitManager.GetUnits(player).OfType<PrefabUnit>());
        Assert.IsType(ai, ship.sceneObject.Get<QXUnitAI>());
        // The gap between the centres may exceed the given distance by at most both radii: with
        // radii of 50 and 100, a stop between 1150 and 1300 would pass for player 0.
        Assert.InRange(Vector2.Distance(ship.position, target.position) - distance, 0, target.boundRadius + ship.boundRadius);
        Assert.Contains(watch.hits, hit => hit.attacker == ship);
    }

    [Fact]
    public void EveryShotStrikesWhatStandsBeforeIt()
    {
        FiringRange.Begin();
        foreach (var name in InfoBullet.types.Concat(InfoBullet.types)) Try(name, () => Strikes(InfoBullet.Get(name)!));
        TellMistakes();
    }

    private static bool Strikes(InfoBullet bullet)
    {
        // Both stand 150 from the middle on their own sides, 300 apart and facing each other.
        var (owner, target) = (FiringRange.Dummy(0, -150), FiringRange.Dummy(1, -150));
        var watch = HitWatch.On(target);
        var attack = new AttackInfo
        {
            attack = 50,
            aoeRadius = 400,
            targetLocked = target,
            positionDest = target.position,
            bulletSpeed = bullet.param.GetFloat("speed"),
            bulletDistance = bullet.param.GetFloat("distance"),
            bulletRotateSpeed = bullet.param.GetFloat("rotateSpeed"),
            missileType = bullet.param.GetEnum("missileType", MissileType.Normal),
            hitEffect = bullet.param.GetStr("hitEffect")!,
            aoeEffect = bullet.param.GetStr("aoeEffect")!,
        };
        attack.CalcF();
        var hasActed = FiringRange.Fire(bullet.name, owner, target, attack);
        // A shot that does no damage brings its own sign of success from Fire; for the others that
        // is null, and a noted hit decides. The comparison binds tighter than ??, so it belongs to
        // the fallback alone.
        return FiringRange.RunUntil(() => hasActed?.Invoke() ?? watch.hits.Count > 0, 5);
    }

    [Fact]
    public void TheSameSeedGivesTheSameBattleHoweverLateItBegins()
    {
        List<(string, int, Vector3)> Fight(int idleFrames)
        {
            // The idle frames run while the mission is being set up, so the two fights differ only
            // in how much time has passed before they begin.
            MissionBattle.BeginQuiet(_ => Finger.Run(idleFrames * MissionBattle.frame, MissionBattle.frame));
            var ships = QXUnitConfigDefine.qxUnitConfigs.Values.Where(config => config.buildPoint + config.buildSkillPoint > 0);
            foreach (var (i, ship) in ships.Index())
            {
                var player = ship.name.StartsWith("Human_") ? 0 : 1;
                // Ships are dealt over three lanes, player 0 with negative and player 1 with
                // positive values. The 9 per index keeps them apart: index 2 gets 418, index 3
                // gets 427.
                LaneBattle.Send(player, ship.name, i % 3, (player * 2 - 1) * (400 + i * 9));
            }
            MissionBattle.Run(12);
            return [.. UnitManager.allUnits.Select(unit => (unit.unitName, unit.curHp, unit.position))];
        }
        // Names, hit points and positions must match exactly and in the same order, so a change in
        // the order of units fails as well.
        Assert.Equal(Fight(idleFrames: 0), Fight(idleFrames: 7));
    }

    /// <summary>What is named nowhere is never seen to work.</summary>
    [Fact]
    public void TheContentNamesEveryClassThatATableCanName()
    {
        // Classes that no table names because code chooses them. A new class of the families below
        // must appear in a table or in this list, or the test fails.
        string[] givenByCode =
        [
            "WeaponNone", "BulletLua", "QXUnitAILua", "QXUnitAI_Summoned", "QXUnitAI_Tower", "QXUnitAI_TowerBase",
            "QXUnitAI_Merchant", "QXUnitAI_MerchantPrefab", "QXUnitAI_Super", "QXUnitAI_SuperP5v5",
        ];
        // The pattern takes the first name after the quote and, through its comma branch, the
        // later names of a list: finder="A,B" yields A and B.
        var named = Directory.GetFiles(Path.Combine(Content.folder, "Data"), "*.xml", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), """(?:(?:class|ai|finder|Controller name)="|,)(\w+)"""))
            .Select(use => use.Groups[1].Value).Concat(givenByCode).ToHashSet();
        Type[] families = [typeof(Weapon), typeof(IBullet), typeof(IBulletFix), typeof(QXUnitAI), typeof(SkillTargetFinder)];
        mistakes.AddRange(
            from type in typeof(Weapon).Assembly.GetTypes()
            where !type.IsAbstract && type != typeof(QXUnitAI)
            where families.Any(type.IsAssignableTo) && !named.Contains(type.Name)
            select $"nothing names {type.Name}");
        TellMistakes();
    }

    private void Try(string name, Func<bool> acts)
    {
        // The field is cleared even after a failure, so that the next name starts without
        // leftovers. Errors are taken last, so those logged while ships die are still charged to
        // this name.
        if (!acts()) mistakes.Add($"{name} does nothing");
        if (!FiringRange.Clear()) mistakes.Add($"shots of {name} stay");
        mistakes.AddRange(TestLog.TakeErrors().Distinct().Select(error => $"{name}: {error}"));
    }

    private void TellMistakes() => Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
}
