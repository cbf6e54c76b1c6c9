/*
 * Holds a unit's movement class, move speed, turn rate and acceleration. The move speed is an
 * object that clears itself and makes its own text, so Clear and ToMoveSpeedText pass straight
 * through to it. The others are plain fields, and the movement class starts as Light.
 */
using System.Xml;

namespace Game;

/// <summary>The engine values of a unit, summed over its parts.</summary>
public sealed class EngineMainInfo
{
    public MoveType moveType = MoveType.Light;
    public readonly PartAttributeIntInfo moveSpeed = new("moveSpeed", "MoveSpeed", 0);

    /// <summary>Degrees a second.</summary>
    public float rotateSpeed;

    public float acceleration;

    public void Clear() => moveSpeed.Clear();
    public void Add(EngineSubInfo sub, bool isMain) => throw new NotImplementedException();
    public void LoadChar(Part? part) => throw new NotImplementedException();
    public void LoadInfo(XmlElement? infoNode) => throw new NotImplementedException();
    public void Apply(Unit unit) => throw new NotImplementedException();
    public void ToInfoText(PartShowContentCollector pi) => throw new NotImplementedException();
    public string ToMoveSpeedText() => moveSpeed.ToTextString();
}
