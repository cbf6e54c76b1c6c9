namespace Game;

/// <summary>What an attack is made of and what it is strong against; an attack carries several.</summary>
[Flags]
public enum DamageType
{
    Normal = 0,

    AntiMini = 1 << 1,
    AntiLight = 1 << 2,
    AntiMiddle = 1 << 3,
    AntiHeavy = 1 << 4,
    AntiSuper = 1 << 5,
    AntiBuilding = 1 << 6,
    AntiShield = 1 << 7,
    AntiArmor = 1 << 8,

    Kinetic = 1 << 9,
    Energy = 1 << 10,
    Explosive = 1 << 11,
    Particle = 1 << 12,
    Quantum = 1 << 13,

    /// <summary>Alone, it passes by defence, resistance and bonuses.</summary>
    Real = 1 << 14,
}
