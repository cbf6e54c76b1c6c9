/*
 * Moves both columns together, 500 units outwards when hidden and back to their first positions
 * when shown. Show and Hide ignore a repeated call by means of inShow, and pass time and delay on
 * to the scripts' side button manager.
 */
namespace Game;

/// <summary>The two columns of buttons that slide in at the sides of pages that want them. A negative time means the usual one.</summary>
public sealed class LobbySideButtonMainPanel : Component
{
    private const float usualTime = 0.25f;
    private const float hiddenDistance = 500;

    [Authored] public UIRect rightSideButton = null!;
    [Authored] public UIRect leftActivityButton = null!;

    private bool inShow;
    private float orignX1;
    private float orignX2;

    protected override void OnCreate()
    {
        (orignX1, orignX2) = (rightSideButton.anchoredPosition.x, leftActivityButton.anchoredPosition.x);
        // Needs both resting positions, so it follows their reading.
        Slide(hiddenDistance, 0, 0);
    }

    public void Show(float time, float delay)
    {
        if (inShow) return;
        inShow = true;
        if (time < 0) time = usualTime;
        Slide(0, time, delay);
        KestLuaClient.Call("LobbyMainSideButtonManager.Show", time, delay);
    }

    public void Hide(float time, float delay)
    {
        if (!inShow) return;
        inShow = false;
        if (time < 0) time = usualTime;
        Slide(hiddenDistance, time, delay);
        // An immediate hide isn't passed on to the scripts; a negative time has become 0.25 by now
        // and is.
        if (time > 0) KestLuaClient.Call("LobbyMainSideButtonManager.Hide", time, delay);
    }

    private void Slide(float outwards, float time, float delay)
    {
        // Outwards is right for one column and left for the other: from 20 and -20 they go to 520
        // and -520.
        Move(rightSideButton, orignX1 + outwards, time, delay);
        Move(leftActivityButton, orignX2 - outwards, time, delay);
    }

    private static void Move(UIRect column, float x, float time, float delay)
    {
        Tweens.Kill(column);
        var way = Tweens.MoveAnchoredX(column, x, time).Delay(delay).Unscaled();
        // A zero time takes effect within the call, whatever the delay.
        if (time == 0) way.Complete();
    }
}
