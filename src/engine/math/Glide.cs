namespace Orrery;

/// <summary>Numbers that follow a target softly, without ever swinging past it.</summary>
public static class Glide
{
    /// <summary>The next value on the way; it arrives in about the given time. The speed has to be kept from frame to frame.</summary>
    public static float To(float value, float target, ref float speed, float time, float step)
    {
        var pull = 2 / time;
        var fade = MathF.Exp(-pull * step);
        var gap = value - target;
        var push = (speed + pull * gap) * step;
        speed = (speed - pull * push) * fade;
        return target + (gap + push) * fade;
    }

    public static Vector3 To(Vector3 value, Vector3 target, ref Vector3 speed, float time, float step) => new(
        To(value.x, target.x, ref speed.x, time, step), To(value.y, target.y, ref speed.y, time, step),
        To(value.z, target.z, ref speed.z, time, step));
}
