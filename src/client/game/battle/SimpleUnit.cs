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

    /// <summary>Its explosion, which follows it until it is freed.</summary>
    public Effect? explodeEffect;

    public override int powerSupply
    {
        get => 0;
        set { }
    }

    public override Model model => _model;
    public Unit? creator => _creator;

    /// <summary>Another unit made it, even if that one is gone by now.</summary>
    public bool hasCreator => _creator is not null;

    public override int score => throw new NotImplementedException();

    /// <summary>Once, when the unit manager makes the object.</summary>
    public virtual void New(Model model)
    {
        _model = model;
        summaryAttr = new int[(int)UnitSummaryAttrType._Count];
    }

    public void Init(
        PlayerData player, string nameIn, int levelIn, int starIn, bool useAttackDistance2, UnitHideFlag unitHideFlag, Unit? creator,
        bool additionalUseCreatorDriver) => throw new NotImplementedException();

    public override void Recalc() => throw new NotImplementedException();
    public override void SetLevel(int level, int star, bool recalc) => throw new NotImplementedException();
    public override void SetUseAttackDistance2(bool useAttackDistance2, bool recalc) => throw new NotImplementedException();

    public void UnitHideFlag_Show(Camera? camera) => throw new NotImplementedException();
    public void UnitHideFlag_Hide() => throw new NotImplementedException();
}
