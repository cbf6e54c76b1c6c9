namespace Game;

/// <summary>What a shake moves.</summary>
public enum CameraShakeTarget
{
    Position, Rotation,
}

/// <content>The numbers of a shake.</content>
public sealed partial class BattleCamera
{
    /// <summary>How a shake comes and goes; the numbers say when it is strongest, in percent of its life.</summary>
    public enum CameraShakeAmplitudeCurve { Constant, FadeInOut25, FadeInOut50, FadeInOut75 }

    /// <summary>How a shake changes with the distance from its cause; those of the battle are felt alike everywhere.</summary>
    public enum CameraShakeAmplitudeOverDistanceCurve { Constant, LinearFadeIn, LinearFadeOut }

    private static readonly Curve[] curves =
    [
        Curve.Parse("0:1,1:1"), Curve.Parse("0:0,0.25:1,1:0"), Curve.Parse("0:0,0.5:1,1:0"), Curve.Parse("0:0,0.75:1,1:0"),
    ];

    private static Curve CurveOf(CameraShakeAmplitudeCurve curve) =>
        Enum.IsDefined(curve) ? curves[(int)curve] : throw new ArgumentException("Unknown enum.", nameof(curve));

    /// <summary>One shake that runs: a walk over smooth noise.</summary>
    public sealed class ShakeInfo
    {
        private readonly Curve amplitudeOverLifetimeCurve;

        /// <summary>Where it stands in the noise, for each axis.</summary>
        private readonly Vector2[] places = new Vector2[3];

        private float amplitude, frequency, duration, timeRemaining;

        public ShakeInfo(float amplitude, float frequency, float duration, CameraShakeTarget target, Curve curve)
        {
            amplitudeOverLifetimeCurve = curve;
            Init(amplitude, frequency, duration, target);
        }

        public CameraShakeTarget target { get; private set; }

        /// <summary>How far it moves the camera in this frame.</summary>
        public Vector3 noise { get; private set; }

        public void Init(float amplitude, float frequency, float duration, CameraShakeTarget target)
        {
            this.amplitude = amplitude;
            this.frequency = frequency;
            this.duration = duration;
            this.target = target;
            Init();
        }

        /// <summary>Begins anew, on another way.</summary>
        public void Init()
        {
            timeRemaining = duration;
            foreach (ref var place in places.AsSpan()) place = new Vector2(LookRandom.Range(-32f, 32f), LookRandom.Range(-32f, 32f));
        }

        public bool IsAlive() => timeRemaining > 0;

        public void Update()
        {
            if (!IsAlive()) return;
            var step = Time.step * frequency;
            foreach (ref var place in places.AsSpan()) place += new Vector2(step, step);
            var strength = amplitude * amplitudeOverLifetimeCurve.At(1 - timeRemaining / duration);
            noise = new Vector3(Noise.Perlin(places[0]) - 0.5f, Noise.Perlin(places[1]) - 0.5f, Noise.Perlin(places[2]) - 0.5f) * strength;
            timeRemaining -= Time.step;
        }
    }
}
