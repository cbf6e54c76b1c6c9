/*
 * Publishes the interface root through a static instance set on creation, from which QXLobbyMain
 * reaches the page manager; an engine reset clears it.
 */
namespace Game;

/// <summary>The root of the lobby's interface.</summary>
public sealed class QXLobbyUI : Component
{
    [Authored] public LobbyPageManager pageManager = null!;
    [Authored] public UIRect rootUI = null!;

    static QXLobbyUI() => Engine.OnReset(() => instance = null);

    public static QXLobbyUI? instance { get; private set; }

    protected override void OnCreate() => instance = this;
}
