/*
 * Holds a cruise fleet as arrays indexed by slot and later puts its ships on the field.
 * CreateBuildling fills the arrays from the fleet's data; CreateUnits then reads them as a
 * routine, first the single custom or prefab ships, then the groups of simple units. Both take
 * their places from PlacesOf, which moves a block of rows to the slot's center and turns it
 * towards the enemy. Since counts decides how many places a slot has, it must be filled before
 * units are created.
 */
using static Game.QXBattleCruiseMain;

namespace Game;

/// <summary>Turns the five slots of a cruise fleet into ships, each slot a group around its place.</summary>
public sealed class QXCruisePlayerBuilding(PlayerData player)
{
    private const int slotCount = DataCruiseFleet.battleCruiseUnitArraySlotCount;
    private const int scatter = 25;
    private const int unitsPerFrame = 3;

    /// <summary>Where each slot stands, in distances between slots and facing the enemy: middle, front, left, right, back.</summary>
    private static readonly Vector2[] slotOffsets = [new(0, 0), new(0, 1), new(-1, 0.5f), new(1, 0.5f), new(0, -1)];

    /// <summary>By the number of ships: how many stand in each row, the front row first.</summary>
    private static readonly int[][] arrayLineCount =
    [
        [], [1], [2], [1, 2], [1, 2, 1], [2, 1, 2], [1, 2, 3], [2, 3, 2], [3, 2, 3], [2, 3, 4], [3, 4, 3], [4, 3, 4], [3, 4, 5],
        [4, 5, 4], [3, 4, 3, 4], [4, 5, 6], [3, 4, 5, 4], [3, 4, 3, 4, 3], [4, 3, 4, 3, 4], [3, 4, 5, 4, 3], [2, 3, 4, 5, 6],
        [3, 4, 5, 4, 5], [5, 6, 5, 6], [3, 4, 5, 6, 5], [4, 5, 6, 5, 4], [3, 4, 5, 6, 7], [4, 5, 6, 5, 6], [5, 6, 5, 6, 5],
        [6, 5, 6, 5, 6], [5, 6, 7, 6, 5], [6, 5, 6, 7, 6], [4, 5, 6, 5, 6, 5], [6, 7, 6, 7, 6], [5, 6, 5, 6, 5, 6],
        [3, 4, 5, 6, 5, 6, 5], [6, 5, 6, 5, 6, 7], [3, 4, 5, 6, 7, 6, 5], [5, 6, 7, 6, 7, 6], [5, 6, 5, 6, 5, 6, 5],
        [6, 7, 6, 7, 6, 7], [5, 6, 5, 6, 5, 6, 7],
    ];

    /// <summary>
    /// These arrays share the slot as index. A slot may hold a custom ship together with simple
    /// units, and then both use the one number in counts.
    /// </summary>
    public readonly DataGenericUnit?[] simpleUnits = new DataGenericUnit?[slotCount];
    public readonly DataGenericUnit?[] prefabUnits = new DataGenericUnit?[slotCount];
    public readonly int[] customUnits = new int[slotCount];
    public readonly int[] counts = new int[slotCount];
    public readonly int playerId = player.playerId;
    public readonly int faction = player.faction;

    /// <summary>
    /// Counted anew by each run of CreateUnits: one for each custom or prefab ship, and the whole
    /// group where the simple unit is a boss.
    /// </summary>
    public int bossCount;

    private static QXBattleCruiseMain main => QXBattleCruiseMain.instance!;

    /// <summary>A slot that can't be filled is a fault of the data; the slots before it stay.</summary>
    public static QXCruisePlayerBuilding CreateBuildling(PlayerData player, DataCruiseFleet dataFleet)
    {
        var building = new QXCruisePlayerBuilding(player);
        // The try encloses the whole loop, so the first slot that throws also leaves all later
        // slots empty. The caller gets the building in either case.
        try
        {
            for (var slot = 0; slot < slotCount; slot++) building.Fill(slot, dataFleet);
        }
        catch (Exception error)
        {
            GameClient.SetClientDataLogicError($"QXPlayerCruiseFleet:CreateBuildling fail : {error.Message}", error.StackTrace);
        }
        return building;
    }

    public IEnumerator<Wait> CreateUnits()
    {
        bossCount = 0;
        // Runs for all slots before the first yield, so the assembled ships don't wait for the
        // groups.
        for (var slot = 0; slot < slotCount; slot++) CreateAssembled(slot);
        var started = 0;
        for (var slot = 0; slot < slotCount; slot++)
        {
            if (simpleUnits[slot] is not { } info) continue;
            if (QXUtils.IsBoss(info.name)) bossCount += counts[slot];
            foreach (var place in PlacesOf(slot))
            {
                var shift = new Vector3(KestRandom.Range(-scatter, scatter), KestRandom.Range(-scatter, scatter));
                main.StartRoutine(main.CreateUnit(playerId, 0, info, place + shift, slot));
                // The count runs on across slots: with groups of 2 and 4 ships, the pauses come
                // after the first ship of the second group and after its last.
                if (++started % unitsPerFrame == 0) yield return Wait.frame;
            }
        }
    }

    private void Fill(int slot, DataCruiseFleet fleet)
    {
        var wanted = fleet.counts?.ElementAtOrDefault(slot) ?? 0;
        // A custom ship sets the count to 1, but a prefab or simple unit in the same slot
        // overwrites it below.
        if (fleet.customUnits.ElementAtOrDefault(slot) > 0)
        {
            customUnits[slot] = fleet.customUnits[slot];
            counts[slot] = 1;
        }
        // A prefab goes before a simple unit; the name in units is only looked at when the slot
        // has no prefab.
        if (fleet.prefabUnits?.ElementAtOrDefault(slot) is { Length: > 0 } prefab)
        {
            var design = player.prefabUnits!.Get(prefab) ?? throw new KeyNotFoundException($"no prefab unit {prefab}");
            prefabUnits[slot] = design.ToGenericData();
            counts[slot] = Math.Max(wanted, 1);
        }
        else if (fleet.units.ElementAtOrDefault(slot) is { Length: > 0 } name)
        {
            simpleUnits[slot] = player.units!.Get(name) ?? throw new KeyNotFoundException($"Get dataGenericUnit fail,name={name}");
            // Without a positive number in the fleet's data, the size of the group follows from
            // the unit's name and the points for the fleet's level.
            counts[slot] = wanted > 0 ? wanted : QXUtils.GetArrayCount(name, ConfigCruise._.ArrayBuildPointBase.Get(fleet.level, 0));
        }
    }

    private void CreateAssembled(int slot)
    {
        var id = customUnits[slot];
        var prefab = prefabUnits[slot];
        if (id <= 0 && prefab is null) return;
        bossCount++;
        var place = PlacesOf(slot).First();
        // A custom ship wins over a prefab in the same slot, and only one of the two is created.
        if (id > 0) Guard("CreateCustomUnit", $"id={id}", () => main.CreateCustomUnit(playerId, 0, id, place));
        else Guard("CreatePrefabUnit", $"prefabName={prefab!.name}", () => main.CreatePrefabUnit(playerId, 0, prefab, place));
    }

    private void Guard(string operation, string unit, Action create) =>
        Guarded.Run($"QXCruisePlayerBuilding.{operation} error:playerId={Numbers.Text(playerId)} {unit}", create);

    private IEnumerable<Vector3> PlacesOf(int slot)
    {
        var forward = playerId == 0 ? 1 : -1;
        // Measured towards the enemy from the middle of the field, so a slot further forward is
        // less negative. The front slot of player 0 stands at y = distance - start, that of player
        // 1 at start - distance.
        var depth = slotOffsets[slot].y * battleCruiseArrayDistanceY - battleCruiseStartPosY;
        var center = new Vector3(slotOffsets[slot].x * battleCruiseArrayDistanceX, forward * depth);
        var group = CreateArrayPosition(faceUp: playerId == 0, counts[slot], battleCruiseArraySize);
        // The rows may offer more places than there are ships; the surplus is cut off at the end
        // of the back row.
        return group.Take(counts[slot]).Select(place => center + place);
    }

    /// <summary>At least so many places in a square around the origin, row by row from the front and from left to right.</summary>
    public static List<Vector3> CreateArrayPosition(bool faceUp, int count, float size)
    {
        // The table's entry for 0 has no rows, and Max would throw on it.
        if (count < 1) return [];
        var rows = count < arrayLineCount.Length ? arrayLineCount[count] : AlternatingRows(count);
        // Row 0 lies at a negative distance from the middle, so a negative gap puts it on top when
        // facing up. Three ships facing up in size 90 stand in rows of 1 and 2: the front one at y
        // = 22.5, the others at y = -22.5 and x = -22.5 and 22.5.
        var rowGap = (faceUp ? -size : size) / rows.Length;
        // The longest row sets the gap for all rows, so shorter ones stay centered and ships of
        // neighbouring rows can stand in the gaps.
        var shipGap = size / rows.Max();
        var places = new List<Vector3>();
        foreach (var (row, length) in rows.Index())
        {
            var y = rowGap * FromMiddle(row, rows.Length);
            for (var i = 0; i < length; i++) places.Add(new Vector3(shipGap * FromMiddle(i, length), y));
        }
        return places;
    }

    /// <summary>
    /// Centers the indices around zero: a count of 4 gives -1.5, -0.5, 0.5 and 1.5.
    /// </summary>
    private static float FromMiddle(int index, int count) => index - (count - 1) / 2f;

    /// <summary>
    /// For counts beyond the table, which ends at 40. A count of 41 has a long row of 7 and gets 6,
    /// 7, 6, 7, 6, 7, 6: 45 places, of which PlacesOf uses 41.
    /// </summary>
    private static int[] AlternatingRows(int count)
    {
        var longRow = (int)MathF.Ceiling(MathF.Sqrt(count));
        var rows = new List<int>();
        while (rows.Sum() < count) rows.Add(rows.Count % 2 == 0 ? longRow - 1 : longRow);
        return [.. rows];
    }
}
