namespace Game;

/// <summary>The first scene until there are battles: ships on patrol, and a button that sends out more of them.</summary>
public sealed class Parade : Component
{
    [Authored] public List<SceneObject> ships { get; set; } = [];
    [Authored] public SceneObject? orbit { get; set; }
    [Authored] public Text? count { get; set; }
    [Authored] public AudioSource? sound { get; set; }

    private int launched;

    public void MC_Launch()
    {
        var ship = SceneObject.Instantiate(ships[launched++ % ships.Count], orbit);
        var patrol = ship.Add<Patrol>();
        patrol.radius = new Vector2(EngineRandom.Range(200f, 480f), EngineRandom.Range(120f, 420f));
        patrol.seconds = EngineRandom.Range(8f, 20f);
        patrol.begin = EngineRandom.value;
        if (count != null) count.text = $"<color=#FFD060>{launched}</color> launched · 已出发 <color=#FFD060>{launched}</color> 艘";
        if (sound != null && sound.clip != null) sound.PlayOneShot(sound.clip);
    }
}
