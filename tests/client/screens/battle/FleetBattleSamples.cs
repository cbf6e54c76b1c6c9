/*
 * Stages battles between two fleets and stops them at a moment worth a picture. A sample starts a
 * cruise or a five-against-five battle, lets it run for some seconds so that the ships are in
 * view, and in two cases opens the pause dialog by the quit button.
 */
namespace ClientTests;

/// <summary>The battles of two whole fleets.</summary>
internal static class FleetBattleSamples
{
    [Sample]
    private static void Cruise()
    {
        FleetBattle.Cruise(12, 12);
        MissionBattle.Run(2.25f);
    }

    [Sample]
    private static void LongestNames()
    {
        Patrol.Meet(QXCruiseMode.Normal, role =>
        {
            Patrol.AtSea(role);
            // The longest name that the configuration allows, made of a wide letter, shows whether
            // the labels have room enough.
            var name = new string('W', ConfigMisc._.NameMaxLengthAlnum);
            role.Set("nickName", name);
            role.Field("customUnits")[0].Set("nickName", name);
            // His name would fill the screens of those that meet him later in the same run.
            role.Field("playerBase").Set("level", 60);
        });
        Patrol.Fight();
    }

    [Sample]
    private static void P5v5()
    {
        FleetBattle.P5v5(24, 25);
        MissionBattle.Run(7);
    }

    [Sample]
    private static void FewShips()
    {
        FleetBattle.P5v5(0, 1);
        MissionBattle.Run(9);
    }

    [Sample]
    private static void P5v5Paused()
    {
        FleetBattle.P5v5(3, 3);
        MissionBattle.Run(8);
        Finger.Click("ButtonQuit");
    }

    [Sample]
    private static void Paused()
    {
        FleetBattle.Cruise(3, 3);
        MissionBattle.Run(8);
        Finger.Click("ButtonQuit");
    }
}
