namespace Game;

/// <summary>The button that opens the tester's panel.</summary>
public sealed class ClientDebugPanelEntryButton : Component
{
    [Authored] public ClientDebugPanel debugPanel = null!;

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(debugPanel.Show);
}
