namespace Game;

/// <summary>One thing that a player can put into a fleet, as the screens see it; it reads his data anew for each question.</summary>
[OpenToRules("Rewards are described, and pilots drawn, by the entries of the catalogue")]
public partial class QX2GenericSource
{
    /// <summary>What slots hold while they hold nothing.</summary>
    public static QX2GenericSource EMPTY { get; set; } = new();

    public bool isEmpty;
    public GenericType type;

    /// <summary>Of a custom unit; all others go by their name.</summary>
    public int id;
    public string name = "";

    /// <summary>The player owns it.</summary>
    public bool isInFleet;
    public PlayerData player = null!;

    public QX2GenericSource() => isEmpty = true;

    public QX2GenericSource(SceneObject? modelPos, PlayerData player, GenericType type, string name)
    {
        this.modelPos = modelPos;
        this.player = player;
        this.type = type;
        this.name = name;
        Refresh();
    }

    public QX2GenericSource(SceneObject? modelPos, PlayerData player, int id) : this(modelPos, player, GenericType.CustomUnit, "") =>
        this.id = id;

    public QX2GenericSource(SceneObject? modelPos, PlayerData player, string prefabUnitName)
        : this(modelPos, player, GenericType.PrefabUnit, prefabUnitName) { }

    /// <summary>Whether the entry is unlocked with blueprints.</summary>
    public bool isResearched => type is GenericType.Unit or GenericType.BaseSkill or GenericType.Turret;

    /// <summary>Whether the entry is built from parts.</summary>
    public bool isAssembled => type is GenericType.CustomUnit or GenericType.PrefabUnit;

    /// <summary>Whether the entry's model is a <see cref="SimpleUnit"/>.</summary>
    public bool isSimple => type is GenericType.Unit or GenericType.Turret or GenericType.Base;

    public DataGenericUnitEx? genericUnitData => isResearched ? player.units?.Get(name) : null;

    public InfoGenericUnitResearch? research => isResearched ? InfoGenericUnitResearch.Get(name, showDebug: false) : null;

    /// <summary>Whether the entry is not owned yet, but there are enough blueprints for it.</summary>
    public bool isReadyForUnlock => !isEmpty && !isInFleet && genericUnitData is { isReadyForUnlock: true };

    public int level => isOwnedSkill ? levelBase + levelAdd : LeveledPart()?.level ?? 0;

    public int levelAdd => isOwnedSkill ? player.units!.GetLevelUpAddForBaseSkill(name) : LeveledPart()?.levelAdd ?? 0;

    public string levelWithAddInfo
    {
        get
        {
            if (isOwnedSkill) return AttributeValueFmt.Int(levelBase, levelAdd);
            return LeveledPart() is { } part ? AttributeValueFmt.Int(part.level, part.levelAdd) : "";
        }
    }

    public int levelBase => type switch
    {
        _ when !isInFleet => 1,
        GenericType.Base => player.playerBase!.level,
        _ => genericUnitData?.level ?? design?.GetLevel() ?? 1,
    };

    public int starBase => type switch
    {
        _ when !isInFleet => 0,
        GenericType.Base => player.playerBase!.star,
        _ => genericUnitData?.star ?? LeveledPart()?.star ?? 0,
    };

    public int score => genericUnitData?.GetScore() ?? design?.GetScore() ?? 0;

    public int blueprintCount => isResearched ? genericUnitData?.blueprint ?? 0 : -1;

    public int tonnage => design?.GetTonnage() ?? 0;

    /// <summary>Whether the entry is paid for with skill points in battle, not with build points.</summary>
    public bool isSkillPointUnit =>
        type == GenericType.Unit && QXUnitConfigDefine.Get(name) is { } config && config.buildSkillPoint >= config.buildPoint;

    public int levelUpMoneyCost => GetLevelUpMoneyCost(levelBase);

    /// <summary>A skill has no model that could tell its level.</summary>
    private bool isOwnedSkill => type == GenericType.BaseSkill && isInFleet;

    private DataAssembleUnit? design => type switch
    {
        GenericType.CustomUnit => player.customUnits?.Get(id),
        GenericType.PrefabUnit => player.prefabUnits?.Get(name),
        _ => null,
    };

    /// <summary>The part of the model that has the level of the whole.</summary>
    private Part? LeveledPart() => !isInFleet ? null : SoundUnit() switch
    {
        AssembleUnit assembled => assembled.rootPart,
        SimpleUnit simple => simple.part,
        _ => null,
    };

    /// <summary>Finds out anew whether the player owns it.</summary>
    public void Refresh()
    {
        if (isSimple) Recalc();
        isInFleet = isResearched ? player.units?.Has(name) ?? false : type != GenericType.PrefabUnit;
    }

    /// <summary>The money for the step from a level to the next.</summary>
    public int GetLevelUpMoneyCost(int level) => type switch
    {
        GenericType.Unit when research is { } entry => ConfigPrice.GetUnitLevelUpMoneyCost(level, entry.levelCostFactor),
        GenericType.BaseSkill => ConfigPrice.GetSkillLevelUpMoneyCost(level),
        GenericType.Turret => ConfigPrice.GetTurretLevelUpMoneyCost(level),
        GenericType.Base => QXConst.GetBaseLevelUpMoneyCost(level),
        _ => 0,
    };

    /// <summary>
    /// The order of lists: what is owned, what can be unlocked, the rest; in each the fleet's units and the strong first.
    /// </summary>
    public static int SortOp(QX2GenericSource a, QX2GenericSource b) => a.SortKey().CompareTo(b.SortKey());

    internal (bool isLocked, bool isUnready, bool isSpare, int weakness, float place) SortKey()
    {
        var place = InfoGenericUnitResearch.Get(name)?.sort ?? 0;
        return isReadyForUnlock
            ? (true, false, true, 0, place)
            : (!isInFleet, true, !QXWorldData.fleetInUse.IsUnitInUse(name), -score, place);
    }
}
