namespace Game;

/// <summary>A larger area that takes the taps for its child "MissionIcon".</summary>
public sealed class QXMissionIconClickHelper : Component, IPointerDown, IPointerUp
{
    private QXMissionIcon _missionIcon = null!;

    protected override void OnCreate() => _missionIcon = sceneObject.Find("MissionIcon")!.Get<QXMissionIcon>()!;

    public void OnPointerDown(PointerEvent e) => _missionIcon.OnPointerDown(e);
    public void OnPointerUp(PointerEvent e) => _missionIcon.OnPointerUp(e);
}
