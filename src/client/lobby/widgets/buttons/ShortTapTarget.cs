namespace Game;

/// <summary>Base of the things that answer a short tap, but neither a long press nor a drag of the view behind them.</summary>
public abstract class ShortTapTarget : Component, IPointerDown, IPointerUp
{
    private const float longestTap = 0.5f;
    private const float farthestTap = 12;

    private float pressTime;

    public void OnPointerDown(PointerEvent e) => pressTime = Time.now;

    public void OnPointerUp(PointerEvent e)
    {
        if (Time.now - pressTime <= longestTap && Vector2.Distance(e.position, e.pressPosition) <= farthestTap) OnTap();
    }

    protected abstract void OnTap();
}
