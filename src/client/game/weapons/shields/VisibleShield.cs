namespace Game;

/// <summary>Base of shields with a look: places it on its unit and says when it comes and goes.</summary>
public abstract class VisibleShield : Shield
{
    /// <summary>How much in front of the hull it is drawn.</summary>
    protected const int sortOrder = 30;

    protected Color tint => useFactionColor ? Common.factions[unit!.faction].mainColor : color;

    /// <summary>The shield's scale on an assembled unit, in radii.</summary>
    protected virtual float assembledScale => 1;

    /// <summary>Once, for a shield that has hit points.</summary>
    protected abstract void CreateLook();

    protected abstract void ShowOn(bool showAnim, bool forceCloseFirst);
    protected abstract void ShowOff(bool showAnim);
    protected abstract void ShowBroken();

    /// <summary>Sits on its unit without taking over the turn that the unit has at this moment.</summary>
    public override void Init(Unit unit)
    {
        this.unit = unit;
        var isSimple = unit.unitClass == UnitClass.Simple;
        var size = isSimple ? 1 : unit.sceneObject.worldScale.x;
        sceneObject.SetParent(null);
        sceneObject.localScale = Vector3.one * (size * shieldRadiusX * (isSimple ? 1 : assembledScale));
        sceneObject.position = unit.sceneObject.position + new Vector3(shieldOffsetX, shieldOffsetY) * size;
        sceneObject.SetParent(unit.sceneObject);
        sceneObject.localAngles = default;
        if (shieldDisable || hp < 1) sceneObject.SetActive(false);
        else sceneObject.layer = LayerManager.GetLayer(unit).unitLayer;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (!shieldDisable && hp >= 1) CreateLook();
    }

    public override void Active(bool showAnim, bool forceCloseFirst)
    {
        if (Switch(true)) ShowOn(showAnim, forceCloseFirst);
    }

    public override void Deactive(bool showAnim)
    {
        if (Switch(false)) ShowOff(showAnim);
    }

    /// <summary>False when it is so already.</summary>
    private bool Switch(bool on)
    {
        if (shieldActive == on) return false;
        shieldActive = on;
        EnableCollider(on);
        return true;
    }

    public override void Reinit()
    {
        base.Reinit();
        ShowOn(showAnim: false, forceCloseFirst: false);
    }

    public override void Renew()
    {
        base.Renew();
        if (curHp > 0) ShowOn(showAnim: true, forceCloseFirst: false);
    }

    public override void RepairComplete()
    {
        base.RepairComplete();
        ShowOn(showAnim: true, forceCloseFirst: false);
    }

    public override void Broken(Vector3 attackPos, bool showEffect, bool showTextPop)
    {
        base.Broken(attackPos, showEffect, showTextPop);
        ShowBroken();
    }
}
