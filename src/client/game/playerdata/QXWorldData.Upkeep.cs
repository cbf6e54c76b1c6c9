namespace Game;

/// <content>
/// What keeps the data up to date with the clock, and the server with the player's edits. Scripts call it on their timers.
/// </content>
public static partial class QXWorldData
{
    private const int clockJumpSeconds = 10;

    private static bool canRefresh => KestNetworkTime.isStateOK && GameClient.isLoginOK;

    public static void TimeRefreshPerSecond()
    {
        KestNetworkTime.Check(clockJumpSeconds);
        if (!canRefresh) return;
        playerInfo.RefreshFuel();
        settlement?.Check();
        playerBase.CheckLevelUp();
        missionCounters.Refresh();
        cruiseFleets.DTRL_Refresh();
        if (UnsentEdits.TakeDue()) PushChoices();
    }

    /// <summary>Nothing goes by this timer; it is here because scripts call all four.</summary>
    public static void TimeRefreshPerMinute() { }

    /// <summary>For the moment at which the clock shows a new minute.</summary>
    public static void TimeRefreshOnMinute()
    {
        if (canRefresh) p5v5Fleets.DTRL_Refresh();
    }

    public static void TimeRefresh20PerSecond(int counter)
    {
        if (canRefresh) cruiseFleets.DTRL_Refresh20(counter);
    }

    /// <summary>Sends the edits that the server hasn't heard of.</summary>
    public static void LazyPush()
    {
        if (!GameClient.isLoginOK) return;
        customUnits.LazyPush();
        PushChoices();
    }

    /// <summary>Sends what may be sent at any moment; a ship that is being rebuilt may hold a part twice.</summary>
    private static void PushChoices()
    {
        talentTech.LazyPush();
        fleetInUse.LazyPush();
        cruiseFleets.DTRL_LazyPush();
        p5v5Fleets.DTRL_LazyPush();
    }

    public static void LazyPushScore(bool useScoreCache)
    {
        if (!GameClient.isLoginOK) return;
        customUnits.LazyPushScore();
        cruiseFleets.DTRL_LazyPushScore(useScoreCache);
        p5v5Fleets.DTRL_LazyPushScore(useScoreCache);
    }

    /// <summary>Has the scores of the fleets with these units sent with the next push.</summary>
    public static void OnCustomUnitChange(DataCustomUnit[] changed)
    {
        cruiseFleets.OnCustomUnitChange(changed);
        p5v5Fleets.OnCustomUnitChange(changed);
    }

    public static void OnGenericUnitChange(DataGenericUnitEx[] changed)
    {
        cruiseFleets.OnGenericUnitChange(changed);
        p5v5Fleets.OnGenericUnitChange(changed);
    }
}
