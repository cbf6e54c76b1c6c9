namespace Game;

/// <summary>Shows how fast build points come back.</summary>
public sealed class QX2BattleBuildPointRecoverText : RecoverText
{
    private const float fullSpeed = 2.5f;

    protected override float StrokesFor(QX2PlayerBuilding building) => building.fullRecoverSpeed / fullSpeed * strokes;
}
