namespace Game;

/// <summary>What a shake moves.</summary>
public enum CameraShakeTarget
{
    Position, Rotation,
}

public sealed partial class BattleCamera
{
    /// <summary>How a shake comes and goes; the numbers say when it is strongest, in percent of its life.</summary>
    public enum CameraShakeAmplitudeCurve { Constant, FadeInOut25, FadeInOut50, FadeInOut75 }

    private static readonly Curve[] curves = [Curve.Parse("0:1,1:1"), Curve.Parse("0:0,0.25:1,1:0"), Curve.Parse("0:0,0.5:1,1:0"), Curve.Parse("0:0,0.75:1,1:0")];

    private static Curve CurveOf(CameraShakeAmplitudeCurve curve) =>
        Enum.IsDefined(curve) ? curves[(int)curve] : throw new ArgumentException("Unknown enum.", nameof(curve));

    /// <summary>One shake that runs: a walk over smooth noise.</summary>
    public sealed class ShakeInfo(float amplitude, float frequency, float duration, CameraShakeTarget target, Curve amplitudeOverLifetimeCurve)
    {
        private readonly Vector2[] places = [RandomPlace(), RandomPlace(), RandomPlace()];
        private float age;

        public readonly CameraShakeTarget target = target;

        /// <summary>How far it moves the camera in this frame.</summary>
        public Vector3 noise { get; private set; }

        private static Vector2 RandomPlace() => new(EngineRandom.Range(-32f, 32f), EngineRandom.Range(-32f, 32f));

        public bool IsAlive() => age < duration;

        public void Update()
        {
            var step = Time.step * frequency;
            foreach (ref var place in places.AsSpan()) place += new Vector2(step, step);
            var strength = amplitude * amplitudeOverLifetimeCurve.At(age / duration);
            noise = new Vector3(Noise.Perlin(places[0]) - 0.5f, Noise.Perlin(places[1]) - 0.5f, Noise.Perlin(places[2]) - 0.5f) * strength;
            age += Time.step;
        }
    }
}
