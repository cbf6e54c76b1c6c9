namespace Game;

/// <summary>Puts the ships of a five-versus-five fleet on the field, in two rows of three.</summary>
public sealed class QXBattleP5v5PlayerBuilding(int playerId, int[] customUnits)
{
    internal const int rowLength = 3;

    /// <summary>Between the rows, and between the ships of a row.</summary>
    private const float spacing = 1200;

    public static QXBattleP5v5PlayerBuilding CreateBuildling(PlayerData player, DataP5v5Fleet dataFleet) =>
        new(player.playerId, [.. dataFleet.customUnits]);

    public IEnumerator<Wait> CreateUnits()
    {
        foreach (var (slot, id) in customUnits.Index())
        {
            if (id <= 0) continue;
            QXBattleP5v5Main.instance!.CreateCustomUnit(playerId, 0, id, PlaceOf(slot), slot);
            yield return Wait.frame;
        }
    }

    private Vector3 PlaceOf(int slot)
    {
        var depth = QXBattleP5v5Main.battleP5v5StartPosY + slot / rowLength * spacing;
        return new Vector3((slot % rowLength - 1) * spacing, playerId == 0 ? -depth : depth);
    }
}
