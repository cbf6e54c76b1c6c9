namespace Game;

/// <summary>Fits a further camera like the main one of its battle.</summary>
public sealed class QXBattleCameraAdjustFollower : Component
{
    [Authored] public QXBattleCameraAdjust main = null!;

    protected override void OnCreate() => main.Set(sceneObject.Get<Camera>()!);
}
