namespace Game;

/// <summary>Fits the content of a canvas into the safe part of the screen.</summary>
public sealed class KestUIScreenAdjust : Component
{
    protected override void OnStart() => Adjust(Screen.safeArea);

    internal void Adjust(Rect safe)
    {
        var covered = Screen.size - new Vector2(safe.width, safe.height);
        var part = covered.x < 1 && covered.y < 1 ? new Rect(0, 0, 1, 1) : SafeView.Share(safe);
        var rect = sceneObject.uiRect!;
        rect.Fill();
        (rect.anchorMin, rect.anchorMax) = (new Vector2(part.xMin, part.yMin), new Vector2(part.xMax, part.yMax));
    }
}
