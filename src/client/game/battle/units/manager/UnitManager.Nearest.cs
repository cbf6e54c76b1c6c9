/*
 * Answers which units of a player lie within a radius of a place, as a list sorted by distance or
 * as the single nearest one. The overloads that take a unit use its position and channel and leave
 * that unit out; those that take a point leave nobody out and get the channel from the caller.
 * Collect and Nearest both walk the list from GetUnits and compare squared distances. Collect
 * fills two static lists that its calls share.
 */
using System.Runtime.InteropServices;

namespace Game;

/// <content>Finds the units near a place.</content>
public partial class UnitManager
{
    private static readonly List<Unit> found = [];
    private static readonly List<float> distances = [];

    /// <summary>The living units of a player near another one, the nearest first; the list is good until the next such question.</summary>
    public static List<Unit> GetNearestUnits(Unit from, int playerId, float radius, bool checkChannel, Func<Unit, bool>? unitCheckFunc) =>
        Collect(from.position, from, playerId, radius, checkChannel, from.channel, unitCheckFunc);

    public static List<Unit> GetNearestUnits(
        Vector3 pos, int playerId, float radius, bool checkChannel, int channel, Func<Unit, bool>? unitCheckFunc) =>
        Collect(pos, null, playerId, radius, checkChannel, channel, unitCheckFunc);

    public static Unit? GetNearestUnit(Unit from, int playerId, float radius, bool checkChannel, Func<Unit, bool>? unitCheckFunc) =>
        Nearest(from.position, from, playerId, radius, checkChannel, from.channel, unitCheckFunc);

    public static Unit? GetNearestUnit(
        Vector3 position, int playerId, float radius, bool checkChannel, int channel, Func<Unit, bool>? unitCheckFunc) =>
        Nearest(position, null, playerId, radius, checkChannel, channel, unitCheckFunc);

    private static List<Unit> Collect(
        Vector3 pos, Unit? except, int playerId, float radius, bool checkChannel, int channel, Func<Unit, bool>? unitCheckFunc)
    {
        // A unitCheckFunc must not ask for a list itself, or it would empty this one while it is
        // being filled.
        found.Clear();
        distances.Clear();
        for (var node = GetUnits(playerId).First; node is not null; node = node.Next)
        {
            var distance = Distance(node.Value, pos, except, checkChannel, channel);
            // With a radius of 5 the limit is 25, so a unit exactly 5 away is out. The negated
            // test also rejects NaN, and infinity even if the radius is infinite.
            if (!(distance < radius * radius) || unitCheckFunc?.Invoke(node.Value) == false) continue;
            found.Add(node.Value);
            distances.Add(distance);
        }
        // Sorts the distances as keys and moves the units along with them, which needs both lists
        // to match index by index.
        CollectionsMarshal.AsSpan(distances).Sort(CollectionsMarshal.AsSpan(found));
        return found;
    }

    private static Unit? Nearest(
        Vector3 pos, Unit? except, int playerId, float radius, bool checkChannel, int channel, Func<Unit, bool>? unitCheckFunc)
    {
        Unit? nearest = null;
        var best = radius * radius;
        for (var node = GetUnits(playerId).First; node is not null; node = node.Next)
        {
            var distance = Distance(node.Value, pos, except, checkChannel, channel);
            // Of two units equally far away the earlier registered one stays. The check runs only
            // for a unit that would beat the best so far.
            if (distance < best && unitCheckFunc?.Invoke(node.Value) != false) (nearest, best) = (node.Value, distance);
        }
        return nearest;
    }

    /// <summary>The square of a unit's distance; infinite for one that doesn't count.</summary>
    private static float Distance(Unit unit, Vector3 pos, Unit? except, bool checkChannel, int channel)
    {
        if (unit == null || ReferenceEquals(unit, except) || !unit.isAlive) return float.PositiveInfinity;
        return checkChannel && unit.channel != channel ? float.PositiveInfinity : KestDir2D.DistanceSqr(unit.position, pos);
    }
}
