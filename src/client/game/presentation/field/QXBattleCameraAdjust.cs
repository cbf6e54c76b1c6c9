namespace Game;

/// <summary>Fits the camera of a battle into the screen above the controls.</summary>
public sealed class QXBattleCameraAdjust : Component
{
    /// <summary>The share of the screen that is left to the controls.</summary>
    private const float controlsPart = 0.125f;

    /// <summary>How many pixels at the lower edge may be covered without moving anything.</summary>
    private const float leastInset = 9;

    /// <summary>Half the height that it sees.</summary>
    [Authored] public float cameraSize = 2150;

    /// <summary>How much more it sees above where something of the device covers the top.</summary>
    [Authored] public float iphoneCameraOffset = 80;

    protected override void OnCreate()
    {
        if (sceneObject.Get<Camera>() is { } camera) Set(camera);
    }

    public void Set(Camera camera)
    {
        var free = Screen.safeArea;
        var inset = free.y > leastInset ? free.y : 0;
        var bottom = float.Lerp(inset / Screen.height, 1, controlsPart);
        var offset = free.yMax < Screen.height ? iphoneCameraOffset : 0;
        camera.viewport = new Rect(0, bottom, 1, 1 - bottom);
        camera.halfHeight = cameraSize + offset;
        if (camera.sceneObject.Get<BattleCamera>() is { } mover) mover.InitPosition(new Vector3(0, offset, camera.sceneObject.position.z));
    }
}
