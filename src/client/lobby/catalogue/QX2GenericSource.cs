namespace Game;

/// <summary>One thing that a player can put into a fleet, as the screens see it; it reads his data anew for each question.</summary>
[OpenToRules("Rewards are described, and pilots drawn, by the entries of the catalogue")]
public class QX2GenericSource
{
    public bool isEmpty;
    public GenericType type;

    /// <summary>Of a custom unit; all others go by their name.</summary>
    public int id;

    public string name = "";

    /// <summary>The player owns it.</summary>
    public bool isInFleet;

    public PlayerData player = null!;

    /// <summary>The model stands in the editor.</summary>
    public bool isShown;

    /// <summary>Where new models are put.</summary>
    public readonly SceneObject? modelPos;

    private Unit? _unit;
    private Unit? _unitBasic;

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

    /// <summary>What slots hold while they hold nothing.</summary>
    public static QX2GenericSource EMPTY { get; set; } = new();

    /// <summary>A model couldn't be built; it isn't tried again.</summary>
    public bool error { get; private set; }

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

    /// <summary>Whether the unit is in the fleet for standard battles.</summary>
    public bool isUse => isInFleet && type switch
    {
        GenericType.Unit => player.fleetInUse?.IsUnitInUse(name),
        GenericType.BaseSkill => player.fleetInUse?.IsSkillInUse(name),
        GenericType.Turret => player.fleetInUse?.IsTurretInUse(name),
        GenericType.CustomUnit => player.fleetInUse?.IsCustomUnitInUse(id),
        _ => type == GenericType.Base,
    } == true;

    public bool isInCruiseUse => player.cruiseFleets?.fleets.OfType<DataCruiseFleet>().Any(IsInCruiseUse) ?? false;

    public bool isInP5v5Use => player.p5v5Fleets?.fleets.OfType<DataP5v5Fleet>().Any(IsInP5v5Use) ?? false;

    public bool IsInCruiseUse(DataCruiseFleet fleet) => isInFleet && type switch
    {
        GenericType.Unit => fleet.IsUnitInUse(name),
        GenericType.CustomUnit => fleet.IsCustomUnitInUse(id),
        GenericType.PrefabUnit => fleet.IsPrefabUnitInUse(name),
        _ => false,
    };

    public bool IsInOtherCruiseUse(DataCruiseFleet fleet) => isInCruiseUse && !IsInCruiseUse(fleet);

    public bool IsInP5v5Use(DataP5v5Fleet fleet) => isInFleet && type == GenericType.CustomUnit && fleet.IsCustomUnitInUse(id);

    public bool IsInOtherP5v5Use(DataP5v5Fleet fleet) => isInP5v5Use && !IsInP5v5Use(fleet);

    public bool isUnitCreated => _unit != null;

    /// <summary>The model as the player has it; of a unit or turret that he doesn't own, the basic one.</summary>
    public Unit? unit
    {
        get
        {
            if (isEmpty || type == GenericType.BaseSkill) return null;
            if (isResearched && !isInFleet) return unitBasic;
            if (_unit == null && !error) _unit = Place(Build());
            return _unit.Living();
        }
    }

    /// <summary>The model at level 1.</summary>
    public Unit? unitBasic
    {
        get
        {
            if (isEmpty || !isSimple) return null;
            if (_unitBasic == null && !error) _unitBasic = Place(BuildSimple(level: 1, star: 0));
            return _unitBasic.Living();
        }
    }

    public DefenceType unitType => SoundUnit()?.defenceType ?? DefenceType.Building;

    public void Recalc()
    {
        if (_unit != null && !error) _unit.Recalc();
    }

    /// <summary>Brings the model of a unit, a turret or the base to the level that the player's data has now.</summary>
    public void ApplyLevel()
    {
        if (!isInFleet || SoundUnit() is not SimpleUnit simple) return;
        simple.part.SetLevel(levelBase);
        simple.Recalc();
    }

    /// <summary>Destroys the models.</summary>
    public void Clear()
    {
        EngineObject.Destroy(_unit.Living()?.sceneObject);
        EngineObject.Destroy(_unitBasic.Living()?.sceneObject);
        (_unit, _unitBasic) = (null, null);
    }

    private Unit? SoundUnit() => unit != null && !error ? unit : null;

    private Unit? Build()
    {
        Unit? built = type switch
        {
            GenericType.CustomUnit => UnitManager.CreateCustomUnitNoReg(player, id, UnitHideFlag.Hide),
            GenericType.PrefabUnit => design is null ? null : UnitManager.CreatePrefabUnitNoReg(player, name, -1, -1, UnitHideFlag.Hide),
            _ => BuildSimple(levelBase, starBase),
        };
        if (built != null && !built.isError && type != GenericType.Base) built.name += $".{player.playerId}";
        return built;
    }

    private SimpleUnit BuildSimple(int level, int star) => UnitManager.CreateSimpleUnitNoReg(
        player, type == GenericType.Base ? player.playerBase!.name : name, level, star, UnitHideFlag.Hide);

    private Unit? Place(Unit? built)
    {
        error = built == null || built.isError;
        if (built == null) return null;
        built.sceneObject.SetParent(modelPos.Living());
        built.sceneObject.localPosition = Vector3.zero;
        return built;
    }

    /// <summary>The name under which tables and texts know it; for what is built from parts, that of the hull.</summary>
    public string genericName => type switch
    {
        GenericType.CustomUnit => design?.GetMainFrameName() ?? "",
        GenericType.PrefabUnit => design?.GetMainFrameName() ?? PrefabUnitDefine.GetMainFrameName(name),
        _ => name,
    };

    /// <summary>What this one is called.</summary>
    public string unitAgentNameText => type switch
    {
        GenericType.BaseSkill => KestLocalization.GetCore("Skill", name),
        GenericType.CustomUnit => player.customUnits?.Get(id)?.nickName ?? "",
        GenericType.PrefabUnit => KestLocalization.GetNullIfNull(KestLocalization.Core, "PrefabUnitAgent", name)
            ?? KestLocalization.GetCore("MainFrameDefaultUnitAgent", genericName),
        _ => OptionalText("UnitAgent", name) is { Length: > 0 } agent ? agent : KestLocalization.GetCore("Unit", name),
    };

    /// <summary>What its kind is called.</summary>
    public string unitTypeNameText => type switch
    {
        GenericType.Unit => KestLocalization.GetCore("Unit", name),
        GenericType.CustomUnit or GenericType.PrefabUnit => KestLocalization.GetCore("MainFrameUnit", genericName),
        _ => KestLocalization.Get("GenericType", type.ToString()),
    };

    /// <summary>The unit's part in a battle, such as Attack or Support; empty when it has none.</summary>
    public string positionCategory => type switch
    {
        GenericType.Unit or GenericType.Turret => QXUnitConfigDefine.Get(name)?.mainPosition ?? "",
        GenericType.CustomUnit or GenericType.PrefabUnit => PartDefine.GetCategoryMain(genericName),
        _ => "",
    };

    /// <summary>A few words on what it is good at; empty when there are none.</summary>
    public string subMark => isAssembled ? AssembleUnitSubMark(genericName) : OptionalText("UnitSubMark", name);

    public static string AssembleUnitSubMark(string mfName) => OptionalText("MainFrameSubMark", mfName);

    public static string AssembleUnitSubMarkTextDesc(string mfName) =>
        AssembleUnitSubMark(mfName) is { Length: > 0 } mark ? KestLocalization.FormatType("Default", "DefinitionHelpTextFormat", mark) : "";

    /// <summary>What a hull is good for, below its mark if it has one.</summary>
    public static string AssembleUnitDesc(string mfName) =>
        (AssembleUnitSubMarkTextDesc(mfName) is { Length: > 0 } mark ? $"{mark}\n" : "") + OptionalText("MainFrameDesc", mfName);

    /// <summary>A text of the core file that need not be there.</summary>
    internal static string OptionalText(string type, string key) => KestLocalization.GetEmptyIfNull(KestLocalization.Core, type, key);
}
