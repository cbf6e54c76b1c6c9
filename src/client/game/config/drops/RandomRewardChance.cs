using System.Xml.Serialization;

namespace Game;

/// <summary>How often an entry of a table of random rewards is drawn, and from when on. The MF level tells how lucky a battle is.</summary>
public abstract class RandomRewardChance
{
    /// <summary>The weight; below 0 the entry takes what the others leave of 100.</summary>
    [XmlAttribute] public float prob;

    /// <summary>The weight from MF level 100 on; at 200 it moves as far again. Below 0 it stays.</summary>
    [XmlAttribute] public float probMFExp = -1;

    /// <summary>The lowest MF level and content level.</summary>
    [XmlAttribute] public int MFReq, CLevelReq;

    [XmlAttribute] public RandomGetUserLimitType limitType;

    public float GetProb(int MFLevel)
    {
        if (prob < 0 || probMFExp < 0) return prob;
        var steps = Math.Clamp(MFLevel, 0, QXConst.MaxExMFLevel) / QXConst.MaxMFLevel;
        return prob + steps * (probMFExp - prob);
    }

    internal bool IsReached(int MFLevel, int CLevel) => MFLevel >= MFReq && CLevel >= CLevelReq;
}
