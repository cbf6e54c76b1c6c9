namespace Game;

/// <summary>What one icon wants of glows, and what it has got so far.</summary>
public sealed class QualityEffectCreateTask(UIRect parent)
{
    private const int starsPerLevel = 5;

    public readonly UIRect parent = parent;
    public int quality;
    public int star;
    public SceneObject? effectQuality;
    public SceneObject? effectStarUp;

    internal int starLevel => StarLevelOf(quality, star);

    internal static int StarLevelOf(int quality, int star) => quality == 0 ? 0 : star / starsPerLevel;
}
