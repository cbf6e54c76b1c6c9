/*
 * Creates the ships of one player's fleet, one a frame, with each ship's place worked out from its
 * slot number and the player's side.
 */
using static Game.QXBattleP5v5Main;

namespace Game;

/// <summary>Puts the ships of a five-versus-five fleet on the field, in two rows of three.</summary>
public sealed class QXBattleP5v5PlayerBuilding(int playerId, int[] customUnits)
{
    internal const int rowLength = 3;

    public static QXBattleP5v5PlayerBuilding CreateBuildling(PlayerData player, DataP5v5Fleet dataFleet) =>
        new(player.playerId, [.. dataFleet.customUnits]);

    public IEnumerator<Wait> CreateUnits()
    {
        foreach (var (slot, id) in customUnits.Index())
        {
            // The slot number, not the count of ships made, gives the place, so an empty slot
            // leaves a gap.
            if (id <= 0) continue;
            QXBattleP5v5Main.instance!.CreateCustomUnit(playerId, 0, id, PlaceOf(slot), slot);
            yield return Wait.frame;
        }
    }

    private Vector3 PlaceOf(int slot)
    {
        // Slot 4 gives row 1, column 1: second row, x = 0.
        var (row, column) = Math.DivRem(slot, rowLength);
        var depth = battleP5v5StartPosY + row * battleP5v5ArrayDistanceY;
        return new Vector3((column - 1) * battleP5v5ArrayDistanceX, playerId == 0 ? -depth : depth);
    }
}
