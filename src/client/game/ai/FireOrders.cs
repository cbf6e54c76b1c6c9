namespace Game;

/// <summary>How an AI pulls the trigger of its unit.</summary>
internal static class FireOrders
{
    /// <summary>Holds the trigger down or lets it go.</summary>
    internal static void FireIf(this Unit unit, bool fires) => unit.Fire(fires ? FireControl.Hold : FireControl.Release);
}
