/*
 * Measures and draws the living particles, the first count entries of the array. With worldSpace
 * their places are world coordinates and only the depth comes from the object; otherwise they lie
 * in the object's own space and are placed through it.
 */
namespace Orrery;

/// <content>How its particles look.</content>
public sealed partial class ParticleSystem
{
    public override Bounds bounds
    {
        get
        {
            // Without particles there is no first place to start from, so the box shrinks to the
            // object's position.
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
        // How much of its life is over, from 0 to 1, as both curves expect.
        var course = p.age / p.life;
        var half = p.size / 2 * (sizeOverLife?.At(course) ?? 1);
        if (half <= 0) return;
        // A stretched particle points along its flight, and its own angle counts only when it
        // stands still or isn't stretched.
        var up = stretch > 0 && p.speed != Vector2.zero ? p.speed.normalized : Angle.Direction(p.angle);
        var color = colorOverLife is null ? p.color : p.color * colorOverLife.At(course);
        // The first vector is up turned a quarter clockwise. At speed 100 a stretch of 0.1 adds 5
        // at each end.
        batch.AddTurned(p.place, new Vector2(up.y, -up.x) * half, up * (half + p.speed.length * stretch / 2), part, color);
    }
}
