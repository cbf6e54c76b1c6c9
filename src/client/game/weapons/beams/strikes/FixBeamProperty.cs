namespace Game;

/// <summary>How the <see cref="FixBeam"/> on its object looks.</summary>
public sealed class FixBeamProperty : Component
{
    /// <summary>Real seconds that a shot shows.</summary>
    [Authored] public float PlayDuration;
    [Authored] public List<Texture> BeamFrames = [];

    /// <summary>How often the picture repeats on one unit of the way.</summary>
    [Authored] public float beamScale;

    /// <summary>The picture runs along the beam, so fast.</summary>
    [Authored] public bool AnimateUV;
    [Authored] public float UVTime;

    /// <summary>How far it may reach past the point where it strikes.</summary>
    [Authored] public float fxOffset;
}
