namespace Game;

/// <summary>A page of the lobby that holds a codex.</summary>
public sealed class QXBookPage : LobbyPagePanel
{
    [Authored] public BookMainPanel mainPanel = null!;
}
