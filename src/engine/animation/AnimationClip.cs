namespace Orrery;

/// <summary>One animation: curves that move parts of a template together.</summary>
public sealed class AnimationClip
{
    [Authored] public string name { get; set; } = "";
    [Authored] public float seconds { get; set; } = 1;
    [Authored] public bool loop { get; set; }

    /// <summary>The name of a number of its animator by which its speed is multiplied.</summary>
    [Authored] public string speedParameter { get; set; } = "";

    [Authored] public List<AnimationTrack> tracks { get; set; } = [];

    /// <summary>Sets everything as it is after a share of the length.</summary>
    internal void Show(float share)
    {
        foreach (var track in tracks) track.Show(share);
    }
}
