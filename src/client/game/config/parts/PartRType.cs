namespace Game;

/// <summary>The kinds among which a random part is drawn.</summary>
public enum PartRType
{
    WeaponHeavy, WeaponLight, ModuleSkill, ShieldGen, Armor, ModuleNormal,

    /// <summary>How many real kinds stand above.</summary>
    __Count,

    _MainFrame,

    /// <summary>Also no kind at all.</summary>
    _Error,

    /// <summary>In a cost: the kind of the part that it is paid for.</summary>
    __Bind__,
}
