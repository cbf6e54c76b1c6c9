namespace Game;

/// <summary>A grid of 9 x 9 places around the middle of a fleet; offsets run from -4 to 4, with the front at the top.</summary>
public static class FleetFormation
{
    public const int xCount = 9;
    public const int yCount = 9;
    public const float unitPlaceLength = 400;

    /// <summary>What a row counts for in a packed coordinate.</summary>
    public const int COOR_Y_M = 100;

    private const int middle = 4;

    /// <summary>How far the centre of the formation reaches to each side.</summary>
    private const int centerReach = 2;

    public enum PlaceType { None, Left, Right, Center, Front, Back }

    public static int OffsetToCoordinate(int x, int y) => x + middle + COOR_Y_M * (y + middle);

    /// <summary>The column of a packed coordinate.</summary>
    public static int CoordinateToOffsetX(int coord) => coord % COOR_Y_M;

    /// <summary>The row of a packed coordinate.</summary>
    public static int CoordinateToOffsetY(int coord) => coord / COOR_Y_M;

    public static int OffsetX(int column) => column - middle;
    public static int OffsetY(int row) => row - middle;
    public static Vector3 OffsetToUnitPosition(int x, int y) => new(unitPlaceLength * x, unitPlaceLength * y);

    public static PlaceType GetPlaceType(int x, int y) => (x, y) switch
    {
        (_, < -centerReach) => PlaceType.Back,
        (_, > centerReach) => PlaceType.Front,
        ( < -centerReach, _) => PlaceType.Left,
        ( > centerReach, _) => PlaceType.Right,
        _ => PlaceType.Center,
    };
}
