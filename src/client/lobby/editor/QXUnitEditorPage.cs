namespace Game;

/// <summary>Stand-in: the page of the ship editor, over which parts are dragged.</summary>
public class QXUnitEditorPage : LobbyPagePanel
{
    public static QXUnitEditorPage? instance { get; private set; }

    protected override void OnCreate() => instance = this;
}
