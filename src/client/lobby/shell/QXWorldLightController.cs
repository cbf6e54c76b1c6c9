namespace Game;

/// <summary>Tells the log about the lights of a world object.</summary>
public sealed class QXWorldLightController : Component
{
    protected override void OnCreate()
    {
        foreach (var light in sceneObject.GetAllInChildren<Light>())
            KestLog.Debug2($"QXWorldLightController report: {QXUtils.TraceName(light.sceneObject)}: type=Point"
                + $", range={Numbers.Text(light.range)}, intensity={Numbers.Text(light.intensity)}");
    }
}
