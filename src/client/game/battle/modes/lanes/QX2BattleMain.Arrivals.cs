namespace Game;

/// <content>Where a ship appears whose place isn't free yet.</content>
public partial class QX2BattleMain
{
    /// <summary>How close ships may appear, as a share of their radii.</summary>
    private const float arrivalDistance = 0.9f;

    /// <summary>How far behind the start line there is room; beyond it lies the base.</summary>
    private const float arrivalRoom = 350;

    /// <summary>Ships stand still while they appear, so one that comes to the same place waits behind them.</summary>
    private static Vector3 BehindOthers(Unit unit, int lane, Vector3 place)
    {
        var back = unit.playerId == 0 ? -1 : 1;
        var end = back * (QXBattle.battleStartPosY + arrivalRoom);
        while (place.y * back < end * back && InTheWay(unit, lane, place) is { } other)
            place.y = back * Math.Min((other.position.y + back * Distance(unit, other)) * back, end * back);
        return place;
    }

    private static Unit? InTheWay(Unit unit, int lane, Vector3 place)
    {
        foreach (var ai in QXBattle.chlUnits![unit.playerId][lane])
        {
            var other = ai.unit;
            var distance = Distance(unit, other) * 0.99f;
            if (other != unit && !other.isDie && KestDir2D.DistanceSqr(other.position, place) < distance * distance) return other;
        }
        return null;
    }

    private static float Distance(Unit one, Unit other) => (one.boundRadius + other.boundRadius) * arrivalDistance;
}
