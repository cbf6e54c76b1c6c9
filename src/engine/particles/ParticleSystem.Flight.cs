/*
 * Runs the particles' lives: Begin sets up a round, and each late step first moves the living and
 * then emits new ones. Emit turns rate and bursts into numbers, Add makes room and places them,
 * and Make draws their properties. The living fill the array's first count entries without gaps,
 * in no lasting order.
 */
namespace Orrery;

/// <content>How its particles are born, fly and go out.</content>
public sealed partial class ParticleSystem
{
    private Particle[] particles = [];
    private int count;

    /// <summary>The time of the present round; below zero while the delay lasts.</summary>
    private float clock;
    /// <summary>
    /// The fraction of a particle still owed, carried over so that low rates come out right: 10 a
    /// second at steps of 0.05 gives one every second step.
    /// </summary>
    private float due;
    private Vector2 lastPlace;

    private void Begin()
    {
        isEmitting = true;
        clock = -delay;
        due = 0;
        // Keeps the first particles from being spread along a way the object came before the
        // round.
        lastPlace = sceneObject.position;
    }

    protected override void OnLateStep()
    {
        var step = Time.step * simulationSpeed;
        if (step <= 0) return;
        // Moves before emitting, since Add already gives new particles their age and flight within
        // this step.
        Move(step);
        if (isEmitting) Emit(step);
        lastPlace = sceneObject.position;
    }

    private void Move(float step)
    {
        // Stops at 0, or strong drag in a long step would turn the speed around.
        var slowing = MathF.Max(0, 1 - drag * step);
        for (var i = 0; i < count; i++)
        {
            ref var p = ref particles[i];
            p.age += step;
            if (p.age >= p.life)
            {
                // Fills the gap with the last particle, which hasn't been moved yet, so the index
                // steps back to treat it next.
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
        // Counts only time after the delay: a clock going from -0.1 to 0.2 earns 0.2 seconds of
        // particles.
        due += rate * MathF.Min(step, clock);
        var whole = (int)due;
        due -= whole;
        Add(whole, step);
        while (true)
        {
            foreach (var burst in ownBursts)
                if (burst.time >= from && burst.time < clock) Add(burst.count, 0);
            if (clock < duration) return;
            // A round without length must not repeat, as the clock would never fall and this loop
            // never end.
            isEmitting = loop && duration > 0;
            if (!isEmitting) return;
            // Keeps what ran over: with a duration of 5, 5.1 becomes 0.1, and the next pass fires
            // the new round's bursts from 0 on.
            clock -= duration;
            from = 0;
        }
    }

    /// <summary>Adds particles, evenly spread over the way that the object has come in this step.</summary>
    private void Add(int many, float step)
    {
        // What exceeds the limit is dropped and not made up for later.
        many = Math.Min(many, maxParticles - count);
        if (many <= 0) return;
        if (count + many > particles.Length) MakeRoom(count + many);
        Vector2 here = sceneObject.position;
        for (var i = 0; i < many; i++)
        {
            // Birth times lie in the middle of equal shares: two particles in a step of 0.1 are
            // 0.025 and 0.075 old. Bursts pass a step of 0 and start at the object with age 0.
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
        // Rate times longest life is about how many fly at once: 10 a second living 2 seconds
        // gives 21 with the spare one, plus bursts.
        var expected = (int)(rate * (loop ? life.max : MathF.Min(life.max, duration))) + 1;
        foreach (var burst in ownBursts) expected += burst.count;
        Array.Resize(ref particles, Math.Min(maxParticles, Math.Max(Math.Max(needed, expected), particles.Length * 2)));
    }

    private Particle Make()
    {
        var (place, way) = DrawStart();
        // Life has a floor above zero because drawing divides age by it.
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
        // Otherwise the object's transform is applied when drawing; world particles take it in
        // once, here, and keep it.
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
                // The root spreads particles evenly over the disc: a quarter of them fall within
                // half the radius, which is a quarter of its area.
                var distance = shape == ParticleShape.Ring ? 1 : MathF.Sqrt(LookRandom.value);
                return (way * (shapeRadius * distance), way);
        }
    }
}
