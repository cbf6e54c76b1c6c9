namespace Sounds;

/// <summary>One note from its beginning until it has died away, for both ears.</summary>
internal sealed class Note
{
    private const double common = -20;

    public float[] left { get; }
    public float[] right { get; }

    /// <summary>Makes it as loud as all others, so that a score alone says who leads.</summary>
    public Note(float[] left, float[] right)
    {
        var gain = (float)Math.Pow(10, (common - Loudness.Of(left, right).loudest) / 20);
        this.left = [.. left.Select(sample => sample * gain)];
        this.right = left == right ? this.left : [.. right.Select(sample => sample * gain)];
    }
}
