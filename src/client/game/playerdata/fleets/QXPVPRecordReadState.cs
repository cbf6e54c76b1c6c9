namespace Game;

/// <summary>How far one side has taken notice of a battle between players.</summary>
public static class QXPVPRecordReadState
{
    /// <summary>The defender is still to be told of it.</summary>
    public const int Notice = 9;

    public const int New = 8;
    public const int Normal = 0;
    public const int Delete = -1;
}
