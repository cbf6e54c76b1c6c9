/*
 * Hands out units, reusing pooled ones where it can. For simple and prefab units, a create method
 * asks the pool by class, name, player and whether there is a creator; a hit is brought to the
 * wanted level and reinitialised, a miss is built and run through Init, and both end in Register.
 * Custom units are built each time. The NoReg methods skip both pool and registration. New units
 * get their id before Init runs.
 */
namespace Game;

/// <content>Makes units, or takes them from the pool.</content>
public partial class UnitManager
{
    /// <summary>Ids go on from 0 after this many.</summary>
    private const int ID_RANGE = 10_000_000;

    private static int unitCounter;
    private static int unitIdCounter;

    public static SimpleUnit CreateSimpleUnit(PlayerData player, string name, int level, int star, bool useAttackDistance2)
    {
        // The pattern covers an empty pool too: no unit means building one and returning early, so
        // the code below handles only reused units.
        if (TakeFromPool(new PoolKey(UnitClass.Simple, name, player.playerId, hasCreator: false)) is not SimpleUnit unit)
        {
            unit = NewSimple(player, name);
            unit.Init(player, name, level, star, useAttackDistance2, UnitHideFlag.Normal, null, false);
            return Register(unit);
        }
        var isOtherLevel = level != unit.part.levelBase || star != unit.part.star;
        Renew(unit, isOtherLevel, level, star, useAttackDistance2);
        return Register(unit);
    }

    /// <summary>A unit that another one made, and that gets what this one gives to its creations.</summary>
    public static SimpleUnit CreateSimpleUnitByCreator(
        PlayerData player, string name, int level, int star, Unit? creator, bool additionalUseCreatorDriver)
    {
        // With no creator the key equals that of CreateSimpleUnit, so both share pooled units;
        // those made by a creator are kept apart from them.
        if (TakeFromPool(new PoolKey(UnitClass.Simple, name, player.playerId, creator != null)) is not SimpleUnit unit)
        {
            unit = NewSimple(player, name);
            // A new unit follows its creator's choice of attack distance, and has the flag off
            // when there is none.
            var useAttackDistance2 = creator != null && creator.useAttackDistance2;
            unit.Init(player, name, level, star, useAttackDistance2, UnitHideFlag.Normal, creator, additionalUseCreatorDriver);
            return Register(unit);
        }
        if (level != unit.part.levelBase || star != unit.part.star) unit.SetLevel(level, star, true);
        unit.Reinit();
        return Register(unit);
    }

    public static SimpleUnit CreateSimpleUnitSummoned(PlayerData player, string name, int level, int star, Unit summoner) =>
        CreateSimpleUnitByCreator(player, name, level, star, summoner, true);

    /// <summary>For bases, editors and previews.</summary>
    public static SimpleUnit CreateSimpleUnitNoReg(PlayerData player, string name, int level, int star, UnitHideFlag unitHideFlag)
    {
        var unit = NewSimple(player, name);
        unit.Init(player, name, level, star, false, unitHideFlag, null, false);
        unit.unmanager = true;
        return unit;
    }

    public static PrefabUnit CreatePrefabUnit(PlayerData player, string name, int level, int star, bool useAttackDistance2)
    {
        if (TakeFromPool(new PoolKey(UnitClass.Prefab, name, player.playerId, hasCreator: false)) is not PrefabUnit unit)
        {
            unit = NewAssembled<PrefabUnit>(name);
            unit.Init(player, name, level, star, useAttackDistance2, UnitHideFlag.Normal);
            return Register(unit);
        }
        // A pooled unit without a root part has no level to compare, so it counts as different.
        var isOtherLevel = unit.rootPart == null || level != unit.rootPart.level || star != unit.rootPart.star;
        Renew(unit, isOtherLevel, level, star, useAttackDistance2);
        return Register(unit);
    }

    public static PrefabUnit CreatePrefabUnitNoReg(PlayerData player, string name, int level, int star, UnitHideFlag unitHideFlag)
    {
        var unit = NewAssembled<PrefabUnit>(name);
        unit.Init(player, name, level, star, false, unitHideFlag);
        return unit;
    }

    public static CustomUnit CreateCustomUnit(PlayerData player, int id, bool useAttackDistance2)
    {
        var unit = NewAssembled<CustomUnit>($"{id}");
        unit.Init(player, id, useAttackDistance2, UnitHideFlag.Normal);
        return Register(unit);
    }

    public static CustomUnit CreateCustomUnitNoReg(PlayerData player, int id, UnitHideFlag unitHideFlag)
    {
        var unit = NewAssembled<CustomUnit>($"{id}");
        unit.Init(player, id, false, unitHideFlag);
        return unit;
    }

    /// <summary>The unit that was just made, or none when its records are damaged; what there is of it is destroyed then.</summary>
    internal static T? IfSound<T>(T unit) where T : Unit
    {
        // For an assembled unit isError means there is no root part, as after a design whose
        // rootId is 0.
        if (!unit.isError) return unit;
        unit.unmanager = true;
        unit.ForceFree();
        return null;
    }

    /// <summary>Brings a unit from the pool to what is asked for; it is recalculated only when it differs.</summary>
    private static void Renew(Unit unit, bool isOtherLevel, int level, int star, bool useAttackDistance2)
    {
        if (isOtherLevel)
        {
            // Stored without recalculating, because SetLevel on the next line runs the full
            // Recalc. The flag must be set first for that to take it into account.
            unit.SetUseAttackDistance2(useAttackDistance2, false);
            unit.SetLevel(level, star, true);
        }
        else if (useAttackDistance2 != unit.useAttackDistance2)
        {
            unit.SetUseAttackDistance2(useAttackDistance2, true);
        }
        // Runs even when nothing differed, since a unit from the pool still carries the state of
        // its last use.
        unit.Reinit();
    }

    private static T NewAssembled<T>(string name) where T : AssembleUnit
    {
        var unit = new SceneObject("Loading_" + name, unitNode).Add<T>();
        unit.id = NextId();
        return unit;
    }

    private static int NextId()
    {
        var id = unitIdCounter;
        // After 9,999,999 the next id is 0, so an id is unique only among units made within one
        // such round.
        unitIdCounter = (unitIdCounter + 1) % ID_RANGE;
        return id;
    }

    private static SimpleUnit NewSimple(PlayerData player, string name)
    {
        SimpleUnitDefine.GetModelRef(name, out var modelName, out var scale, out var color);
        // Falls back in two stages: an empty model name becomes the unit's name, and a name
        // unknown to InfoModel gets the prefix. A unit "Foo" with neither ends up as
        // "SimpleUnit/Foo".
        if (modelName == "") modelName = name;
        if (InfoModel.GetIfHas(modelName) is null) modelName = "SimpleUnit/" + modelName;
        var model = Model.CreateModel(modelName, player.faction, color, scale, "");
        model.NewforSimpleUnit();
        model.sceneObject.SetParent(unitNode, keepWorld: false);
        PutOnTop(model);
        // The unit sits on the model's own scene object, whereas NewAssembled makes a separate one
        // for the parts to hang from.
        var unit = model.sceneObject.GetOrAdd<SimpleUnit>();
        unit.New(model);
        unit.id = NextId();
        return unit;
    }

    /// <summary>Later units are drawn over earlier ones.</summary>
    private static void PutOnTop(Model model)
    {
        using var renderers = Scratch<Renderer>.Rent();
        model.sceneObject.GetAllInChildren(renderers.list, inactive: true);
        foreach (var renderer in renderers.list)
            if (renderer.sortingLayer == SortingLayer.Unit) renderer.sortingOrder += unitCounter * QXConst.sortLayerUnitRange;
        // Starts over after 10,000 units, which bounds the sorting order; the unit after that is
        // drawn beneath the earlier ones again.
        unitCounter = (unitCounter + 1) % 10_000;
    }
}
