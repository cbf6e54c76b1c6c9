namespace Orrery;

/// <summary>Lets many small sprites fly from its object; sizes, ways and speeds grow with the object's scale.</summary>
public sealed class ParticleSystem : Renderer
{
    private Burst[] ownBursts = [];
    private string burstText = "";
    private Particle[] particles = [];
    private int count;

    /// <summary>The time of the present round; below zero while the delay lasts.</summary>
    private float clock;
    private float due;
    private Vector2 lastPlace;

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

    private void Begin()
    {
        isEmitting = true;
        clock = -delay;
        due = 0;
        lastPlace = sceneObject.position;
    }

    protected override void OnLateStep()
    {
        var step = Time.step * simulationSpeed;
        if (step <= 0) return;
        Move(step);
        if (isEmitting) Emit(step);
        lastPlace = sceneObject.position;
    }

    private void Move(float step)
    {
        var slowing = MathF.Max(0, 1 - drag * step);
        for (var i = 0; i < count; i++)
        {
            ref var p = ref particles[i];
            p.age += step;
            if (p.age >= p.life)
            {
                p = particles[--count];
                i--;
                continue;
            }
            p.speed = (p.speed + gravity * step) * slowing;
            p.place += p.speed * step;
            p.angle += p.spin * step;
        }
    }

    private void Emit(float step)
    {
        var from = MathF.Max(0, clock);
        clock += step;
        if (clock < 0) return;
        due += rate * MathF.Min(step, clock);
        var whole = (int)due;
        due -= whole;
        Add(whole, step);
        while (true)
        {
            foreach (var burst in ownBursts)
                if (burst.time >= from && burst.time < clock) Add(burst.count, 0);
            if (clock < duration) return;
            isEmitting = loop && duration > 0;
            if (!isEmitting) return;
            clock -= duration;
            from = 0;
        }
    }

    /// <summary>Adds particles, evenly spread over the way that the object has come in this step.</summary>
    private void Add(int many, float step)
    {
        many = Math.Min(many, maxParticles - count);
        if (many <= 0) return;
        if (count + many > particles.Length) MakeRoom(count + many);
        Vector2 here = sceneObject.position;
        for (var i = 0; i < many; i++)
        {
            var ago = (i + 0.5f) / many * step;
            var p = Make();
            if (worldSpace && step > 0) p.place += (lastPlace - here) * (ago / step);
            p.place += p.speed * ago;
            p.age = ago;
            particles[count++] = p;
        }
    }

    /// <summary>Takes at once the room that rate and bursts will need, so that it doesn't grow bit by bit in later frames.</summary>
    private void MakeRoom(int needed)
    {
        var expected = (int)(rate * (loop ? life.max : MathF.Min(life.max, duration))) + 1;
        foreach (var burst in ownBursts) expected += burst.count;
        Array.Resize(ref particles, Math.Min(maxParticles, Math.Max(Math.Max(needed, expected), particles.Length * 2)));
    }

    private Particle Make()
    {
        var (place, way) = DrawStart();
        var p = new Particle
        {
            place = place,
            speed = way * speed.Draw(),
            life = MathF.Max(0.001f, life.Draw()),
            size = startSize.Draw(),
            angle = startAngle.Draw(),
            spin = spin.Draw(),
            color = startColor.Draw(),
        };
        if (!worldSpace) return p;
        p.place = sceneObject.ToWorld(p.place);
        p.speed = sceneObject.Direction(p.speed);
        p.size *= MathF.Abs(sceneObject.worldScale.x);
        p.angle += sceneObject.angle;
        return p;
    }

    private static float Spread(float most) => LookRandom.Range(-most, most);

    /// <summary>Draws the place and the way of a new particle, in the space of the object.</summary>
    private (Vector2 place, Vector2 way) DrawStart()
    {
        var way = Angle.Direction(Spread(arc));
        switch (shape)
        {
            case ParticleShape.Cone: return (new Vector2(Spread(shapeRadius), 0), way);
            case ParticleShape.Box: return (new Vector2(Spread(shapeSize.x / 2), Spread(shapeSize.y / 2)), way);
            case ParticleShape.Point: return (Vector2.zero, way);
            default:
                var distance = shape == ParticleShape.Ring ? 1 : MathF.Sqrt(LookRandom.value);
                return (way * (shapeRadius * distance), way);
        }
    }

    public override Bounds bounds
    {
        get
        {
            if (count == 0) return new Bounds(sceneObject.position, default);
            Vector2 min = particles[0].place, max = min;
            for (var i = 0; i < count; i++)
            {
                var p = particles[i];
                min = new Vector2(MathF.Min(min.x, p.place.x - p.size / 2), MathF.Min(min.y, p.place.y - p.size / 2));
                max = new Vector2(MathF.Max(max.x, p.place.x + p.size / 2), MathF.Max(max.y, p.place.y + p.size / 2));
            }
            var (middle, reach) = ((min + max) / 2, (max - min) / 2);
            return worldSpace ? new Bounds(new Vector3(middle.x, middle.y, sceneObject.position.z), reach) : BoundsOf(middle, reach);
        }
    }

    internal override void Draw(QuadBatch batch)
    {
        if (count == 0 || sprite == null) return;
        if (worldSpace) batch.PlaceInWorld(sceneObject.position.z);
        else batch.Place(sceneObject);
        batch.Use(sprite.texture, material);
        for (var i = 0; i < count; i++) Draw(batch, particles[i], sprite.rect);
    }

    private void Draw(QuadBatch batch, in Particle p, Rect part)
    {
        var course = p.age / p.life;
        var half = p.size / 2 * (sizeOverLife?.At(course) ?? 1);
        if (half <= 0) return;
        var up = stretch > 0 && p.speed != Vector2.zero ? p.speed.normalized : Angle.Direction(p.angle);
        var color = colorOverLife is null ? p.color : p.color * colorOverLife.At(course);
        batch.AddTurned(p.place, new Vector2(up.y, -up.x) * half, up * (half + p.speed.length * stretch / 2), part, color);
    }
}
