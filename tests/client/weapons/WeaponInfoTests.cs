/*
 * Checks the figures that a weapon shows: damage a second from CalDPS, and damage type and range
 * from the tables. The second test writes small tables of its own for a bullet and a ship, then
 * lets WeaponInfo read the ship's weapon. The engine and the battle rules are set up anew for each
 * case.
 */
using static Game.DamageType;

namespace ClientTests;

public class WeaponInfoTests
{
    private readonly NormalShooter weapon;

    public WeaponInfoTests()
    {
        Engine.Restart();
        BattleRules.Load();
        weapon = new SceneObject("gun").Add<NormalShooter>();
    }

    [Theory]
    [InlineData(AttackMode.Normal, DamageMode.Normal, 300)]
    [InlineData(AttackMode.Normal, DamageMode.DPC, 300)]
    [InlineData(AttackMode.DPC, DamageMode.DPC, 75)]
    [InlineData(AttackMode.Cooldown, DamageMode.Normal, 0)]
    public void DamageASecondCountsTheRhythmAndLuckyHits(AttackMode mode, DamageMode damage, int single)
    {
        // 100 each half second, or for one second in four; every second hit does double damage.
        WeaponInfo.CalDPS(mode, damage, 100, 3, 2, 1, 3, 0.5f, 100, 100, out var dph, out var dpsSingle, out var dps);
        // Two hits of 100 a second make 200, and doubling every second hit lifts that to 300.
        // Firing for one second in four leaves a quarter, 75. The total is three times the single
        // figure, while damage per hit stays 100.
        Assert.Equal((100, single, single * 3), (dph, dpsSingle, dps));
    }

    /// <summary>
    /// The bullet gives Energy and 400 unless the weapon has its own value. Kinetic gains
    /// AntiMiddle on a heavy ship, but together with Real only Real remains. Without a bullet the
    /// distance is -1.
    /// </summary>
    [Theory]
    [InlineData("bullet='Shot'", DefenceType.Mini, Energy, 400)]
    [InlineData("bullet='Shot' damageType='Kinetic' fireDistance='300'", DefenceType.Heavy, Kinetic | AntiMiddle, 300)]
    [InlineData("bullet='Shot' damageType='Kinetic|Real' bulletDistance='500'", DefenceType.Heavy, Real, 500)]
    [InlineData("", DefenceType.Light, Normal | AntiHeavy, -1)]
    public void AWeaponOverridesItsBullet(string values, DefenceType ship, DamageType type, float distance)
    {
        PartTables.Load(InfoBullet.Init, ("Data/Info/Bullet/Shot.xml", "<Bullet><Param damageType='Energy' distance='400'/></Bullet>"));
        PartTables.Load(SimpleUnitDefine.Init,
            ("Data/Define/SimpleUnit/Ship.xml", $"<SimpleUnit><Weapon class='NormalShooter' {values}/></SimpleUnit>"));
        var info = new WeaponInfo();
        info.LoadInfoSimpleUnit("Ship", weapon, ship);
        Assert.Equal((type, distance), (info.damageType, info.fireDistance));
    }
}
