namespace Orrery;

/// <summary>Numbers that come and go with time.</summary>
public static class Wave
{
    /// <summary>Rises evenly from 0 to 1 in some seconds, falls back in as many, and so on.</summary>
    public static float Triangle(float time, float rise) => 1 - MathF.Abs(time / rise % 2 - 1);
}
