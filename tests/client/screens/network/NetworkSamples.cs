/*
 * Cuts the connection or declares the client outdated, once on a bare stage and once in a running
 * battle, to show what covers the screen.
 */
namespace ClientTests;

/// <summary>What the player sees when the connection or the login is lost.</summary>
internal static class NetworkSamples
{
    [Sample]
    private static void Connecting()
    {
        Stage.Begin();
        GameClient.Close();
        Finger.Run(1.5f);
    }

    [Sample]
    private static void Outdated()
    {
        Stage.Begin();
        // The code is listed before the call that raises it. Fatal makes the same call without the
        // list, and that is the whole difference between the two pictures.
        GameClient.returnToFirstMenuRspCode = [RspCode.ClienVersionNoSupport];
        GameClient.SetClientVersionNoSupport("Part");
    }

    [Sample]
    private static void Fatal()
    {
        Stage.Begin();
        GameClient.SetClientVersionNoSupport("Part");
    }

    [Sample]
    private static void BattleOnHold()
    {
        MissionBattle.Begin(1);
        GameClient.Close();
        Finger.Run(1.5f);
    }

    [Sample]
    private static void BattleBroken()
    {
        MissionBattle.Begin(1);
        GameClient.SetClientVersionNoSupport("Part");
        Finger.Run(1.5f);
    }
}
