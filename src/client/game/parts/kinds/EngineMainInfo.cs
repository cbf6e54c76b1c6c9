/*
 * Gathers what makes up a unit's speed and hands the result to its Engine. LoadInfo reads the
 * unit's own values, Add takes the share of each part and LoadChar the characteristics; Apply has
 * to come after them, because it sums the shares and copies the totals. Buffs play no part here:
 * the engine adds them when its speed is read.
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

    /// <summary>Only for scripts; ships reach their speed at once.</summary>
    public float acceleration;

    /// <summary>
    /// Empties the move speed only; moveType and rotateSpeed stay until LoadInfo sets them again.
    /// </summary>
    public void Clear() => moveSpeed.Clear();

    /// <summary>The hull brings the base value, other parts raise it.</summary>
    public void Add(EngineSubInfo sub, bool isMain) => moveSpeed.Add(sub.moveSpeed, isMain);

    public void LoadChar(Part? part)
    {
        if (part != null) moveSpeed.LoadChar(part, CharType.MoveSpeedAdd, CharType.MoveSpeedAddPercent);
    }

    public void LoadInfo(XmlElement? infoNode)
    {
        moveSpeed.info = KestXmlUtils.ReadAttrInt(infoNode, "moveSpeed", 0);
        moveType = KestXmlUtils.ReadAttrEnum(infoNode, "moveType", MoveType.Light);
        // Needs moveType from the line before, as the default depends on it: a Heavy unit without
        // a rotateSpeed of its own gets 25.
        rotateSpeed = KestXmlUtils.ReadAttrFloat(infoNode, "rotateSpeed", UsualRotateSpeed(moveType));
    }

    private static float UsualRotateSpeed(MoveType type) => type switch
    {
        MoveType.Mini or MoveType.Special => 60,
        MoveType.Light => 45,
        MoveType.Middle => 35,
        MoveType.Fixed or MoveType.NoBlock => 30,
        MoveType.Heavy => 25,
        MoveType.Super => 15,
        _ => 10,
    };

    /// <summary>Adds up all shares and writes the totals into the unit's engine.</summary>
    public void Apply(Unit unit)
    {
        if (unit.statPoint is not null) moveSpeed.LoadSp(unit, StatGainType.MoveSpeed);
        moveSpeed.SumChar();
        var engine = unit.engine;
        // builtMoveSpeed gets the same value, so that ClearBuffAdds can return to it.
        engine.moveSpeed = engine.builtMoveSpeed = moveSpeed.total * (GlobalCore.useHighSpeed ? HighSpeedFactor(unit) : 1);
        // The floor comes from the total without the high-speed factor: a total of 400 with factor
        // 2 gives a speed of 800 and a floor of 100.
        engine.moveSpeedMin = moveSpeed.total / 4;
        engine.rotateSpeed = rotateSpeed;
        // Rounded up, so 45 gives 12 rather than 11.25.
        engine.rotateSpeedMin = MathF.Ceiling(rotateSpeed * 0.25f);
        engine.moveType = moveType;
    }

    private static int HighSpeedFactor(Unit unit)
    {
        // Assembled units go by the tonnage of their hull, so they need a mainFrame: 9 gives
        // factor 4 and 10 gives 2. Others go by size alone.
        if (!unit.isAssemblyUnit) return unit.unitSize == UnitSize.VeryLarge ? 2 : 1;
        return PartDefine.GetTonnage(unit.mainFrame!.name) <= 9 ? 4 : 2;
    }

    public void ToInfoText(PartShowContentCollector pi)
    {
        if (moveSpeed.total > 0) pi.Add(moveSpeed, false);
    }

    public string ToMoveSpeedText() => moveSpeed.ToTextString();
}
