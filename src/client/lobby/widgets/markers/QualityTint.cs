namespace Game;

/// <summary>Gives all images below it the colour of a quality; each keeps its alpha.</summary>
public sealed class QualityTint : Component
{
    [Authored] public int quality;

    protected override void OnCreate()
    {
        foreach (var image in sceneObject.GetAllInChildren<Image>(inactive: true))
            image.color = PartQuality.GetColor(quality).WithAlpha(image.color.a);
    }
}
