namespace Game;

/// <content>How the ships of one slot stand in rows.</content>
public sealed partial class QXCruisePlayerBuilding
{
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

    /// <summary>At least so many places in a square around the origin, row by row from the front and from left to right.</summary>
    public static List<Vector3> CreateArrayPosition(bool faceUp, int count, float size)
    {
        if (count < 1) return [];
        var rows = count < arrayLineCount.Length ? arrayLineCount[count] : AlternatingRows(count);
        var rowGap = (faceUp ? -size : size) / rows.Length;
        var shipGap = size / rows.Max();
        var places = new List<Vector3>();
        foreach (var (row, length) in rows.Index())
        {
            var y = rowGap * FromMiddle(row, rows.Length);
            for (var i = 0; i < length; i++) places.Add(new Vector3(shipGap * FromMiddle(i, length), y));
        }
        return places;
    }

    private static float FromMiddle(int index, int count) => index - (count - 1) / 2f;

    private static int[] AlternatingRows(int count)
    {
        var longRow = (int)MathF.Ceiling(MathF.Sqrt(count));
        var rows = new List<int>();
        while (rows.Sum() < count) rows.Add(rows.Count % 2 == 0 ? longRow - 1 : longRow);
        return [.. rows];
    }
}
