/*
 * Scripts the ships of both sides as coroutines that wait out a delay and then send groups through
 * a ScriptedShips. Most steps yield the result of Send or SendOn, so the next step begins once
 * that wait is over. GenWave_1 and GenWave_Siege repeat until QXBattle.isGameStop, while the
 * others run through once. The waves aimed at the middle lane share the static column, and
 * GenWave_CustomUnitToEnemy also stores its boss in the instance.
 */
namespace Game;

/// <content>The ships that the script sends for both sides.</content>
public sealed partial class METutorial_Mission1
{
    private static readonly int[] outerLanes = [0, 2];

    /// <summary>The enemies on the middle lane, which give skill and own ship something to aim at.</summary>
    private static readonly ScriptedShips column = new(player: 1, level: 1, gap: 0.05f);

    private static IEnumerator<Wait> GenWave_0()
    {
        var friends = new ScriptedShips(player: 0, level: 1, gap: 0);
        yield return Wait.Seconds(4.5f);
        // The result is not yielded, so the 13 seconds below count from this call and the
        // factories come 17.5 seconds after the start.
        friends.SendOn([1, 1, 1, 0, 0, 0, 2, 2, 2], "Human_Cruiser");
        yield return Wait.Seconds(13);
        friends.SendOn([0, 0, 2, 2], "Human_Factory");
    }

    private static IEnumerator<Wait> GenWave_1()
    {
        var enemies = new ScriptedShips(player: 1, level: 1);
        yield return Wait.Seconds(3);
        yield return enemies.SendOn([0, 0, 0, 1, 1, 1, 2, 2, 2], "Alien_Fighter");
        yield return Wait.Seconds(3);
        // The stop flag is read only between rounds. A round sends 13 cruisers, then three
        // battleships and three fighters on each outer lane, with 40 seconds of waits besides the
        // sending.
        while (!QXBattle.isGameStop)
        {
            yield return enemies.Send(5, "Alien_Cruiser", lane: 0);
            yield return enemies.Send(3, "Alien_Cruiser", lane: 1);
            yield return enemies.Send(5, "Alien_Cruiser", lane: 2);
            yield return Wait.Seconds(20);
            foreach (var lane in outerLanes)
            {
                yield return enemies.Send(3, "Alien_BattleShip", lane);
                yield return enemies.Send(3, "Alien_Fighter", lane);
            }
            yield return Wait.Seconds(20);
        }
    }

    private static IEnumerator<Wait> GenWave_CastSkillToEnemy(float delay)
    {
        (float pause, string name)[] groups =
        [
            (delay, "Alien_Cruiser"), (2, "Alien_Bomber"), (1, "Alien_Cruiser"), (1, "Alien_Cruiser"), (1, "Alien_Cruiser"),
            (0.5f, "Alien_Cruiser"), (0.5f, "Alien_Bomber"),
        ];
        // Each pause comes before its group. With a delay of 0 the pauses add up to 0, 2, 3, 4, 5,
        // 5.5 and 6 seconds, for 28 ships in all.
        foreach (var (pause, name) in groups)
        {
            yield return Wait.Seconds(pause);
            yield return column.Send(4, name);
        }
    }

    private IEnumerator<Wait> GenWave_CustomUnitToEnemy(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return column.Send(4, "Alien_Cruiser");
        yield return Wait.Seconds(0.5f);
        yield return column.Send(6, "Alien_Fighter");
        KestMsgScrollManager.ShowSceneMsgWithKey("EventBoss");
        boss = column.Create("Alien_Boss1_T", ScriptedShips.middle, center: true);
        (float pause, int count)[] cruisers = [(1, 2), (1, 2), (8, 7), (1, 3), (1, 3), (8, 7), (1, 3), (1, 3)];
        // Eight groups bring 30 cruisers over 22 seconds of pauses, with the two groups of seven
        // each after a lull of 8 seconds.
        foreach (var (pause, count) in cruisers)
        {
            yield return Wait.Seconds(pause);
            yield return column.Send(count, "Alien_Cruiser");
        }
    }

    private static IEnumerator<Wait> GenWave_MoveHelp(float delay)
    {
        var friends = new ScriptedShips(player: 0, level: 15);
        yield return Wait.Seconds(delay);
        // This is asked only after the delay, and a refusal ends the wave before any ship is sent.
        if (!AnnounceHelp()) yield break;
        yield return friends.Send(5, "Human_Cruiser");
        yield return Wait.Seconds(2);
        yield return friends.Send(3, "Human_Medic");
    }

    private static IEnumerator<Wait> GenWave_Siege(float delay)
    {
        var friends = new ScriptedShips(player: 0, level: 10);
        yield return Wait.Seconds(delay);
        while (!QXBattle.isGameStop)
        {
            yield return friends.Send(6, "Human_Sapper");
            yield return Wait.Seconds(2);
            yield return friends.Send(4, "Human_Cruiser");
            yield return Wait.Seconds(15);
        }
    }
}
