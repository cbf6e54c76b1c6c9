using System.Xml;

namespace Game;

/// <summary>How long a weapon waits before its first shot, so that not all of a fleet fire at once.</summary>
internal static class InitialDelay
{
    /// <summary>From 0 on, a part of the period; below 0, a random part up to this one.</summary>
    internal static float Draw(XmlElement? info, float period, float defaultPart)
    {
        var part = KestXmlUtils.ReadAttrFloat(info, "initFireCD", defaultPart);
        if (part >= 0) return period * MathF.Min(part, 1);
        return period * KestRandom.Range(0, part < -1 ? 1 : -part);
    }
}
