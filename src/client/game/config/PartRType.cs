namespace Game;

/// <summary>The kinds among which a random part is drawn.</summary>
public enum PartRType
{
    WeaponHeavy, WeaponLight, ModuleSkill, ShieldGen, Armor, ModuleNormal,
}
