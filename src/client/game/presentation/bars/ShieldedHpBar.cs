/*
 * Adds a shield gauge to the hull gauge of the base. Init picks the shield, and each ShowValues
 * call draws it and adds its change to the sum that decides whether the bar appears. Subclasses
 * choose what happens without a shield and how its icon looks.
 */
namespace Game;

/// <summary>Base of the bars that show a shield, too.</summary>
public abstract class ShieldedHpBar : UnitHpBarBase
{
    [Authored] public SpriteRenderer barShield = null!;
    [Authored] public SpriteRenderer? iconShield;

    protected HpGauge _gnShield = null!;

    /// <summary>None for a unit whose shield has no hit points.</summary>
    public Shield? shield;

    /// <summary>Of the bar of a shield that is down.</summary>
    protected virtual Color brokenColor => recoveryColor;

    protected override void OnCreate()
    {
        base.OnCreate();
        _gnShield = new HpGauge(barShield);
    }

    public override IUnitHpBar Init(Unit unit, int playerTurretPos = -1)
    {
        // ShareOf divides by hp, so a shield with none is treated as no shield.
        shield = unit.shield.Living() is { hp: > 0 } own ? own : null;
        return base.Init(unit, playerTurretPos);
    }

    protected override void Reset()
    {
        base.Reset();
        // The gauge starts from a share of 1: a full shield counts as no change, while one at 0.6
        // reports 0.4 and brings the bar in.
        _gnShield.Reset();
    }

    protected override float ShowValues() => base.ShowValues() + ShowShield();

    private float ShowShield()
    {
        if (shield == null)
        {
            WithoutShield();
            return 0;
        }
        var share = ShareOf(shield);
        var works = shield.IsWork();
        ShowIcon(works);
        return _gnShield.Show(share, works ? ColorOf(share) : brokenColor);
    }

    protected virtual float ShareOf(Shield shield) => (float)shield.curHp / shield.hp;
    protected virtual void WithoutShield() { }
    protected virtual void ShowIcon(bool works) => HpGauge.Tint(iconShield, works ? normalColor : disableColor);

    protected void HideShield()
    {
        HideIcon();
        _gnShield.Empty();
    }

    protected void HideIcon()
    {
        if (iconShield != null) iconShield.enabled = false;
    }
}
