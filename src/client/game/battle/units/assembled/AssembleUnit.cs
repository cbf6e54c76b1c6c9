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
    public override Model? model => rootPart.Living()?.model;
    public override bool isError => rootPart == null;

    public override void SetLevel(int level, int star, bool recalc)
    {
        foreach (var part in allParts) (part.levelBase, part.star) = (level, star);
        if (recalc && allParts.Length > 0) Recalc();
    }

    public override void SetUseAttackDistance2(bool useAttackDistance2, bool recalc)
    {
        this.useAttackDistance2 = useAttackDistance2;
        if (!recalc) return;
        foreach (var weapon in weapons) weapon.ReloadAttackDistance(this);
        skillList.ReloadCastDistance(this);
    }

    private IEnumerable<Weapon> weapons => allParts.Select(part => part.partImp).OfType<Weapon>();
}
