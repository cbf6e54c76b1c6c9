namespace Game;

/// <summary>The nebula behind the endless page, in the colour of the level.</summary>
public sealed class QXEndlessNebula() : DriftingNebula(leastSpeed: 10, mostSpeed: 16, leftEdge: -1300, rightEdge: 1400)
{
    protected override void OnEnable() => Tint(KestColor.HexStrToColor(QXWorldData.endless.colorNebulaColor).WithAlpha(0.7f));
}
