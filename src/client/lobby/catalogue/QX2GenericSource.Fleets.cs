/*
 * Answers whether an entry serves in the standard, cruise or P5v5 fleets, asking the player's
 * fleet data anew each time. The answers depend on isInFleet, so what the player doesn't own
 * counts as unused, and missing fleet data gives false.
 */
namespace Game;

/// <content>The fleets in which it serves.</content>
public partial class QX2GenericSource
{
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

    /// <summary>
    /// True only if another fleet has the unit and this one doesn't: with the unit in fleets 1 and
    /// 2, asking for 1 gives false and asking for 3 gives true.
    /// </summary>
    public bool IsInOtherCruiseUse(DataCruiseFleet fleet) => isInCruiseUse && !IsInCruiseUse(fleet);

    public bool IsInP5v5Use(DataP5v5Fleet fleet) => isInFleet && type == GenericType.CustomUnit && fleet.IsCustomUnitInUse(id);

    public bool IsInOtherP5v5Use(DataP5v5Fleet fleet) => isInP5v5Use && !IsInP5v5Use(fleet);
}
