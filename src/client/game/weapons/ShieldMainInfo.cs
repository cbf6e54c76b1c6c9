/*
 * Collects the shield values of a whole unit, so that Add can take in the ShieldSubInfo of a part
 * and Apply can pass the result to a Shield. Radius and offset exist three times: as read from the
 * table, as taken from the main frame, and as the plain fields without a suffix. Keeping the
 * sources apart means that neither overwrites the other.
 */
using System.Xml;

namespace Game;

/// <summary>The shield values of a unit, gathered from its parts.</summary>
public sealed class ShieldMainInfo
{
    public float shieldRadiusX;
    public float shieldRadiusY;
    public float shieldOffsetX;
    public float shieldOffsetY;

    /// <summary>From the table; 0 leaves it to the main frame.</summary>
    public float shieldRadiusXFromInfo;

    public float shieldRadiusYFromInfo;
    public float shieldOffsetXFromInfo;
    public float shieldOffsetYFromInfo;
    public float shieldRadiusXFromMainframe;
    public float shieldRadiusYFromMainframe;
    public float shieldOffsetXFromMainframe;
    public float shieldOffsetYFromMainframe;

    /// <summary>The unit has a shield generator.</summary>
    public bool shieldEnable;

    /// <summary>
    /// The attribute objects are readonly and live as long as this object, so references to them
    /// stay valid while their contents change.
    /// </summary>
    public readonly PartAttributeInt shieldHp = new("shieldHp", "ShieldHp", 0);
    public readonly PartAttributeInt shieldDefence = new("shieldDefence", "ShieldDefence", 0);
    public readonly PartAttributeInt shieldRps = new("shieldRps", "ShieldRps", 0);
    public readonly ResistanceListInfo resistanceListInfo = new();
    public int shieldExtraMedicAdd;
    public int shieldExtraMedicAddDps;
    public float shieldExtraMedicAddPercent;

    public void LoadInfo(XmlElement? element) => throw new NotImplementedException();
    public void AdjustInfoFromMainFrameModel(Unit unit) => throw new NotImplementedException();
    /// <summary>
    /// Only ever sets the flag, so calling it for several generators has the same effect as calling
    /// it once.
    /// </summary>
    public void ShieldEnable() => shieldEnable = true;
    public void Add(ShieldSubInfo other, bool isMain) => throw new NotImplementedException();
    public void LoadChar(Part? part) => throw new NotImplementedException();
    public void Apply(Shield? shield, Unit? unit, float genericLevel) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void ToInfoText(PartShowContentCollector collector) => throw new NotImplementedException();
    /// <summary>
    /// The three text methods leave the formatting to the attribute, so a change to its
    /// ToTextString shows in all of them.
    /// </summary>
    public string ToHpText() => shieldHp.ToTextString();
    public string ToDefenceText() => shieldDefence.ToTextString();
    public string ToRpsText() => shieldRps.ToTextString();
}
