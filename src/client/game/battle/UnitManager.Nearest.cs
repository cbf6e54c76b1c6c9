namespace Game;

public partial class UnitManager
{
    /// <summary>The living units of a player near another one, the nearest first; the list is good until the next such question.</summary>
    public static List<Unit> GetNearestUnits(Unit from, int playerId, float radius, bool checkChannel, Func<Unit, bool>? unitCheckFunc) => throw new NotImplementedException();

    public static List<Unit> GetNearestUnits(
        Vector3 pos, int playerId, float radius, bool checkChannel, int channel, Func<Unit, bool>? unitCheckFunc) => throw new NotImplementedException();

    public static Unit? GetNearestUnit(Unit from, int playerId, float radius, bool checkChannel, Func<Unit, bool>? unitCheckFunc) => throw new NotImplementedException();

    public static Unit? GetNearestUnit(
        Vector3 position, int playerId, float radius, bool checkChannel, int channel, Func<Unit, bool>? unitCheckFunc) => throw new NotImplementedException();
}
