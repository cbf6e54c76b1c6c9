namespace Game;

/// <summary>A drag from a button to a lane. What is dragged hangs above the finger, and where it hangs is where it aims.</summary>
internal sealed class LaneDrag(SceneObject preview, float depth)
{
    private const float lift = 400;
    private const int noLane = -1;

    /// <summary>The lane that was lit at the last step.</summary>
    private int lane = noLane;

    private static QX2BattlePlayUI screen => QX2BattlePlayUI.instance!;

    internal void Begin(PointerEvent e)
    {
        lane = noLane;
        preview.SetActive(true);
        Follow(e);
    }

    internal void Step(PointerEvent e)
    {
        Follow(e);
        screen.ShowChannelAreas();
        lane = LaneUnder(e);
    }

    /// <summary>Whether it ends on the lane that was lit; with the lane, and where the finger is in the field.</summary>
    internal bool Drop(PointerEvent e, out int onLane, out Vector3 finger)
    {
        Follow(e);
        onLane = lane;
        finger = FieldPoint(e);
        return !e.isLost && lane != noLane && LaneUnder(e) == lane && !QXBattle.isGameQuit;
    }

    internal void End()
    {
        preview.SetActive(false);
        screen.HideChannelAreas();
    }

    /// <summary>Where a skill or unit aims when the finger is at a point of the field.</summary>
    internal static Vector3 Above(Vector3 finger) => finger + new Vector3(0, lift);

    private void Follow(PointerEvent e)
    {
        var aim = Above(FieldPoint(e));
        preview.position = new Vector3(aim.x, aim.y, depth);
    }

    private static int LaneUnder(PointerEvent e)
    {
        if (QX2ChannelArea.At(Above(FieldPoint(e))) is not { } area) return noLane;
        area.Highlight(true);
        return area.channelIdx;
    }

    private static Vector3 FieldPoint(PointerEvent e) => (Vector2)Camera.main!.ToWorld(e.position);
}
