namespace Game;

/// <summary>How a skill is cast.</summary>
public enum SkillMode
{
    /// <summary>Cast when ready; the class decides when the cast ends.</summary>
    Active,

    /// <summary>As active, but the cast also ends after its duration.</summary>
    TriggerCast,

    /// <summary>Always casting, never cooling down.</summary>
    Passive,

    /// <summary>Never cast and never updated.</summary>
    Special,

    /// <summary>Only in tables: keep the mode of the skill's class.</summary>
    _Unknown,
}
