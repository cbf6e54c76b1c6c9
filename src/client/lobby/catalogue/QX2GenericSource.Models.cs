namespace Game;

/// <content>Its models, which are built hidden when they are first asked for.</content>
public partial class QX2GenericSource
{
    /// <summary>The model stands in the editor.</summary>
    public bool isShown;

    /// <summary>Where new models are put.</summary>
    public readonly SceneObject? modelPos;

    private Unit? _unit;
    private Unit? _unitBasic;

    /// <summary>A model couldn't be built; it isn't tried again.</summary>
    public bool error { get; private set; }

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
}
