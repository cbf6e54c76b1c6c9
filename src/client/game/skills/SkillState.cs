namespace Game;

/// <summary>Where a skill or a sustained weapon is in its cycle.</summary>
public enum SkillState
{
    Casting, Cooldown, Ready,
}
