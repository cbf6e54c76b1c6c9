namespace Game;

/// <summary>Whether a state ends by itself after its time: never, on every visit, or only once.</summary>
public enum AutoNext
{
    No = 0,
    Always = 1,
    Once = 2,
}
