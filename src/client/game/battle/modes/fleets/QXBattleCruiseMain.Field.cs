namespace Game;

/// <content>The measures of the field, in world units; scripts may change them between battles.</content>
public sealed partial class QXBattleCruiseMain
{
    public const float battleCruiseGameTime = gameTime;
    public const int battleCruiseUnitArraySlotCount = DataCruiseFleet.battleCruiseUnitArraySlotCount;

    // The slots of a fleet.
    public const int battleCruiseFleetSlotMiddle = 0;
    public const int battleCruiseFleetSlotFrontLeft = 1, battleCruiseFleetSlotFrontRight = 2;
    public const int battleCruiseFleetSlotBackLeft = 3, battleCruiseFleetSlotBackRight = 4;

    public static float battleCruiseBasePosY;

    /// <summary>The start line of units that appear, of those that fly in, and the one of the two that is in use.</summary>
    public static float battleCruiseAEStartPosY, battleCruiseNoAEStartPosY, battleCruiseStartPosY;

    /// <summary>How far behind its place a unit begins when it flies in.</summary>
    public static float battleCruiseEnterOffset;

    /// <summary>Between the slots.</summary>
    public static float battleCruiseArrayDistanceX, battleCruiseArrayDistanceY;

    /// <summary>The side of the square that holds the group of one slot.</summary>
    public static float battleCruiseArraySize;

    public static float battleCruiseFieldHalfX, battleCruiseFieldHalfY;
    public static float battleCruiseFieldMaxHalfX, battleCruiseFieldMaxHalfY;

    static QXBattleCruiseMain()
    {
        ResetMeasures();
        Engine.OnReset(ResetMeasures);
    }

    protected override float enterOffset => battleCruiseEnterOffset;

    private static void ResetMeasures()
    {
        battleCruiseBasePosY = 1600;
        battleCruiseAEStartPosY = 1400;
        battleCruiseStartPosY = battleCruiseNoAEStartPosY = 1300;
        battleCruiseEnterOffset = 1200;
        (battleCruiseArrayDistanceX, battleCruiseArrayDistanceY) = (500, 700);
        battleCruiseArraySize = 600;
        (battleCruiseFieldHalfX, battleCruiseFieldHalfY) = (1400, 2200);
        (battleCruiseFieldMaxHalfX, battleCruiseFieldMaxHalfY) = (1800, 3000);
    }
}
