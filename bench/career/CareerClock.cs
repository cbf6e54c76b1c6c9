using static Game.QXWorldData;

namespace Bench;

/// <summary>The time that a player would have spent, and the fuel that grows in it.</summary>
internal sealed class CareerClock
{
    /// <summary>What he spends between two battles on the result, the lobby and the brief.</summary>
    private const float lobbySeconds = 40;

    /// <summary>The part of a point of fuel that has grown.</summary>
    private float growing;

    internal float minutes { get; private set; }

    /// <summary>The minute in which he first had too little fuel.</summary>
    internal float? firstWait { get; private set; }

    internal void PayForBattle()
    {
        Pass(lobbySeconds);
        while (playerInfo.fuel < ConfigMisc._.BattleFuelCost)
        {
            firstWait ??= minutes;
            Pass(lobbySeconds);
        }
        DataAPI.PlayerInfo_FuelCost(ConfigMisc._.BattleFuelCost);
        OnlineGame.Settle();
    }

    internal void Pass(float seconds)
    {
        minutes += seconds / 60;
        growing += seconds / 60 / ConfigMisc._.FuelIncreaseMinutes;
        var grown = Math.Min((int)growing, playerInfo.maxFuel - playerInfo.fuel);
        growing %= 1;
        if (grown > 0) DataAPI.PlayerInfo_FuelRefresh(grown, KestNetworkTime.time);
        OnlineGame.Settle();
    }
}
