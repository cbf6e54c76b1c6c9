/*
 * Plays short scenes in a Skirmish, a new one for each test, and checks rules of timing, sharing
 * and reuse that skills have to keep. A test gives a skill through Skirmish.Give or a buff through
 * Buff.CreateAndAdd, moves the clock with Run, strikes with Hit and reads the damage with LossOf.
 * Ships and buffs are objects that can serve again, so some tests look at a second life or a
 * second owner. Strip comes first where a hit has to reach the hull, because LossOf sees nothing
 * else.
 */
namespace ClientTests.Skills;

/// <summary>The rules of skills and buffs that are easy to get wrong, above all with objects that are used again.</summary>
public class SkillRuleTests
{
    private readonly Skirmish fight = new();

    private SimpleUnit hero => fight.hero;
    private SimpleUnit foe => fight.foe;

    private static void Run(float seconds) => MissionBattle.Run(seconds);
    private static void Dispel(Unit ship, float seconds = 0) => ship.buffList.Dispel(BuffGainType.Buf, BuffGetMode.SkillPassive, seconds);

    private static int LossOf(SimpleUnit ship, Action action)
    {
        var before = ship.curHp;
        action();
        return before - ship.curHp;
    }

    [Fact]
    public void ADispelledBuffComesBackThoughItsObjectServesAnotherShip()
    {
        Skirmish.Give(hero, "Vampire");
        var first = hero.buffList.Get("Vampire");
        Dispel(hero, seconds: 1);
        Skirmish.Give(fight.friend, "Vampire");
        // The dispelled buff's object now belongs to the friend, so the hero's return at 1 second
        // must not lean on it: absent after 0.9 seconds, back after 1.6. Forbidding the hero's
        // skills later must take the buff from the hero alone.
        Assert.Same(first, fight.friend.buffList.Get("Vampire"));
        Run(0.9f);
        Assert.False(hero.buffList.Has("Vampire"));
        Run(0.7f);
        Assert.True(hero.buffList.Has("Vampire"));

        hero.ForbidSkill(foe, foe.position, 1, false, null);
        Assert.Equal((false, true), (hero.buffList.Has("Vampire"), fight.friend.buffList.Has("Vampire")));
        Run(1.1f);
        Assert.True(hero.buffList.Has("Vampire"));
    }

    [Fact]
    public void KnockBacksOfTwoShipsPushAndThenLetTheEngineGo()
    {
        var (speed, y) = (foe.engine.moveSpeedBuffed, foe.position.y);
        Buff.CreateAndAdd(foe, Skirmish.Give(hero, "Repel"), "DebRepel", BuffGetMode.Normal);
        Run(0.2f);
        // The first push starts at 0 and the second at 0.2 seconds. At 0.5 the engine is still
        // held, and at 0.8 both have let go, so the speed must be exactly what it was.
        Buff.CreateAndAdd(foe, Skirmish.Give(fight.foeBehind, "Repel"), "DebRepel", BuffGetMode.Normal);
        Run(0.3f);
        Assert.Equal(0, foe.engine.moveSpeedBuffed);
        Run(0.3f);
        Assert.Equal(speed, foe.engine.moveSpeedBuffed);
        Assert.InRange(foe.position.y - y, 150, 300);
    }

    [Fact]
    public void NoKnockBackMovesATurretFromItsBase()
    {
        var place = fight.turret.position;
        var push = Buff.CreateAndAdd(fight.turret, Skirmish.Give(hero, "Repel"), "DebRepel", BuffGetMode.Normal);
        Run(0.3f);
        Assert.Equal((true, place), (push!.isValid, fight.turret.position));
    }

    [Fact]
    public void AKnockBackWaitsWhileTimeStandsStill()
    {
        Buff.CreateAndAdd(foe, Skirmish.Give(hero, "Repel"), "DebRepel", BuffGetMode.Normal);
        Run(0.3f);
        // Time stops in the middle of the push, so what remains of it must still move the foe by 1
        // to 200 after Resume.
        var (place, standstill) = (foe.sceneObject.position, KestTimeScaleManager.Pause());
        for (var i = 0; i < 700; i++) Engine.Frame(MissionBattle.frame);
        Assert.Equal(place, foe.sceneObject.position);
        KestTimeScaleManager.Resume(standstill);
        Run(0.5f);
        Assert.InRange(foe.position.y - place.y, 1, 200);
    }

    [Fact]
    public void LastingChangesDoNotOutliveTheShip()
    {
        var (speed, plate) = (hero.engine.moveSpeed, hero.armors[0]!);
        Skirmish.Give(hero, "Overdrive");
        Skirmish.Give(hero, "VampireArmor");
        var raised = hero.engine.moveSpeed;
        hero.buffList.CancelWithType("SuperModuleSpeedCtrl");
        Run(1);
        Assert.True(raised > speed && hero.engine.moveSpeed == raised);

        hero.skillList.Clear();
        hero.Reinit();
        Assert.Equal((speed, false, plate.armorHpAttr.total), (hero.engine.moveSpeed, hero.engine.disableSpeedBuff, plate.armorHp));
    }

    [Fact]
    public void ACounterAttackIsNotCountered()
    {
        foreach (var ship in new[] { hero, foe })
        {
            Skirmish.Strip(ship);
            // At 200 percent a hit of 100 is answered with up to 200, the upper bound below. Were
            // answers answered in turn, the losses would double each time and leave that range.
            Skirmish.Give(ship, "AuraBulwark").attr.attr["counterattackPercent"] = 200;
        }
        Run(0.1f);
        Assert.InRange(LossOf(hero, () => fight.Hit(hero, foe)), 50, 200);
    }

    [Fact]
    public void ADodgeLastsAMomentWhichExplosivesShorten()
    {
        Skirmish.Strip(hero);
        var numbers = Skirmish.Give(hero, "Dodge").attr;
        Assert.Equal(0, LossOf(hero, () => fight.Hit(foe, hero)));
        Assert.Equal(0, LossOf(hero, () => fight.Hit(foe, hero, type: DamageType.Explosive)));
        // The dodge would still have 0.25 seconds to run here, but the explosive hit has cut it
        // shorter, so the next hit costs the full 100. After the cooldown a dodge works again.
        Run(numbers.Get("allDodgeTime", 0) - 0.25f);
        Assert.Equal(100, LossOf(hero, () => fight.Hit(foe, hero)));
        Run(numbers.Get("cdTime", 0) + 0.1f);
        Assert.Equal(0, LossOf(hero, () => fight.Hit(foe, hero)));
    }

    [Fact]
    public void ASecondHitLandsWhereTheFirstDidWithThePartOfTheVeryFirst()
    {
        var share = (int)Skirmish.Give(hero, "Echo").attr.Get("attackPercent", 0);
        foreach (var ship in new[] { foe, fight.foeBehind })
        {
            Skirmish.Strip(ship);
            ship.defence = 0;
        }
        fight.Hit(hero, foe, attack: 100);
        fight.Hit(hero, fight.foeBehind, attack: 300);
        var before = fight.foeBehind.curHp;
        // share is a percentage, and of the first hit's 100 it is as many points. Both ships must
        // lose about that much: with a share of 20 the range is 10 to 40, while 20 percent of the
        // second hit's 300 would be 60.
        Assert.InRange(LossOf(foe, () => Run(0.5f)), share / 2, share * 2);
        Assert.InRange(before - fight.foeBehind.curHp, share / 2, share * 2);
    }

    [Fact]
    public void AShipThatBlowsItselfUpDoesSoOnceInEachLife()
    {
        Skirmish.Strip(foe);
        Skirmish.Give(hero, "Kamikaze").castDistance = 400;
        var blast = LossOf(foe, () => Run(1));
        Assert.True(hero.isFree && blast > 0);
        Run(3.5f);

        // The same ship object is sent out again, 280 short of the foe as at first, so a mark left
        // from the first blast would show as a missing second one.
        Assert.Same(hero, LaneBattle.Send(0, hero.unitName, Skirmish.lane, foe.position.y - 280, QXUnitAI.Stop).unit);
        hero.curHp = 0;
        Assert.InRange(LossOf(foe, () => Run(1)), blast * 0.7f, blast * 1.3f);
    }

    [Fact]
    public void AWarmUpBelongsToOneLife()
    {
        var summoner = (SkillSummonUnitMulti)Skirmish.Give(hero, "SummonWave");
        Run(summoner.delay - 1);
        // Init starts the warm-up anew. The next 2 seconds end 1 second past the first delay, so a
        // clock kept from before would let the wave come too early.
        summoner.Init();
        Run(2);
        Assert.False(summoner.SummonWave());
        Run(summoner.delay);
        Assert.True(summoner.SummonWave());
        Assert.Single(summoner._units);
    }

    [Theory]
    [InlineData(0, 6)]
    [InlineData(1, 4)]
    [InlineData(2, 2)]
    public void LancesShareTheEnemiesAsTheirTableSays(int avoidance, int burning)
    {
        InfoSkill.Get("BossLance")!.info["avoidAttackSameUnitLevel"] = $"{avoidance}";
        InfoSkill.Get("BossLance")!.attrBase["attackCount"] = "3";
        // With the LancePoint1 that Skirmish adds, the hero has two points; at an attackCount of 3
        // that makes the six lances that burn at level 0.
        _ = new SceneObject("LancePoint2", hero.sceneObject);
        Skirmish.Give(hero, "BossLance");
        Run(1);
        Assert.Equal(burning, hero.sceneObject.GetAllInChildren<AppointLance>().Count(lance => lance.inAttack));
    }

    [Fact]
    public void AJammingPulseStrikesWithItsChargeAndSparesTheInsulated()
    {
        Skirmish.Strip(foe);
        Skirmish.Give(fight.foeBehind, "Insulation");
        Skirmish.Give(hero, "PulseCharge");
        Skirmish.Give(hero, "JammingPulse");
        Assert.True(LossOf(foe, () => Run(0.5f)) > 0);
        Assert.Equal((true, false, false), (foe.isForbidMove, fight.foeBehind.isForbidMove, fight.turret.isForbidMove));
    }

    [Fact]
    public void OnlyShipsOfThePlayerSalvageMoney()
    {
        InfoSkill.Get("Salvage")!.attrBase["prob"] = "100";
        Skirmish.Give(hero, "Salvage");
        Skirmish.Give(foe, "Salvage");
        fight.Hit(foe, hero);
        fight.Hit(hero, foe);
        var money = KestLocalization.Get("Account", "Money");
        var labels = SceneObject.FindActive(nameof(BattleTextPopManager))!.GetAllInChildren<TextMesh>();
        Assert.Single(labels, label => label.text.Contains(money));
    }

    [Fact]
    public void AnIonBallWeakensThoseThatItTouches()
    {
        Skirmish.Give(hero, "AttackDown");
        var shot = new AttackInfo { attack = 5, aoeRadius = 200, targetLocked = foe };
        BulletManager.CreateBullet("Ion", Vector3.up, hero.position, hero, shot);
        Run(1.5f);
        Assert.True(foe.weapon!.attackInfoBuffed!.attack < foe.weapon.attackInfo!.attack);
    }

    [Fact]
    public void AnOverloadWearsAHullDownToAFifthAndATutorialKeepsOneWhole()
    {
        hero.curHp = hero.hp = 1000;
        hero.weapon!.attackInfo!.attack = 101;
        Buff.CreateAndAdd(hero, null, "PowerSupplyOverload", BuffGetMode.Special);
        Buff.CreateAndAdd(foe, null, "TutorialHpLock", BuffGetMode.Special);
        // By now the hull has lost 400 of 1000, and the attack of 101 is a quarter, cut down to
        // 25. Eight more seconds at that pace would pass 200, so a hull of 200 shows the floor.
        // Skirmish cuts the foe's hull to a quarter, so a full one shows that the lock fills it.
        Run(4.45f);
        Assert.Equal((600, 25), (hero.curHp, hero.weapon.attackInfoBuffed!.attack));
        Run(8);
        Assert.Equal((200, foe.hp), (hero.curHp, foe.curHp));
    }

    [Fact]
    public void AScriptedBuffChangesDamageAndAnswersOnlyUnderThePrefixedNames()
    {
        // Loaded first, because the functions below are written into the table BuffLastStand,
        // which has to exist by then.
        KestLua.KestLuaClient.DoFile("Buff/BuffLastStand");
        MissionBattle.RunScript("""
            function BuffLastStand:OnNew(buff) buff.attackByEffect, buff.forbidMoveEffect, buff.forbidSkillEffect = true, true, true end
            function BuffLastStand:OnDamageBy(buff, attacker, target, from, info, crit, damage, toApply) return toApply / 4 end
            function BuffLastStand:funcOnForbidMoveCheck(buff, caster, from, time) return time < 2 end
            function BuffLastStand:OnForbidSkillCheck() return true end
            """);
        Skirmish.Strip(hero);
        Skirmish.Give(hero, "LastStand");
        hero.ForbidMove(foe, foe.position, 1, false, null);
        hero.ForbidSkill(foe, foe.position, 1, false, null);
        // A quarter of 100 is 25. funcOnForbidMoveCheck returns true for a time of 1, which
        // refuses the ban on moving; OnForbidSkillCheck lacks the func prefix and is not heard, so
        // the ban on skills holds.
        Assert.Equal((25, false, true), (LossOf(hero, () => fight.Hit(foe, hero)), hero.isForbidMove, hero.isForbidSkill));
    }
}
