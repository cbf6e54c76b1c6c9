namespace Game;

/// <content>The measures of the field, in world units; scripts may change them between battles.</content>
public sealed partial class QXBattleP5v5Main
{
    public const float battleP5v5GameTime = gameTime;

    public static float battleP5v5BasePosY;

    /// <summary>The line of the front row.</summary>
    public static float battleP5v5StartPosY;

    /// <summary>How far behind its place a ship begins.</summary>
    public static float battleP5v5EnterOffset;

    /// <summary>Between the ships of a row, and between the rows.</summary>
    public static float battleP5v5ArrayDistanceX, battleP5v5ArrayDistanceY;

    public static float battleP5v5FieldHalfX, battleP5v5FieldHalfY;
    public static float battleP5v5FieldMaxHalfX, battleP5v5FieldMaxHalfY;

    static QXBattleP5v5Main()
    {
        ResetMeasures();
        Engine.OnReset(ResetMeasures);
    }

    protected override float enterOffset => battleP5v5EnterOffset;

    private static void ResetMeasures()
    {
        battleP5v5BasePosY = 2000;
        battleP5v5StartPosY = 800;
        battleP5v5EnterOffset = 1200;
        battleP5v5ArrayDistanceX = battleP5v5ArrayDistanceY = 1200;
        (battleP5v5FieldHalfX, battleP5v5FieldHalfY) = (2000, 3000);
        (battleP5v5FieldMaxHalfX, battleP5v5FieldMaxHalfY) = (2500, 3500);
    }
}
