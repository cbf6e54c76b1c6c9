namespace Game;

/// <summary>One part in the tree of a unit: its identity, its growth, and the implementation that gives it its behaviour.</summary>
public partial class Part : Component, ICharProvider, IPartProperty
{
    /// <summary>The slot that it is plugged into.</summary>
    public Slot? slotPlug;

    /// <summary>The owner of the tree; none for a part that is only shown.</summary>
    public AssembleUnit? unit;

    /// <summary>The number of its record in the player's data.</summary>
    public new int id;

    public PartType partType;
    public PartSub partSub;
    public int levelBase;

    /// <summary>Levels that characteristics add.</summary>
    public int levelAdd;

    public int quality;
    public int ilvl;
    public int potential;
    public int powerCost;
    public int powerCostBase;
    public int star;
    public DataPart? dataPart;
    public string partSetName = "";
    public CharacteristicsList charList = null!;
    public readonly SkillInfoList skillInfoList = new();
    public PartImp? partImp;
    public Model? model;
    public string category = "";
    public bool _starDirty;

    public int level => levelBase + levelAdd;
    public string partTypeStr => partType.ToString();
    public bool isPlugIn => slotPlug != null;
    public bool isAssembled => partType == PartType.MainFrame || isPlugIn;
    public bool isAssembledOnUnit => isAssembled && unit != null;
    public bool couldRemove => true;
    public float genericLevel => throw new NotImplementedException();

    int IPartProperty.star => star;
    int IPartProperty.quality => GetQuality();
    Part IPartProperty.part => this;
    CharacteristicsList IPartProperty.charList => charList;

    public virtual int GetLevel() => level;
    public virtual int GetStar() => star;
    public virtual int GetPotential() => potential;
    public virtual string GetCharProviderName() => throw new NotImplementedException();
    public virtual int GetQuality() => dataPart?.quality ?? 0;

    public static PartType ToType(string name) => Enum.Parse<PartType>(name);

    public static int CalcPowerCost(int costBase, int level, int star) => throw new NotImplementedException();

    public void LevelUp(int count) => throw new NotImplementedException();
    public void SetLevel(int level) => throw new NotImplementedException();
    public void StarUp(int count) => SetStar(star + count);
    public void SetStar(int star) => throw new NotImplementedException();
}
