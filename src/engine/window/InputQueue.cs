namespace Orrery;

/// <summary>What the player did, in its order, until the events of the next frame are made from it.</summary>
internal static class InputQueue
{
    private static readonly Queue<InputEvent> waiting = [];

    static InputQueue() => Engine.OnReset(waiting.Clear);

    internal static void Add(InputEvent input) => waiting.Enqueue(input);

    internal static bool TryTake(out InputEvent input) => waiting.TryDequeue(out input);
}
