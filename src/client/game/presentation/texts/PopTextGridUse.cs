namespace Game;

/// <summary>The claim of a text on its cell of the field.</summary>
public readonly record struct PopTextGridUse(bool isNumber, int number, int typeIndex, int pos)
{
    private const int popCountMapSize = 100;
    private const float popCountMapGridWidth = 200;
    private const float start = -10000;

    public static readonly PopTextGridUse invaild = new(false, 0, -1, -1);

    public bool isValid => pos > 0;

    public PopTextGrid grid => BattleTextPopManager.popGrid[pos] ??= new PopTextGrid();

    /// <summary>Outside of the field it isn't valid.</summary>
    public static PopTextGridUse Get(bool isNumber, int number, int typeIndex, Vector3 p)
    {
        var pos = Part(p.x) + popCountMapSize * Part(p.y);
        return pos is > 0 and < BattleTextPopManager.gridCount ? new(isNumber, number, typeIndex, pos) : invaild;
    }

    /// <summary>Makes the cells up to so far from the middle.</summary>
    internal static void MakeCells(float halfWidth, float halfHeight)
    {
        for (var row = Part(-halfHeight); row <= Part(halfHeight); row++)
            for (var column = Part(-halfWidth); column <= Part(halfWidth); column++)
                BattleTextPopManager.popGrid[column + popCountMapSize * row] ??= new PopTextGrid();
    }

    private static int Part(float place) => Numbers.Truncate((place - start) / popCountMapGridWidth);
}
