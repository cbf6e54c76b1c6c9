namespace Game;

/// <summary>Stands on a root object of a page's scene, and hands the page what it needs of that scene.</summary>
public class LobbyPageSceneBridge : Component
{
    [Authored] public SceneObject? goWorldObject;
}
