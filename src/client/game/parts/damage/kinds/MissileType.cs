namespace Game;

/// <summary>How a missile finds its way.</summary>
public enum MissileType
{
    Error, Normal, Guide, Trace, GuideAuto,
}
