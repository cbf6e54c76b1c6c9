namespace Game;

/// <summary>Lets the picture of a panel, and those of its edges, repeat instead of being stretched.</summary>
public sealed class PanelImageTile : Component
{
    [Authored] public float tilePixels = 32;

    /// <summary>The panel has the children Left, Right, Top and Bottom.</summary>
    [Authored] public bool hasEdgeImage;

    protected override void OnStart()
    {
        var tiles = sceneObject.uiRect!.size / tilePixels;
        Repeat(sceneObject, tiles.x, tiles.y);
        if (!hasEdgeImage) return;
        Repeat(sceneObject.Find("Left")!, 1, tiles.y - 1);
        Repeat(sceneObject.Find("Right")!, 1, tiles.y - 1);
        Repeat(sceneObject.Find("Top")!, tiles.x - 1, 1);
        Repeat(sceneObject.Find("Bottom")!, tiles.x - 1, 1);
    }

    private static void Repeat(SceneObject image, float across, float up) => image.Get<RawImage>()!.uvRect = new Rect(0, 0, across, up);
}
