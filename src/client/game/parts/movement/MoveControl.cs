namespace Game;

/// <summary>The drive commands.</summary>
public enum MoveControl
{
    Forward, Brake, Backward, None,
}
