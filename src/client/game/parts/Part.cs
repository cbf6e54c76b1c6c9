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
    public float genericLevel => ConfigPartGrowth.GetGenericLevel(level, star, GetQuality());

    int IPartProperty.star => star;
    int IPartProperty.quality => GetQuality();
    Part IPartProperty.part => this;
    CharacteristicsList IPartProperty.charList => charList;

    public virtual int GetLevel() => level;
    public virtual int GetStar() => star;
    public virtual int GetPotential() => potential;
    public virtual string GetCharProviderName() => KestLocalization.GetCore(partTypeStr, name);
    public virtual int GetQuality() => dataPart?.quality ?? 0;

    /// <summary>Where it points in the world, as long as it is scaled.</summary>
    public Vector3 GetDirVector() => sceneObject.Direction(new Vector3(0, 1));

    // Scripts may ask and tell how a part is turned in its slot, but no part can be.
    public float GetOrignRotateInGame() => 0;
    public float GetCurRotateInGame() => 0;
    public void SetCurRotateInGame(float newAngle) { }
    public void RotateWithDoc(float deltaAngle) { }

    public static PartType ToType(string name) => Enum.Parse<PartType>(name);

    public static int CalcPowerCost(int costBase, int level, int star)
    {
        var growth = ConfigPartGrowth.powerCostLevelUpAddRate * (level - 1) + ConfigPartGrowth.powerCostStarUpAddRate * star;
        return costBase + Numbers.Truncate(growth * costBase);
    }

    public void _CalcPowerCost() => powerCost = CalcPowerCost(powerCostBase, levelBase, star);

    /// <summary>Does nothing when that would pass the highest level.</summary>
    public void LevelUp(int count)
    {
        if (levelBase + count <= ConfigCommon._.PartMaxLevel) SetLevel(levelBase + count);
    }

    public void SetLevel(int level)
    {
        levelBase = level;
        _CalcPowerCost();
    }

    public void StarUp(int count) => SetStar(star + count);

    /// <summary>Stars unlock skills and characteristics, which the next <see cref="Reload"/> loads.</summary>
    public void SetStar(int star)
    {
        this.star = star;
        _starDirty = true;
        _CalcPowerCost();
    }
}
