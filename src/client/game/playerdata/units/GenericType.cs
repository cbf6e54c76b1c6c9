namespace Game;

/// <summary>The kinds of things that a player puts into a fleet.</summary>
public enum GenericType
{
    Unit, BaseSkill, Turret, Base, CustomUnit, PrefabUnit,
}
