namespace Game;

/// <summary>Lets the camera of a battle glide to its place, and shakes it.</summary>
public sealed class BattleCamera : Component
{
    /// <summary>By <see cref="CameraShakeAmplitudeCurve"/>.</summary>
    private static readonly Curve[] curves =
    [
        Curve.Parse("0:1,1:1"), Curve.Parse("0:0,0.25:1,1:0"), Curve.Parse("0:0,0.5:1,1:0"), Curve.Parse("0:0,0.75:1,1:0"),
    ];

    public float smoothDampTime = 0.025f;
    public readonly List<ShakeInfo> shakes = [];

    private Vector3 _position;
    private bool _positionInit;
    private Vector3 smoothDampPositionVelocity;
    private Vector3 smoothDampRotationVelocity;

    static BattleCamera() => Engine.OnReset(() => instance = null);

    public static BattleCamera? instance { get; private set; }

    protected override void OnCreate()
    {
        instance = this;
        if (!_positionInit) _position = sceneObject.position;
    }

    /// <summary>Puts it somewhere at once.</summary>
    public void InitPosition(Vector3 p)
    {
        sceneObject.position = p;
        _position = p;
        _positionInit = true;
    }

    /// <summary>Lets it glide to a place, at the distance that it has.</summary>
    public void MovePosition(Vector3 p) => _position = new Vector3(p.x, p.y, _position.z);

    public static bool DistanceLessThan(Vector3 p, float distance) =>
        instance != null && KestDir2D.DistanceLessThan(p, instance._position, distance);

    /// <summary>The shake of an explosion.</summary>
    public static void Shake()
    {
        if (instance != null) instance.AddShake();
    }

    public void AddShake() =>
        Add(amplitude: 50, frequency: 20, duration: 1, CameraShakeTarget.Position, CameraShakeAmplitudeCurve.FadeInOut25);

    public void Add(float amplitude, float frequency, float duration, CameraShakeTarget target, CameraShakeAmplitudeCurve curve) =>
        Add(amplitude, frequency, duration, target, CurveOf(curve));

    /// <summary>The amplitude is in world units or degrees; the curve fades it over the life of the shake, from 0 to 1.</summary>
    public void Add(float amplitude, float frequency, float duration, CameraShakeTarget target, Curve curve) =>
        shakes.Add(new ShakeInfo(amplitude, frequency, duration, target, curve));

    private static Curve CurveOf(CameraShakeAmplitudeCurve curve) =>
        Enum.IsDefined(curve) ? curves[(int)curve] : throw new ArgumentException("Unknown enum.", nameof(curve));

    protected override void OnStep()
    {
        var place = _position;
        var turn = Vector3.zero;
        foreach (var shake in shakes)
        {
            shake.Update();
            if (shake.target == CameraShakeTarget.Position) place += shake.noise;
            else turn += shake.noise;
        }
        shakes.RemoveAll(static shake => !shake.IsAlive());
        sceneObject.position = Glide.To(sceneObject.position, place, ref smoothDampPositionVelocity, smoothDampTime, Time.step);
        var angles = sceneObject.localAngles;
        // Each axis takes the shorter way.
        turn = angles + new Vector3(Angle.Between(angles.x, turn.x), Angle.Between(angles.y, turn.y), Angle.Between(angles.z, turn.z));
        sceneObject.localAngles = Glide.To(angles, turn, ref smoothDampRotationVelocity, smoothDampTime, Time.step);
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    /// <summary>How a shake comes and goes; the numbers say when it is strongest, in percent of its life.</summary>
    public enum CameraShakeAmplitudeCurve { Constant, FadeInOut25, FadeInOut50, FadeInOut75 }

    /// <summary>How a shake changes with the distance from its cause; those of the battle are felt alike everywhere.</summary>
    public enum CameraShakeAmplitudeOverDistanceCurve { Constant, LinearFadeIn, LinearFadeOut }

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

/// <summary>What a shake moves.</summary>
public enum CameraShakeTarget
{
    Position, Rotation,
}
