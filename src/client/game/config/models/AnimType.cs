namespace Game;

/// <summary>Whether an animation plays once or until it is stopped.</summary>
public enum AnimType
{
    OneTime, Loop,
}
