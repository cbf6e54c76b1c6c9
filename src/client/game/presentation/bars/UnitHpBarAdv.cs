/*
 * Extends the hull and shield bars with one armour gauge. Init looks up the armour once, and
 * ShowValues then reads its hit points in each call and adds their change to the sum, so a hit on
 * the armour alone also brings the bar in.
 */
namespace Game;

/// <summary>The bars of large ships: hull, shield and armour.</summary>
public sealed class UnitHpBarAdv : ShieldedHpBar
{
    [Authored] public SpriteRenderer barArmor = null!;
    [Authored] public SpriteRenderer iconArmor = null!;
    [Authored] public SceneObject panelArmor = null!;

    private HpGauge _gnArmor = null!;
    private Armor? armorSimple;

    protected override float fadeInTime => 0.25f;

    protected override void OnCreate()
    {
        base.OnCreate();
        _gnArmor = new HpGauge(barArmor);
    }

    public override IUnitHpBar Init(Unit unit, int playerTurretPos = -1)
    {
        armorSimple = unit is SimpleUnit simple ? simple.armor : null;
        panelArmor.SetActive(Array.Exists(unit.armors, armor => armor != null));
        return base.Init(unit, playerTurretPos);
    }

    /// <summary>
    /// The turret position plays no part: extents of 100 by 60 put the bar at 275 by 210 from the
    /// unit.
    /// </summary>
    protected override Vector3 OffsetFrom(Vector3 extents, int playerTurretPos) => new(extents.x + 175, extents.y + 150, extents.z);

    protected override void Reset()
    {
        base.Reset();
        _gnArmor.Reset();
    }

    protected override void WithoutShield() => HideShield();

    protected override float ShowValues() => base.ShowValues() + ShowArmor();

    private float ShowArmor()
    {
        iconArmor.enabled = armorSimple != null;
        if (armorSimple == null)
        {
            _gnArmor.Empty();
            return 0;
        }
        // The cast keeps the fraction: 30 of 120 is 0.25, below the risk limit of 0.33, so working
        // armour is drawn in riskColor.
        var share = (float)armorSimple.curArmorHp / armorSimple.armorHp;
        var works = armorSimple.IsWork();
        if (works) iconArmor.color = normalColor;
        else HpGauge.Tint(iconArmor, disableColor);
        return _gnArmor.Show(share, works ? ColorOf(share) : recoveryColor);
    }
}
