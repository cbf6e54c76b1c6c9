/*
 * Checks the damage calculation from single layers up to whole hits. The helpers build an attack,
 * a plate, a shield and a call for the hull alone; the layer tests call AttackCalc directly, while
 * the others go through AttackOn, which leads a hit from shield to armour to hull and lets buffs
 * alter it. All tests share one unit of 1000 points and one pick that aims at it. Unless a test
 * says otherwise, attacks have 100 points, which act with a strength of 150 against defence and
 * armour.
 */
using static Game.DamageType;

namespace ClientTests;

public class DamageTests
{
    /// <summary>
    /// The place of kinetic damage in the lists of resistance, immunity and absorption, not the
    /// DamageType value.
    /// </summary>
    private const int kinetic = 0;

    private readonly TestUnit unit;
    private readonly TargetPick pick = new();

    public DamageTests()
    {
        Engine.Restart();
        BattleRules.Load();
        unit = TestUnit.Make(0);
        unit.hp = unit.curHp = 1000;
        // ownUnit stays set when a test aims at a shield and clears unit; it still names the ship
        // whose hull lies behind.
        pick.unit = pick.ownUnit = unit;
    }

    /// <summary>
    /// CalcF derives values such as fCritProb and fDefencePenetration from the ratings, so a test
    /// that changes a rating afterwards must call it again.
    /// </summary>
    private static AttackInfo Attack(int attack, DamageType type = Kinetic, AttackModeDesc mode = AttackModeDesc.Normal)
    {
        var info = new AttackInfo { attack = attack, damageType = type, attackModeDesc = mode };
        info.CalcF();
        return info;
    }

    /// <summary>
    /// The plate knows its unit, but the unit doesn't know the plate until a test puts it into
    /// armors. Tests that call DamageOnArmor pass it directly.
    /// </summary>
    private Armor Plate(int armor)
    {
        var plate = new SceneObject("Plate").Add<Armor>();
        plate.armor = armor;
        plate.armorHp = 1000;
        plate.curArmorHp = 1000;
        plate.m_myUnit = unit;
        return plate;
    }

    private Shield AddShield(int hp)
    {
        var shield = new SceneObject("Shield").Add<Shield>();
        unit.shield = shield;
        shield.unit = unit;
        shield.hp = hp;
        shield.curHp = hp;
        return shield;
    }

    /// <summary>
    /// Hands info.attack over as the damage, so no critical hit is drawn and the result is exact.
    /// With overflow the damage counts as what an outer layer has let through.
    /// </summary>
    private int OnHull(AttackInfo info, bool overflow = false) =>
        AttackCalc.DamageOnUnit(unit, null, pick, default, info, false, info.attack, overflow, null);

    /// <summary>
    /// Defence leaves strength / (strength + defence): 150 / 200 gives 75. Resistance then divides
    /// by 1 + resistance / 100, so 50 becomes 25 at 100. The anti bonus and the reduction are
    /// percentages. However great the defence, 1 point remains, yet a reduction above 100 turns the
    /// loss into a gain.
    /// </summary>
    [Theory]
    [InlineData(50, 0, 0, 0, 75)] // strength 150 against defence 50
    [InlineData(150, 0, 0, 0, 50)]
    [InlineData(150, 100, 0, 0, 25)]
    [InlineData(0, 0, 100, 0, 200)]
    [InlineData(0, 0, -25, 0, 75)]
    [InlineData(0, 0, 0, 30, 70)]
    [InlineData(0, 0, 0, 120, -20)] // more than everything is a gain
    [InlineData(1_000_000, 0, 0, 0, 1)]
    public void AHullTakesWhatDefenceAndResistanceLeave(int defence, int resistance, float anti, float reduce, int expected)
    {
        unit.defence = defence;
        unit.resistanceList.resistanceList[kinetic] = resistance;
        unit.damageReducePercent = reduce;
        var info = Attack(100);
        info.antiList[(int)unit.defenceType] = anti;
        Assert.Equal(expected, OnHull(info));
    }

    [Fact]
    public void PenetrationAndBonusesCountForTheFirstLayerOnly()
    {
        unit.defence = 300;
        var info = Attack(100);
        (info.defencePenetration, info.antiList[(int)unit.defenceType]) = (100, 100);
        info.CalcF();
        // A penetration of 100 halves the defence to 150, which leaves 50, and the bonus doubles
        // that to 100. As overflow, the full defence of 300 leaves 33 and the bonus is dropped.
        Assert.Equal((100, 33), (OnHull(info), OnHull(info, overflow: true)));
        info.antiList[(int)unit.defenceType] = -50;
        // A negative anti value does count for overflow: half of 33.3 is 16.
        Assert.Equal(16, OnHull(info, overflow: true));
    }

    [Fact]
    public void OnlyPureTrueDamagePassesByDefence()
    {
        unit.defence = 150;
        unit.damageReducePercent = 10;
        unit.realDamageReducePercent = 15;
        // Pure true damage skips defence, but both reductions add up: 100 - 25. Mixed with kinetic
        // it meets the defence, which leaves 50, and then only the general 10 percent: 45.
        Assert.Equal((75, 45), (OnHull(Attack(100, Real)), OnHull(Attack(100, Real | Kinetic))));
    }

    /// <summary>
    /// Immunity starts at a resistance of 40. The attack is 149 or 150 so that both sides of that
    /// border give the same 107 without it: 149 / 1.39 and 150 / 1.4.
    /// </summary>
    [Theory]
    [InlineData(39, true, 107)]
    [InlineData(40, true, 0)]
    [InlineData(40, false, 107)]
    public void ImmunityNeedsResistance(int resistance, bool immune, int expected)
    {
        (unit.resistanceList.resistanceList[kinetic], unit.resistanceList.immuneList[kinetic]) = (resistance, immune);
        Assert.Equal(expected, OnHull(Attack(resistance == 39 ? 149 : 150)));
    }

    /// <summary>
    /// The plate takes strength / (strength + armour), and of that the share 1 - armour / strength
    /// goes on. Normal damage: 150 / 250 gives 60, and a third of it is 20. At half its points the
    /// plate counts as 70: 150 / 220 gives 68, and 36 go on. True damage is taken whole, yet armour
    /// above 150 still lets nothing through.
    /// </summary>
    [Theory]
    [InlineData(Normal, 1000, 100, 60, 20)]
    [InlineData(Kinetic, 500, 100, 68, 36)] // worn to a strength of 70
    [InlineData(Real, 1000, 100, 100, 33)]
    [InlineData(Real, 1000, 200, 100, 0)]
    public void APiercedPlateLetsAPartThrough(DamageType type, int armorHp, int armor, int toArmor, int toHull)
    {
        var plate = Plate(armor);
        plate.curArmorHp = armorHp;
        var pass = AttackCalc.DamageOnArmor(unit, plate, null, pick, default, Attack(100, type), false, 100, false, out var real, null);
        Assert.Equal((toArmor, toHull), (real, pass));
    }

    [Fact]
    public void WeakHitsCanBounceOffAPlate()
    {
        var plate = Plate(1000);
        var info = Attack(100);
        var taken = Enumerable.Range(0, 400).Select(_ =>
        {
            Assert.Equal(0, AttackCalc.DamageOnArmor(unit, plate, null, pick, default, info, false, 100, false, out var real, null));
            return real;
        }).ToList();
        // Armour of 1000 leaves 150 / 1150, so a hit does 13, or 0 when it bounces.
        Assert.Equal([0, 13], taken.Distinct().Order());
        // Bouncing is drawn at random, so only a range can be asked for: between 65 and 85 percent
        // of the 400 hits.
        Assert.InRange(taken.Count(real => real == 0), 260, 340);
        info.armorDeflectionIgnore = true;
        AttackCalc.DamageOnArmor(unit, plate, null, pick, default, info, false, 100, false, out var always, null);
        Assert.Equal(13, always);
    }

    [Fact]
    public void AShieldGainsFromWhatItAbsorbs()
    {
        var shield = AddShield(200);
        (shield.defence, shield.resistanceList.absorptivityList[kinetic]) = (100, 20);
        // The ordinary chance to absorb, as a percentage. The base is then raised so far that
        // absorbing is certain and the next results don't depend on luck.
        Assert.Equal(18.75f, AttackCalc.AbsorbConfig.GetProb(20, Kinetic, 150, 100), 0.0001f);
        AttackCalc.AbsorbConfig.absorptivityProbBase = 100_000;
        int Take(AttackInfo info) => AttackCalc.DamageOnShield(unit, shield, null, pick, default, info, false, info.attack, null);
        // A negative result is a gain for the shield. Quantum damage isn't absorbed and keeps the
        // 60 that a defence of 100 leaves.
        Assert.Equal(-14, Take(Attack(100)));
        Assert.Equal(60, Take(Attack(100, Quantum)));
    }

    /// <summary>
    /// With a resistance of 200, the first 100 percent count in full and the 50 above them only
    /// half: 100 + 100 + 25. A bonus of 80 stays below that border and isn't weakened.
    /// </summary>
    [Theory]
    [InlineData(200, 150, 225)] // resistance weakens what goes beyond 100 percent
    [InlineData(0, 150, 250)]
    [InlineData(200, 80, 180)]
    public void CriticalHitsAddTheirPercentage(int resistance, float addPercent, int expected)
    {
        var info = Attack(100);
        info.critProb = 1;
        info.critAttackAddPercent = addPercent;
        // Set directly, and CalcF isn't called after it, so each hit is critical.
        info.fCritProb = 1000;
        Assert.Equal((expected, true), (info.GetAttackDamage(pick, out var crit, resistance), crit));
    }

    [Fact]
    public void RatingsBecomeChances()
    {
        var info = new AttackInfo { attack = 100, critProb = 100, defencePenetration = 300 };
        (info.hsType, info.attackModeDesc) = (AttackHSType.Fast, AttackModeDesc.Slow);
        info.CalcF();
        // A rating r becomes r / (r + 100): 100 gives 50 percent, and 300 gives 0.75.
        Assert.Equal((50f, 0.75f, 200), (info.fCritProb, info.fDefencePenetration, info.hs));
        var crits = Enumerable.Range(0, 1000).Count(_ =>
        {
            info.GetAttackDamage(pick, out var crit, 200);
            return crit;
        });
        // The target's resistance of 200 lowers the chance of 50 percent to about a quarter.
        Assert.InRange(crits, 200, 300);
    }

    [Fact]
    public void WhatBreaksAShieldGoesOnToTheHull()
    {
        var shield = AddShield(40);
        (pick.shield, pick.unit) = (shield, null);
        Attack(100).AttackOn(pick, default, null, 0, null);
        // The shield takes its last 40 and the other 60 reach the hull.
        Assert.Equal((0, true, 940), (shield.curHp, shield.inRepiar, unit.curHp));
        (pick.shield, pick.unit) = (shield, null);
        Attack(100).AttackOn(pick, default, null, 0, null);
        // The pick names only the shield, which is broken now, so this attack hits nothing.
        Assert.Equal(940, unit.curHp);
        shield.Reinit();
        var piercing = Attack(100);
        piercing.shieldIgnore = true;
        piercing.AttackOn(pick, default, null, 0, null);
        // With shieldIgnore the restored shield keeps its 40 and the hull takes all 100.
        Assert.Equal((40, 840), (shield.curHp, unit.curHp));
    }

    [Fact]
    public void ArmourTakesItsPartOfWhatTheShieldLetsThrough()
    {
        var shield = AddShield(40);
        var plate = Plate(30);
        unit.armors = [plate];
        pick.shield = shield;
        pick.unit = null;
        Attack(100).AttackOn(pick, default, null, 0, null);
        // 60 points get past the shield. The plate takes 150 / 180 of them, which is 50, and lets
        // 1 - 30 / 150 of that through, so the hull loses 40.
        Assert.Equal((0, 950, 960), (shield.curHp, plate.curArmorHp, unit.curHp));
    }

    /// <summary>
    /// The plate is chosen by where the hit comes from, seen from the ship: 2 for hits from mostly
    /// below, otherwise 1 for the right and 0 for the rest. At (10, -5) the sideways part outweighs
    /// the downward one, so it is still 1.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 0)]
    [InlineData(-10, 0, 0)]
    [InlineData(-10, -5, 0)]
    [InlineData(10, 1, 1)]
    [InlineData(10, -5, 1)]
    [InlineData(1, -10, 2)]
    [InlineData(-1, -10, 2)]
    public void AssembledUnitsHaveAPlateForEachSide(float x, float y, int expected)
    {
        var ship = new SceneObject("Ship").Add<CustomUnit>();
        var root = new SceneObject("Hull", ship.sceneObject).Add<Part>();
        root.unit = ship;
        root.model = root.sceneObject.Add<Model>();
        ship.rootPart = root;
        ship.player = new PlayerData();
        ship.state = UnitState.Valid;
        ship.hp = 1000;
        ship.curHp = 1000;
        ship.armors = [Plate(10), Plate(10), Plate(10)];
        Assert.True(pick.From(ship, new Vector3(x, y), false, 1));
        Attack(100).AttackOn(pick, new Vector3(x, y), null, 0, null);
        Assert.Equal([expected], ship.armors.Index().Where(plate => plate.Item!.curArmorHp < 1000).Select(plate => plate.Index));
        // A plate of 10 is weaker than the attack, so part of the hit reaches the hull as well.
        Assert.True(ship.curHp < 1000);
    }

    [Fact]
    public void BuffsChangeOneHitAndLeaveTheAttackAlone()
    {
        var attacker = TestUnit.Make(1);
        Buff.CreateAndAdd<Doubler>(attacker, null, "doubler", BuffGetMode.Normal);
        var info = Attack(100);
        for (var i = 0; i < 2; i++) info.AttackOn(pick, default, attacker, 1, null);
        // Both hits do 200. The record keeps its 100, so the doubling doesn't build up from one
        // hit to the next.
        Assert.Equal((600, 100), (unit.curHp, info.attack));
        Buff.CreateAndAdd<Dodger>(unit, null, "dodger", BuffGetMode.Normal);
        info.AttackOn(pick, default, attacker, 1, null);
        Assert.Equal(600, unit.curHp);
        info.DisableAttackEffect().AttackOn(pick, default, attacker, 1, null);
        // With effects disabled neither buff acts: the hit isn't dodged, and it does 100 rather
        // than 200.
        Assert.Equal((500, 0), (unit.curHp, TestLog.TakeAll().Length));
        new AttackInfo().DisableAttackEffect().AttackOn(pick, default, attacker, 1, null);
        // An attack without any points is logged with its old value and the name of the attacker's
        // buff.
        Assert.Contains("info.attack<=0, oldAttack=0,doubler,", Assert.Single(TestLog.TakeAll()));
    }

    /// <summary>
    /// OnAttackOn changes infoAE, which holds the values of this hit, and leaves info as the caller
    /// gave it.
    /// </summary>
    private sealed class Doubler : Buff
    {
        protected override void OnNew() => attackOnEffect = true;
        public override void OnAttackOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE,
            IDamageSource? damageSource) =>
            infoAE.attack *= 2;
    }

    /// <summary>
    /// Returning true from OnAttackBy cancels the whole hit.
    /// </summary>
    private sealed class Dodger : Buff
    {
        protected override void OnNew() => attackByEffect = true;
        public override bool OnAttackBy(
            Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) =>
            true;
    }

    [Fact]
    public void SomeAttacksPassOverKindsOfUnits()
    {
        var info = Attack(100);
        info.ignoreUnitType = UnitType.Ship;
        info.AttackOn(pick, default, null, 0, null);
        info.ignoreUnitType = UnitType.Building;
        info.AttackOn(pick, default, null, 0, null);
        // Only one of the two attacks counted; the one that ignores this unit's kind did nothing.
        Assert.Equal(900, unit.curHp);
    }

    [Theory]
    [InlineData(Normal, "0 0 0 0 0 0 0 0")]
    [InlineData(Real, "0 0 0 0 0 0 0 0")]
    [InlineData(AntiShield | Energy, "0 0 0 0 -25 -50 50 50")]
    [InlineData(Kinetic | AntiSuper, "0 0 0 0 75 -50 0 0")]
    public void DamageTypesAreMadeForClassesOfTargets(DamageType type, string expected)
    {
        var list = new AntiList();
        AntiListInfo.ApplyDefaultBase(list, type);
        Assert.Equal(expected, string.Join(' ', list.antiList));
        PartTables.LoadGrowth();
        var part = new SceneObject("Part").Add<Part>();
        part.charList = new CharacteristicsList(part);
        foreach (var gain in new[] { CharType.WeaponAntiAllHull, CharType.WeaponAntiSuper, CharType.WeaponAntiArmor })
            part.charList.Add(new Characteristic(new VirtualPartProperty(1, 0), gain, 10, CharScope.Self, "", -1, ""));
        var info = new AntiListInfo();
        info.LoadBase(type);
        info.LoadChar(part);
        info.Apply(list);
        // Takes the base values off again, so the part's gains stand alone and must be equal for
        // all damage types. The fifth class has 20 because the gain against all hulls and the one
        // against super hulls add up.
        Assert.Equal([10, 10, 10, 10, 20, 0, 0, 10], list.antiList.Zip(expected.Split(' '), (total, own) => total - float.Parse(own)));
    }
}
