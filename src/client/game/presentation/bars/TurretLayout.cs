namespace Game;

/// <summary>How the bars of buildings lie: over a unit as wide as it, or upright beside a turret of one of the players.</summary>
internal static class TurretLayout
{
    private const float turretScale = 1.5f;

    internal static Vector3 OffsetFrom(Vector3 extents, int playerTurretPos) => playerTurretPos < 0 ? new(0, extents.y + 75) : new(-200, 0);

    /// <summary>Places the panel; returns how much longer than in their template the bars are.</summary>
    internal static float Apply(SceneObject panel, Vector3 extents, int playerTurretPos, params ReadOnlySpan<SpriteRenderer?> icons)
    {
        if (playerTurretPos < 0)
        {
            panel.localPosition = new Vector3(7 - extents.x, 0);
            return MathF.Max(extents.x * 2 / 100, 0.5f);
        }
        panel.localPosition = new Vector3(0, 68);
        panel.localAngle = -90;
        foreach (var icon in icons)
            if (icon != null) icon.sceneObject.localAngle = 90;
        return turretScale;
    }
}
