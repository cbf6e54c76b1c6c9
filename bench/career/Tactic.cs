namespace Bench;

/// <summary>What the player of a career does in a lane battle.</summary>
internal enum Tactic
{
    Idle,

    /// <summary>He leaves everything to the automatic builder.</summary>
    Builder,

    /// <summary>He also casts the base's skill whenever it is ready.</summary>
    BuilderAndSkill,

    /// <summary>He sends all ships down the middle lane himself, and casts the skill.</summary>
    OneLane,
}
