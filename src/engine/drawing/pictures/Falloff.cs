namespace Orrery;

/// <summary>
/// How the strength of a round light sinks from 1 in its middle to 0 at its edge: evenly between two circles, given in fractions of its radius.
/// </summary>
public sealed record Falloff(float near, float nearStrength, float far, float farStrength);
