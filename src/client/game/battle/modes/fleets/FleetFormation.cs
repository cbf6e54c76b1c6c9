namespace Game;

/// <summary>A grid of 9 x 9 places around the middle of a fleet; offsets run from -4 to 4, with the front at the top.</summary>
public static class FleetFormation
{
    public const int xCount = 9;
    public const int yCount = 9;
    public const float unitPlaceLength = 400;

    /// <summary>What a row counts for in a packed coordinate.</summary>
    public const int COOR_Y_M = 100;

    public const PlaceType N = PlaceType.None, L = PlaceType.Left, R = PlaceType.Right, C = PlaceType.Center;
    public const PlaceType F = PlaceType.Front, B = PlaceType.Back;

    private const int middle = 4;

    /// <summary>By row and column, the rearmost row first.</summary>
    private static readonly PlaceType[,] placeTypes =
    {
        { B, B, B, B, B, B, B, B, B },
        { B, B, B, B, B, B, B, B, B },
        { L, L, C, C, C, C, C, R, R },
        { L, L, C, C, C, C, C, R, R },
        { L, L, C, C, C, C, C, R, R },
        { L, L, C, C, C, C, C, R, R },
        { L, L, C, C, C, C, C, R, R },
        { F, F, F, F, F, F, F, F, F },
        { F, F, F, F, F, F, F, F, F },
    };

    /// <summary>The part of the fleet to which a place belongs.</summary>
    public enum PlaceType { None, Left, Right, Center, Front, Back }

    public static int OffsetToCoordinate(int x, int y) => x + middle + COOR_Y_M * (y + middle);

    /// <summary>The column of a packed coordinate.</summary>
    public static int CoordinateToOffsetX(int coord) => coord % COOR_Y_M;

    /// <summary>The row of a packed coordinate.</summary>
    public static int CoordinateToOffsetY(int coord) => coord / COOR_Y_M;

    public static int OffsetX(int column) => column - middle;
    public static int OffsetY(int row) => row - middle;
    public static Vector3 OffsetToUnitPosition(int x, int y) => new(unitPlaceLength * x, unitPlaceLength * y);
    public static PlaceType GetPlaceType(int x, int y) => placeTypes[y + middle, x + middle];
}
