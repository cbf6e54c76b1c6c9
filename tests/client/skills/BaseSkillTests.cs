/*
 * Casts one base skill at a time in a running mission and checks what it does to the field:
 * missiles, damage, points, ships and speed. The constructor takes the enemy's points and their
 * recovery away, so that no ships are built to disturb the result. Cast writes a skill record,
 * creates the skill for a base and starts it, MissionBattle.Run lets seconds pass, and the tests
 * then read the battle's state. Send adds ships that stand still, as targets or for comparison.
 */
namespace ClientTests;

/// <summary>What the skills of bases do in a mission in which nobody builds.</summary>
public class BaseSkillTests
{
    private static QX2BattleMain main => MissionBattle.main;

    public BaseSkillTests()
    {
        MissionBattle.Begin(1, auto: false);
        (main.enemy1Building.point, main.enemy1Building.disableRecover) = (0, true);
        MissionBattle.Run(3);
    }

    private static BaseSkill Cast(string clazz, int player, string values, string info = "", float duration = 1, float gain = 0)
    {
        // The cooldown of 60 seconds outlasts these tests, so a skill whose cast has ended is
        // still found in Cooldown.
        var record =
            $"<Skill><Generic class='{clazz}' cooldown='60' duration='{duration}' cancelable='true'/>"
            + $"<Info {info}/><AttrBase {values}/></Skill>";
        // The record stands in for the game's content only while InfoSkill reads it. The game's
        // content must be back before the skill is created, as bullets and units come from there.
        BuiltInResources.Open(Content.Written(("Data/Info/Skill/Test.xml", record)));
        Assert.True(InfoSkill.Init());
        BuiltInResources.Open(Content.Game());
        var grant = new SkillInfo("Test", new VirtualPartProperty(1, 0), 0, 0, -1, "") { attrAddPercentChar = gain };
        var skill = (BaseSkill)SkillFactory.Create(grant, main.baseHulls[player].midBase, main.baseHulls[player].midBasePart, false)!;
        skill.playerId = player;
        skill.castChannel = 2;
        skill.castPosition = new Vector3(800, 0);
        (main.player0Skill, main.enemy1Skill) = (skill, null);
        skill.ApplySkillAttrToUnitAttr();
        var told = 0;
        skill.onCastNotify += _ => told++;
        // The second Cast is refused while the first one runs, so the listener is told once. The
        // tuple reads told last, after both calls.
        Assert.Equal((true, false, 1), (skill.Cast(), skill.Cast(), told));

        // The next aim mustn't move the running cast.
        skill.castChannel = 0;
        return skill;
    }

    private static List<Missile> Missiles() => BulletManager.manager!.sceneObject.GetAllInChildren<Missile>();
    private static Unit Send(int player, int lane, float y, string? name = null) =>
        LaneBattle.Send(player, name ?? (player == 0 ? "Human_Cruiser" : "Alien_Cruiser"), lane, y, QXUnitAI.Stop).unit;

    /// <summary>
    /// The bomb comes at the x of the cast position and needs no attackCount. The array starts at
    /// 500 and moves on by 120 for each missile. After 1100 it turns back, so the seventh and
    /// eighth come at 980 and 860.
    /// </summary>
    [Theory]
    [InlineData("SkillBaseBigBomb", 0, 0, "800")]
    [InlineData("SkillBaseAOEMissleArray", 0, 0, "")]
    [InlineData("SkillBaseAOEMissleArray", 0, 1, "500")]
    [InlineData("SkillBaseAOEMissleArray", 1, 8, "500 620 740 860 980 1100 980 860")]
    public void MissilesComeFromBehindTheBaseAndFlyUpTheLane(string clazz, int player, int count, string places)
    {
        Cast(clazz, player, $"attack='1' attackCount='{count}'", "bullet='BigAOEMissile'", duration: 0.2f);
        MissionBattle.Run(0.3f);
        // The sides face each other: player 0 shoots towards larger y, player 1 towards smaller.
        // Multiplying by this lets one check, beyond 2000 behind the middle, serve both.
        var forward = player == 0 ? 1 : -1;
        Assert.Equal(places, string.Join(' ', Missiles().Select(missile => MathF.Round(missile.sceneObject.position.x))));
        Assert.All(Missiles(),
            missile => Assert.Equal((forward, true), (missile.direction.y, missile.sceneObject.position.y * forward < -2000)));
    }

    /// <summary>
    /// Each circle sends attackCount missiles 30 degrees apart around straight ahead, and two
    /// circles give each heading twice. Straight ahead is 0 for player 0 and 180 for player 1.
    /// </summary>
    [Theory]
    [InlineData(0, 3, "-30 -30 0 0 30 30")]
    [InlineData(1, 1, "180 180")]
    public void WavesOfMissilesFanOut(int player, int count, string headings)
    {
        Cast("SkillBaseAOEMissleCircle", player, $"attack='1' attackCount='{count}' circleCount='2'", "bullet='BigAOEMissile'",
            duration: 0.2f);
        MissionBattle.Run(0.4f);
        // Half a turn may come out as -180 or 180, so both are told as 180.
        var found = Missiles().Select(missile => (int)MathF.Round(Angle.Between(0, Angle.Of(missile.direction))))
            .Select(angle => angle == -180 ? 180 : angle);
        Assert.Equal(headings, string.Join(' ', found.Order()));
    }

    [Fact]
    public void AGroupOfMissilesAimsAroundItsPoint()
    {
        Cast("SkillBaseAOEMissleGroup", 0, "attack='1' attackCount='5'", "bullet='BigAOEMissile' castRadius='200'", duration: 0.2f);
        MissionBattle.Run(0.3f);
        // Distinct shows that each missile has an aim of its own; castRadius bounds their distance
        // from the cast position.
        var aims = Missiles().Select(missile => missile.attackInfo.positionDest).Distinct().ToList();
        Assert.Equal(5, aims.Count);
        Assert.All(aims, aim => Assert.InRange((aim - new Vector2(800, 0)).length, 0, 200));
    }

    [Fact]
    public void RaysBurnOnlyTheirLane()
    {
        var (on, beside) = (Send(1, 2, -1850), Send(1, 0, -1850));
        // With this much hull both ships outlast the rays, so their losses can be compared.
        on.hp = 100_000;
        on.curHp = 100_000;
        beside.hp = 100_000;
        beside.curHp = 100_000;
        // The turrets of the player's own bases would hit both ships, so they are silent for
        // longer than the test runs.
        foreach (var lane in new[] { 0, 2 }) ((SimpleUnitBase)main.baseHulls[0].GetBase(lane)).turret!.forbidWeaponTime = 100;
        Cast("SkillBaseLaser", 0, "attack='5000' attackCount='12'", duration: 6);
        MissionBattle.Run(7);
        Assert.True(on.hp - on.curHp > 2000 && beside.hp - beside.curHp < 2000);
    }

    [Fact]
    public void SuppliesBringPointsAtOnceAndForAWhile()
    {
        var side = main.player0Building;
        side.point = 0;
        Cast("SkillBasePointAdd", 0, "pointAdd='5' recoverAdd='0.5'");
        // No time has passed since the cast, so the five points are there exactly. The faster
        // recovery lasts for the cast's duration of one second and is gone after 1.2.
        Assert.Equal((5, 0.5f), (side.point, side.buffRecoverSpeedAdd));
        MissionBattle.Run(1.2f);
        Assert.Equal(0, side.buffRecoverSpeedAdd);
    }

    [Fact]
    public void ReinforcementsComeOnEveryLane()
    {
        Cast("SkillBaseBuildUnit", 0, "strength='150'", "unitName='Human_Fighter' count='2' isAll='true'");
        Assert.Equal([2, 2, 2], QXBattle.chlUnits![0].Take(3).Select(lane => lane.Count));
        // A fighter sent without the skill gives the usual hull. It joins lane 0 only after the
        // lanes were counted, and the comparison looks at lane 1. Strength 150 means percent,
        // hence 3 / 2.
        var usual = Send(0, 0, 0, "Human_Fighter").hp;
        Assert.All(QXBattle.chlUnits[0][1], fighter => Assert.Equal(usual * 3 / 2, fighter.unit.hp));
    }

    [Fact]
    public void AGunPlatformKeepsItsCastGoingUntilItWearsOut()
    {
        var skill = Cast("SkillBaseShootGuard", 0, "attack='1' aoeRadius='100' lifeDuration='5'", "bullet='BigPositionAOEMissile'");
        MissionBattle.Run(5);
        var platform = UnitManager.GetUnits(0).Single(unit => unit.unitName == "Human_ShootGuard");
        // The cast was given a duration of one second, yet it still runs after five because the
        // platform lives.
        Assert.Equal((true, SkillState.Casting), (platform.isAlive, skill.GetSkillState()));
        MissionBattle.Run(5);
        Assert.Equal((true, SkillState.Cooldown), (platform.isDie, skill.GetSkillState()));
    }

    [Fact]
    public void ADefenceFieldSpeedsUpItsLaneUntilItsShieldBreaks()
    {
        static int Gain(Unit unit) => unit.engine.moveSpeedBuffAdd;
        // One ship is on the lane before the cast, one comes during it, and one stands on another
        // lane, where nothing may change.
        var (before, beside) = (Send(0, 2, -1500), Send(0, 0, -1500));
        var skill = Cast("SkillBaseDefenceField", 0, "speed='50' lifeTimeAfterArrive='8'", duration: 30, gain: 50);
        var during = Send(0, 2, -1700);
        // Half of the ship's speed, rounded up: 41 gives 21.
        var gain = (before.engine.moveSpeed + 1) / 2;
        Assert.Equal((gain, gain, 0, true), (Gain(before), Gain(during), Gain(beside), main.channelIndictor[2].show));
        MissionBattle.Run(2);
        var field = UnitManager.GetUnits(0).Single(unit => unit.unitName == "Human_DefenceField");
        // The same unit made without the skill shows what the gain of 50 adds to the shield, about
        // half. The cast to float keeps the division from dropping the fraction.
        var plain = UnitManager.CreateSimpleUnit(QXBattle.players![1], field.unitName, 1, 0, false);
        Assert.Equal((2, SkillState.Casting), (field.channel, skill.GetSkillState()));
        Assert.InRange(field.shield!.hp / (float)plain.shield!.hp, 1.45f, 1.7f);

        // Breaking the shield by hand ends the cast long before its 30 seconds are over.
        field.shield.Broken(default, false, false);
        MissionBattle.Run(0.3f);
        Assert.Equal((SkillState.Cooldown, false), (skill.GetSkillState(), main.channelIndictor[2].show));
        // The ship that was already faster stays so for a while, but one sent after the break
        // gains nothing.
        Assert.Equal((gain, 0), (Gain(before), Gain(Send(0, 2, -1900))));
        MissionBattle.Run(10);
        Assert.Equal(0, Gain(before));
    }
}
