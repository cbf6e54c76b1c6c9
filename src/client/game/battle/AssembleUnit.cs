namespace Game;

/// <summary>A unit built from a tree of parts.</summary>
public abstract partial class AssembleUnit : Unit
{
    /// <summary>The main frame; none when the design has none.</summary>
    public Part? rootPart;

    /// <summary>The unit's own slot, into which the root part is plugged.</summary>
    public Slot rootSlot = null!;

    public Part[] allParts = [];
    public ShieldGen? shieldGen;
    public Armor? armorLeft;
    public Armor? armorRight;
    public Armor? armorBack;
    public readonly PartSetCharList partSetCharList = new();

    /// <summary>Some part of the design couldn't be built.</summary>
    public bool partError;

    public DataAssembleUnit? dataAssembleUnit;
    public int _powerSupply;
    public int _curPowerUsed;
    public bool _unitHideFlag_shown;

    public override int powerSupply
    {
        get => _powerSupply;
        set => _powerSupply = value;
    }

    public int curPowerUsed => _curPowerUsed;
    public int leftPower => powerSupply - curPowerUsed;
    public override Model? model => rootPart?.model;
    public bool isError => rootPart == null;

    /// <summary>Builds the unit from its design.</summary>
    protected void _Init(DataAssembleUnit data, bool useAttackDistance2, UnitHideFlag unitHideFlag) => throw new NotImplementedException();

    public override void Recalc() => throw new NotImplementedException();
    public override void SetLevel(int level, int star, bool recalc) => throw new NotImplementedException();
    public override void SetUseAttackDistance2(bool useAttackDistance2, bool recalc) => throw new NotImplementedException();
    public virtual void CalStatPoint() => throw new NotImplementedException();

    public void UnitHideFlag_Show(bool showShieldAnim) => throw new NotImplementedException();
    public void UnitHideFlag_Hide() => throw new NotImplementedException();
    public void EditMode_ShowLayer(SlotLayer layer) => throw new NotImplementedException();
}
