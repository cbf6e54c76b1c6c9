namespace Orrery;

/// <summary>Lets many small sprites fly from its object; sizes, ways and speeds grow with the object's scale.</summary>
public sealed partial class ParticleSystem : Renderer
{
    private Burst[] ownBursts = [];
    private string burstText = "";

    [Authored] public Sprite? sprite { get; set; }

    /// <summary>Seconds of one round of emission.</summary>
    [Authored] public float duration { get; set; } = 5;
    [Authored] public bool loop { get; set; } = true;
    [Authored] public bool playOnEnable { get; set; } = true;

    /// <summary>Seconds before the first particle.</summary>
    [Authored] public float delay { get; set; }

    /// <summary>Particles a second.</summary>
    [Authored] public float rate { get; set; } = 10;

    /// <summary>Times of a round at which many particles come at once, written "0:30,0.5:10".</summary>
    [Authored]
    public string bursts
    {
        get => burstText;
        set => (burstText, ownBursts) = (value, Burst.ParseAll(value));
    }

    [Authored] public int maxParticles { get; set; } = 1000;

    [Authored] public FloatRange life { get; set; } = 1;
    [Authored] public FloatRange speed { get; set; } = 100;
    [Authored] public FloatRange startSize { get; set; } = 20;
    [Authored] public FloatRange startAngle { get; set; } = 0;

    /// <summary>Degrees a second.</summary>
    [Authored] public FloatRange spin { get; set; } = 0;
    [Authored] public StartColor startColor { get; set; } = Color.white;

    [Authored] public ParticleShape shape { get; set; } = ParticleShape.Cone;
    [Authored] public float shapeRadius { get; set; } = 1;
    [Authored] public Vector2 shapeSize { get; set; } = Vector2.one;

    /// <summary>The angle of the cone to each side, or the part of a circle around +y, in degrees.</summary>
    [Authored] public float arc { get; set; } = 25;

    [Authored] public Curve? sizeOverLife { get; set; }
    [Authored] public Gradient? colorOverLife { get; set; }
    [Authored] public Vector2 gravity { get; set; }

    /// <summary>The part of its speed that a particle loses in a second.</summary>
    [Authored] public float drag { get; set; }

    /// <summary>Lengthens particles along their way, by this many seconds of it.</summary>
    [Authored] public float stretch { get; set; }

    /// <summary>Whether particles that have left stay where they are when the object moves.</summary>
    [Authored] public bool worldSpace { get; set; } = true;
    [Authored] public float simulationSpeed { get; set; } = 1;

    /// <summary>Whether it still emits, or will once its delay is over.</summary>
    public bool isEmitting { get; private set; }

    /// <summary>Whether it or a system below it emits or has particles left.</summary>
    public bool isAlive
    {
        get
        {
            using var all = Scratch<ParticleSystem>.Rent();
            sceneObject.GetAllInChildren(all.list);
            foreach (var system in all.list)
                if (system.isEmitting || system.count > 0) return true;
            return false;
        }
    }

    /// <summary>Starts a new round, also in all systems below it.</summary>
    public void Play(bool withChildren = true) => ForAll(withChildren, system => system.Begin());

    /// <summary>Ends the emission; what flies lives on unless it shall be cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        ForAll(withChildren, system => system.isEmitting = false);
        if (clear) Clear(withChildren);
    }

    public void Clear(bool withChildren = true) => ForAll(withChildren, system => system.count = 0);

    private void ForAll(bool withChildren, Action<ParticleSystem> action)
    {
        using var all = Scratch<ParticleSystem>.Rent();
        if (withChildren) sceneObject.GetAllInChildren(all.list);
        else all.list.Add(this);
        foreach (var system in all.list) action(system);
    }

    internal override void OnTakenIn()
    {
        base.OnTakenIn();
        if (playOnEnable) Begin();
    }

    internal override void OnTakenOut()
    {
        base.OnTakenOut();
        isEmitting = false;
        count = 0;
    }
}
