namespace Game;

/// <summary>A group of breathing lights that tell by pace and colour what a missile is about to do.</summary>
public sealed class Drone2Effect : Effect
{
    private List<SpriteColor> lights = [];
    private List<SpriteDrone> drones = [];

    protected override void OnCreate()
    {
        lights = sceneObject.GetAllInChildren<SpriteColor>();
        drones = sceneObject.GetAllInChildren<SpriteDrone>();
    }

    public override void Init(Color color, Model? model)
    {
        foreach (var light in lights) light.SetColor(color);
    }

    public override void Play(string playKey) => Reset();
    public override void Reset() => lights.ForEach(static light => light.Show());
    public override void Stop() => lights.ForEach(static light => light.Hide());

    /// <summary>The colour of fast drones; it counts from their next change of pace on.</summary>
    public void SetColorFast(Color color) => drones.ForEach(drone => drone.SetColorFast(color));
    public void SetColorSlow(Color color) => drones.ForEach(drone => drone.SetColorSlow(color));

    public void SetDurationFast() => drones.ForEach(static drone => drone.SetDurationFast());
    public void SetDurationNormal() => drones.ForEach(static drone => drone.SetDurationNormal());
    public void SetDurationSlow() => drones.ForEach(static drone => drone.SetDurationSlow());
}
