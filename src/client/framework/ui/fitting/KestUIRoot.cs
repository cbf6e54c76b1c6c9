namespace Game;

/// <summary>Stands at the top of a user interface and tells which camera sees it.</summary>
public sealed class KestUIRoot : Component
{
    /// <summary>None for an interface that lies on the screen.</summary>
    [Authored] public Camera? uiCamera;

    [Authored] public UIRect? uiRoot;
}
