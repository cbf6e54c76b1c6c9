namespace Game;

/// <summary>A unit made from one template and one table record: ships, craft, bases and turrets.</summary>
public partial class SimpleUnit : Unit
{
    public Effect? m_hullDamage;
    public Part part = null!;
    public Weapon? weapon;
    public ShieldGen? shieldGen;
    public Armor? armor;

    /// <summary>The pilot of its creator counts for it too.</summary>
    public bool additionalUseCreatorDriver;

    public Unit? _creator;
    public Model _model = null!;
    public bool _unitHideFlag_shown;

    /// <summary>The explosion, which follows the unit until it is freed.</summary>
    public Effect? explodeEffect;

    public override int powerSupply
    {
        get => 0;
        set { }
    }

    public override Model model => _model;
    public Unit? creator => _creator;

    /// <summary>Another unit made it, even if that one is gone by now.</summary>
    public bool hasCreator => !ReferenceEquals(_creator, null);

    public override bool isError => SimpleUnitDefine.GetItem(unitName) is null;

    /// <summary>That of the player's own record, if the unit is one that he can own.</summary>
    public override int score =>
        QXUnitConfigDefine.Has(unitName) && playerId != Const.PLAYERID_NOREG && player.units?.Get(unitName) is { } own
        ? own.GetScore()
        : DataGenericUnit.GetScore_(unitName, level, part.star);

    /// <summary>Once, when the unit manager makes the object.</summary>
    public virtual void New(Model model)
    {
        _model = model;
        summaryAttr = new int[(int)UnitSummaryAttrType._Count];
    }

    public override void SetLevel(int level, int star, bool recalc)
    {
        if (part == null) return;
        (part.levelBase, part.star) = (level, star);
        if (recalc) Recalc();
    }

    public override void SetUseAttackDistance2(bool useAttackDistance2, bool recalc)
    {
        this.useAttackDistance2 = useAttackDistance2;
        if (!recalc) return;
        if (weapon != null) weapon.ReloadAttackDistance(this);
        skillList.ReloadCastDistance(this);
    }

    /// <summary>Turns its hull to where it aims.</summary>
    public override void AimTo(Vector3 dir)
    {
        FaceTo(dir);
        base.AimTo(dir);
    }

    public void UnitHideFlag_Show(Camera? camera) => Show(true);
    public void UnitHideFlag_Hide() => Show(false);

    private void Show(bool show)
    {
        if (unitHideFlag != UnitHideFlag.Hide || _unitHideFlag_shown == show) return;
        _unitHideFlag_shown = show;
        LayerManager.SetLayer(mainFrame!.sceneObject, show ? 0 : LayerManager.HIDDEN_LAYER);
        model.EnableEffect(show);
        if (show) mainFrame.flameCtrl.EditMode_Show();
        else mainFrame.flameCtrl.EditMode_Hide();
    }
}
