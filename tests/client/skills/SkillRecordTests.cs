/*
 * Fights the same small battle without a skill and with one, and compares what both runs add up
 * to. Fight sets up a Skirmish, starts the skill through StartHazard or Start, and adds up what
 * Measure reads after each step. ASkillHasItsEffect then demands a higher sum for the effects
 * under which the records table lists the skill, so Measure signs its values to make higher mean
 * stronger. Two further tests hold the skill files against that table and against their pictures,
 * and one follows a buff through its cast.
 */
namespace ClientTests.Skills;

/// <summary>Every skill of the game's tables acts in a small battle, and takes back what it gave.</summary>
[Trait("Category", "GameContent")]
public class SkillRecordTests
{
    public enum Effect
    {
        /// <summary>
        /// A new member needs an arm of its own in Measure, whose default arm reads the hero's
        /// critical chance and serves Sharpens.
        /// </summary>
        Hurts, Protects, Strengthens, Weakens, Hardens, Softens, Speeds, Slows, Hinders, Endangers, Reinforces, Pays, Sharpens,
    }

    /// <summary>
    /// A name may stand under several effects and must then show them all: AuraLight has to raise
    /// both attack and defence.
    /// </summary>
    private static readonly Dictionary<Effect, string> records = new()
    {
        [Effect.Hurts] = """
            BaseBigBomb BaseLaser BaseAOEMissleArray BaseMissileGroup AuraMartyr AuraBulwark DeathBlast Demolition
            Thorns Sapper Stone AutoLance MissileLauncher MissileFan TorpedoRing MissileCrown NovaField HeatFan StormRay Dehead Execute
            Aftershock Echo Corrosion TechMissileShooter BossMissile BossGuideMissile BossRing BossTimedRings BossSector BossSecondary
            BossLance BossRayLance BossRayLaser BossFlash BossStrafe BossAutoShooter BaseAOEMissleCircle EventOmega EventRay EventPulse
            EventSuperStar EventWind0 EventWind1 EventX
            """,
        [Effect.Protects] = """
            MedicShield Medic MedicLink MedicLinkToBoss Link PartMedicLinkModule PartRestoreHpModule AlienArmor Dodge PhaseShell
            TechPerseverance LastStand AuraBulwark Vampire VampireArmor VampireShield BossRestoreHp
            """,
        [Effect.Strengthens] = "Frenzy AuraAttack AuraCommand AuraLight StormRay TechAttackUpWithTime",
        [Effect.Weakens] = "Grudge EventMagnetic",
        [Effect.Hardens] = "Harden Fortify AuraDefence AuraLight",
        [Effect.Softens] = "Breach Peel Feedback EventEle EventNeutron",
        [Effect.Speeds] = """
            Ranger RangerModule Overdrive AuraSpeed AuraCommand BaseDefenceField Catapult Slingshot Jump
            EventDistortion EventDistortionHuge EventPirate EventStar
            """,
        [Effect.Slows] = "EngineTearer Tar Repel NovaField EventDust EventPirate",
        [Effect.Hinders] = "JammingPulse",
        [Effect.Endangers] = "EventGamma EventWind2 EventProton EventLeave",
        [Effect.Reinforces] = """
            SummonFighter SummonDrone SummonFactory SummonWave SummonEscort SummonOrbiter SummonRaider SummonWing Foundry
            BaseDefence BaseDefenceField BaseShootGuard
            """,
        [Effect.Pays] = "BasePointAdd",
        [Effect.Sharpens] = "Rogue",
    };

    /// <summary>These only tell players something, or have an effect that this fight cannot show.</summary>
    private const string quiet =
        "Shield DefencePenetration Tech3Penetrate PartGuardModule Insulation PulseCharge AttackDown Salvage Kamikaze SummonDart";

    /// <summary>
    /// Static, because xUnit makes a new instance for each case: the first case fights the battle
    /// without a skill and later ones reuse its sums.
    /// </summary>
    private static Dictionary<Effect, double>? withoutSkill;

    public static TheoryData<string> acting => [.. records.Values.SelectMany(Words).Distinct()];

    private static IEnumerable<string> files =>
        Directory.GetFiles(Path.Combine(Content.folder, "Data/Info/Skill")).Select(path => Path.GetFileNameWithoutExtension(path));

    private static string[] Words(string text) => text.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries);

    [Fact]
    public void NoRecordIsLeftOut()
    {
        Mistakes.AssertNone(files.Except(records.Values.Append(quiet).SelectMany(Words))
            .Select(name => $"{name} stands neither among the records above, beside what it does, nor among the quiet ones"));
    }

    [Fact]
    public void EachSkillWithANameHasAPicture()
    {
        TestGame.Start();
        var unknown = KestResourceManager.instance!.LoadAsset<Sprite>("GUI/CommonIcon", "Unknown");
        Mistakes.AssertNone(files.Select(Skirmish.Grant)
            .Where(skill => skill.IsNameTextVaild() && skill.GetIcon() == unknown)
            .Select(skill => $"{skill.name} has neither an icon in its file nor a picture of its own"));
    }

    [Theory]
    [MemberData(nameof(acting))]
    public void ASkillHasItsEffect(string record)
    {
        withoutSkill ??= Fight(null);
        var withSkill = Fight(record);
        foreach (var effect in records.Keys.Where(effect => Words(records[effect]).Contains(record)))
            Assert.True(withSkill[effect] > withoutSkill[effect], $"{effect}: {withSkill[effect]} against {withoutSkill[effect]}");
        Assert.Empty(TestLog.warnings);
    }

    [Theory]
    [InlineData("Frenzy")]
    [InlineData("Harden")]
    public void ABuffOutlastsItsCastAndIsNotToldTwice(string record)
    {
        var fight = new Skirmish();
        var skill = Skirmish.Give(fight.hero, record);
        var time = 0f;
        // The buff is first looked for after one frame has run, and from then on in each frame
        // until the cooldown begins. The demand for more than 5 seconds below keeps a cast that
        // ends at once from passing.
        for (; skill.GetSkillState() != SkillState.Cooldown; time += MissionBattle.frame)
        {
            if (time > 0) Assert.Contains(fight.hero.buffList.buffs, buff => buff.srcSkill == skill);
            Engine.Frame(MissionBattle.frame);
        }
        Assert.True(time > 5);
    }

    /// <summary>Ten seconds of hits, then the friend and the hero die; returns each measure summed over all that time.</summary>
    private static Dictionary<Effect, double> Fight(string? record)
    {
        // StartHazard runs twice for a hazard: an EventSkill is cast on the empty field, before
        // the ships arrive, and other hazards once the ships stand. Its second result is true for
        // both kinds, so skill stays null and the check for leftovers is passed over.
        var fight = new Skirmish(beforeShips: () => StartHazard(record, lasting: true));
        var skill = record is null || StartHazard(record, lasting: false) ? null : Start(record, fight);
        var sums = Enum.GetValues<Effect>().ToDictionary(effect => effect, _ => 0.0);
        // Sixty steps of 0.25 seconds make 15 seconds, with hits in every second step. The
        // friend's hull goes to zero at step 40, after 10 seconds, and the hero's at step 48,
        // after 12.
        for (var step = 0; step < 60; step++)
        {
            if (step % 2 == 0) fight.TradeHits();
            if (step == 40) fight.friend.curHp = 0;
            if (step == 48) fight.hero.curHp = 0;
            Run(skill, fight, 0.25f);
            // Summing at each step lets an effect count that has passed before the end.
            foreach (var effect in Enum.GetValues<Effect>()) sums[effect] += Measure(effect, fight);
        }
        // Set once more in case the hull has risen since step 48, because the check that follows
        // is about what a dead hero leaves behind.
        fight.hero.curHp = 0;
        if (skill is not null) AssertNothingIsLeft(skill, fight);
        return sums;
    }

    private static bool StartHazard(string? record, bool lasting)
    {
        if (record?.StartsWith("Event") != true) return false;
        var hazard = SkillFactory.Create(Skirmish.Grant(record), QXBattle.envUnit, QXBattle.envPart, false)!;
        if (hazard is EventSkill == lasting) Assert.True(hazard.Cast());
        return true;
    }

    private static Skill Start(string record, Skirmish fight)
    {
        // A summoner calls ships of its own people, and some are only known to one.
        var summoned = InfoSkill.Get(record)!.info.GetStr("unitSummonSubType");
        if (SimpleUnitDefine.GetItem("Alien_" + summoned) is not null) fight.hero.unitName = fight.foe.unitName;
        // A ship's skill goes through its skill list and casts itself. A base skill is made for
        // the player's base instead, and gets its lane and target position before it is cast by
        // hand.
        if (!record.StartsWith("Base")) return Skirmish.Give(fight.hero, record);
        var home = (SimpleUnit)QXBattle.GetBase(0, 1)!;
        var skill = (BaseSkill)SkillFactory.Create(Skirmish.Grant(record), home, home.part, false)!;
        (skill.castChannel, skill.castPosition) = (Skirmish.lane, fight.foe.position);
        skill.ApplySkillAttrToUnitAttr();
        Assert.True(skill.Cast());
        return skill;
    }

    /// <summary>Does for the skill what a battle or a special AI would.</summary>
    private static void Run(Skill? skill, Skirmish fight, float seconds)
    {
        if (skill is SkillMedicLinkToBoss escort) escort.boss = fight.friend;
        // Fight calls this once a step, so a summoner whose isFree is false is told to summon
        // every quarter second while the hero lives.
        if (skill is SkillSummonUnit { isFree: false } summoner && fight.hero.isAlive) summoner.Summon();
        for (var time = 0f; time < seconds; time += MissionBattle.frame)
        {
            (skill as BaseSkill)?.OnUpdate();
            Engine.Frame(MissionBattle.frame);
        }
    }

    /// <summary>
    /// Values of the foes are negated, so that their loss is a gain: a foe that falls from 500 to
    /// 400 moves the result from -500 to -400. Hinders counts a ship if move, skill and medic are
    /// forbidden at the same moment.
    /// </summary>
    private static double Measure(Effect effect, Skirmish fight)
    {
        SimpleUnit[] own = [fight.hero, fight.friend], foes = [fight.foe, fight.foeBehind];
        return effect switch
        {
            Effect.Hurts => -foes.Sum(Health) - Health(fight.turret),
            Effect.Protects => own.Sum(Health),
            Effect.Strengthens => own.Sum(Attack),
            Effect.Weakens => -foes.Sum(Attack),
            Effect.Hardens => own.Sum(Defence),
            Effect.Softens => -foes.Sum(Defence),
            Effect.Speeds => own.Sum(Speed),
            Effect.Slows => -foes.Sum(Speed),
            Effect.Hinders => foes.Count(ship => ship.isForbidMove && ship.isForbidSkill && ship.isForbidMedic),
            Effect.Endangers => -own.Sum(ship => Health(ship) + Defence(ship) + Speed(ship)),
            Effect.Reinforces => fight.arrivals,
            Effect.Pays => MissionBattle.main.player0Building.point,
            _ => fight.hero.weapon!.attackInfoBuffed!.fCritProb,
        };
    }

    private static int Health(Unit ship) => ship.curHp + (ship.shield.Living()?.curHp ?? 0) + ship.armors.Sum(plate => plate!.curArmorHp);
    private static int Attack(SimpleUnit ship) => ship.weapon.Living()?.attackInfoBuffed!.attack ?? 0;
    /// <summary>
    /// Reads the first plate, so a ship needs one. Skirmish fits one to each of its four ships; the
    /// turret goes through Health alone, whose Sum also takes an empty array.
    /// </summary>
    private static int Defence(Unit ship) => ship.defenceBuffed + (ship.shield.Living()?.defenceBuffed ?? 0) + ship.armors[0]!.armorBuffed;
    private static int Speed(Unit ship) => ship.engine.moveSpeedBuffed;

    private static void AssertNothingIsLeft(Skill skill, Skirmish fight)
    {
        Run(skill, fight, 6);
        foreach (var ship in new[] { fight.hero, fight.friend, fight.foe, fight.foeBehind })
        {
            Assert.DoesNotContain(ship.buffList.buffs, buff => buff.srcSkill == skill);
            // A buff that ends must take its additions back, so a total other than zero means that
            // one has gone without doing so.
            int[] adds =
            [
                ship.defenceBuffAdd, ship.shield.Living()?.defenceBuffAdd ?? 0, ship.armors[0]!.armorBuffAdd, (int)ship.dodgeBuffAdd,
                ship.engine.moveSpeedBuffAdd, ship.engine.moveSpeedBuffAddEvent, ship.engine.knockBacks,
            ];
            Assert.All(adds, add => Assert.Equal(0, add));
        }
    }
}
