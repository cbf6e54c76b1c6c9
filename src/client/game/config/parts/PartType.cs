namespace Game;

/// <summary>The kinds of parts.</summary>
public enum PartType
{
    MainFrame, Weapon, ShieldGen, Armor, Module, Base, Extend, SimpleUnit, Error,
}
