namespace Game;

/// <summary>The layers behind a map, from the farthest on.</summary>
public enum BackgroundLayer { BL0, BL1, BL2, BL3 }

/// <summary>Base of what goes along with the map's camera, the more the farther away it seems.</summary>
public abstract class ParallaxLayer : Component
{
    [Authored] public BackgroundLayer layer;

    /// <summary>By layer: the share of the camera's way that it goes, and its depth.</summary>
    [Authored] public float[] layerRel = [0.985f, 0.95f, 0.9f, 0.8f], layerZ = [2900, 2850, 2850, 2850];

    protected float share => layerRel[(int)layer];
    protected float depth => layerZ[(int)layer];

    protected abstract void Follow(Vector3 camera);

    protected override void OnLateStep() => InitPosition();

    /// <summary>Takes its place at once.</summary>
    public void InitPosition()
    {
        if (QXWorldMapCamera.current != null) Follow(QXWorldMapCamera.current.sceneObject.position);
    }
}

/// <summary>A layer at a fixed depth.</summary>
public sealed class QXWorldMapBackground2 : ParallaxLayer
{
    protected override void Follow(Vector3 camera) => sceneObject.localPosition = new Vector3(1.05f * camera.x, camera.y * share, depth);
}

/// <summary>A layer that keeps its distance from the camera.</summary>
public sealed class QXWorldMapBackground3D : ParallaxLayer
{
    protected override void Follow(Vector3 camera) =>
        sceneObject.localPosition = new Vector3(camera.x * share, camera.y * share, camera.z + depth);
}

/// <summary>A thing that follows only up and down, from where it was put.</summary>
public sealed class QXWorldMapBackgroundLayerMover : ParallaxLayer
{
    private float orignY;

    public QXWorldMapBackgroundLayerMover() => layerRel = [0.9f, 0.7f, 0.5f, 0.2f];

    protected override void OnCreate() => orignY = sceneObject.position.y;
    protected override void Follow(Vector3 camera) => sceneObject.position = sceneObject.position with { y = camera.y * share + orignY };
}
