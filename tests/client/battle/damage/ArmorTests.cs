/*
 * Follows one armour plate of 100 points on a unit through damage, regeneration and repair. The
 * constructor wires plate and unit to each other, Hit and the heals change the plate, and Run lets
 * time pass in steps of 0.05 seconds. A plate that reaches zero is in repair: it stops nothing
 * until it is full, which the tests read from the hull's loss.
 */
namespace ClientTests;

/// <summary>Plates wear, break and come back.</summary>
public class ArmorTests
{
    private readonly TestUnit unit;
    private readonly Armor plate;

    public ArmorTests()
    {
        Engine.Restart();
        BattleRules.Load();
        unit = TestUnit.Make(0);
        plate = unit.sceneObject.Add<Armor>();
        plate.m_myUnit = unit;
        plate.part = unit.sceneObject.Add<Part>();
        plate.armor = 1000;
        plate.armorHp = 100;
        unit.armors = [plate];
        // A frame without any time, after the fields are set; the tests rely on a full plate from
        // here on.
        Engine.Frame(0);
    }

    private static void Run(float seconds)
    {
        // Rounding keeps the count whole where the division isn't exact: 2.9 seconds are 58
        // frames.
        for (var i = 0; i < MathF.Round(seconds / 0.05f); i++) Engine.Frame(0.05f);
    }

    /// <summary>True damage, which the plate takes whole and can't bounce.</summary>
    private void Hit(int damage) =>
        new AttackInfo
        {
            attack = damage,
            damageType = DamageType.Real
        }.AttackOn(new TargetPick { unit = unit, ownUnit = unit }, default, null, 1, null);

    /// <summary>
    /// The hit that breaks the plate spends itself there, even with 101 against 100. Shortly before
    /// the repair ends a hit of 10 goes whole to the hull; just after it, the plate takes the next
    /// one. Without regeneration, 100 points need about 10 seconds.
    /// </summary>
    [Theory]
    [InlineData(100, 50, 1.2f)]
    [InlineData(101, 50, 1.2f)]
    [InlineData(101, 0, 10.2f)] // without regeneration it still repairs, slowly
    public void ABrokenPlateLetsAllThroughUntilItIsFullAgain(int damage, int regeneration, float seconds)
    {
        plate.armorRps = regeneration;
        Hit(damage);
        Assert.Equal((0, 100), (plate.curArmorHp, unit.curHp));
        Run(seconds - 0.4f);
        Hit(10);
        Assert.Equal((true, 90), (plate.inRepiar, unit.curHp));
        Run(0.4f);
        Hit(10);
        Assert.Equal((90, 90), (plate.curArmorHp, unit.curHp));
    }

    [Fact]
    public void HitsAndAForbiddenHealStopTheRegeneration()
    {
        plate.armorRps = 20;
        Hit(60);
        Run(2.9f);
        // After a hit the plate waits: nothing has come back at 2.9 seconds, and 20 points at 3.7.
        Assert.Equal(40, plate.curArmorHp);
        Run(0.8f);
        Assert.Equal(60, plate.curArmorHp);
        unit.forbidMedicTime = 5;
        Run(4);
        Assert.Equal(60, plate.curArmorHp);
        // Of these eight seconds the first five are forbidden. The remaining three suffice for the
        // missing 40 at 20 a second.
        Run(4);
        Assert.Equal(100, plate.curArmorHp);
    }

    /// <summary>
    /// A plate at 50 takes any heal. A broken one takes only a heal with medicInRepair, and even
    /// then 30 points don't make it work: it must be full. A heal of 500 stops at 100.
    /// </summary>
    [Theory]
    [InlineData(50, false, 30, 80, true)]
    [InlineData(200, false, 500, 0, false)]
    [InlineData(200, true, 30, 30, false)]
    [InlineData(200, true, 500, 100, true)]
    public void OnlySomeHealsReachABrokenPlate(int damage, bool inRepair, int heal, int expected, bool works)
    {
        Hit(damage);
        new MedicInfo { armorMedic = heal, medicInRepair = inRepair }.MedicOn(unit, default, null, true, null);
        Assert.Equal((expected, works), (plate.curArmorHp, plate.IsWork()));
    }
}
