namespace Game;

/// <summary>A chest beside a mission; it takes presses, and they lead to nothing.</summary>
public sealed class QXChestIcon : Component, IPointerDown
{
    public int missionId { get; private set; }
    public bool isHardMode { get; private set; }
    public bool clickStart { get; private set; }

    public void Init(int missionId, bool isHardMode) => (this.missionId, this.isHardMode) = (missionId, isHardMode);
    public void OnPointerDown(PointerEvent e) => clickStart = true;
}
