namespace Game;

/// <summary>An armour plate: soaks the hits of its side, breaks, and repairs itself.</summary>
public partial class Armor : PartImp
{
    public const float RECOVERY_CYCLE = 0.5f;

    public readonly PartAttributeInt armorAttr = new("armor", "Armor", 0);
    public readonly PartAttributeInt armorHpAttr = new("armorHp", "ArmorHp", 0);
    public readonly PartAttributeInt armorRpsAttr = new("armorRps", "ArmorRps", 0);

    public int armor;
    public int armorBuffAdd;

    /// <summary>The most hit points.</summary>
    public int armorHp;

    /// <summary>Hit points regained a second.</summary>
    public int armorRps;

    public int armorRpsBuffAdd;
    public int extraMedicAdd;
    public int extraMedicAddBuffAdd;
    public int extraMedicAddDps;
    public int extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercent;
    public float extraMedicAddPercentBuffAdd;
    public float genericLevel;
    public readonly ResistanceList resistanceList = new();
    public readonly ResistanceListInfo resistanceListInfo = new();
    public int curArmorHp;
    public Unit? m_myUnit;
    public Part? part;
    public readonly UnitSubInfo unitSubInfo = new();
    public readonly ShieldSubInfo shieldSubInfo = new();

    /// <summary>Broken, and repairing until it is full again.</summary>
    public bool inRepiar;

    public float m_RTimer;

    public int armorBuffed => armor + armorBuffAdd;
    public int armorRpsBuffed => armorRps + armorRpsBuffAdd;
    public int extraMedicAddBuffed => extraMedicAdd + extraMedicAddBuffAdd;
    public int extraMedicAddDpsBuffed => extraMedicAddDps + extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercentBuffed => extraMedicAddPercent + extraMedicAddPercentBuffAdd;

    public string ToArmorText() => armorAttr.ToTextString();
    public string ToArmorHpText() => armorHpAttr.ToTextString();
    public string ToArmorRpsText() => armorRpsAttr.ToTextString();
}
