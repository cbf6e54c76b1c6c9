namespace Game;

/// <summary>How a unit got a buff; a dispel takes several at once.</summary>
[Flags]
public enum BuffGetMode
{
    /// <summary>The default of the buff's class.</summary>
    Unknown = 0,

    Normal = 2,
    Aura = 4,
    SkillPassive = 8,
    Special = 16,
}
