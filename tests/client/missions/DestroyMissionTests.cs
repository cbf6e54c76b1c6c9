/*
 * Feeds MEDestroy a made-up count of enemy losses and checks what it tells the player, its side
 * effects and the win. Lose writes the count into the statistics and runs the game briefly so that
 * the event can read it.
 */
namespace ClientTests;

public class DestroyMissionTests
{
    [Fact]
    public void ItCountsTheEnemysLossesAndIsWonAtTheLastOne()
    {
        MissionBattle.Begin(1, auto: false);
        var main = MissionBattle.main;
        var destroy = new MEDestroy();
        var speed = main.player0Building.recoverSpeed;
        destroy.OnStart(new QXMissionList.Mission { quest = new() { questParam1 = 25 } }, nameof(MEDestroy));
        // The mission's own events go, so that nothing but the destroy event can decide the
        // battle.
        main.missionEvents.Clear();
        main.missionEvents.Add(destroy);
        // The count steps over 10 and stands at 20 twice, yet a single notice, for 20, is
        // expected.
        foreach (var dead in new[] { 9, 11, 20, 20, 24 }) Lose(dead);
        Assert.Equal(speed * 2, main.player0Building.recoverSpeed);
        Assert.True(main.eventTurretShieldLock_ME);
        Assert.False(QXBattle.eventGameEnd);
        Assert.EndsWith(KestLocalization.FormatScene("EventEnemyDeadCount", 24, 25), main.questInfo);
        Assert.Equal([KestLocalization.FormatScene("EventEnemyDestroy", 20, 25)],
            KestMsgScrollManager.inst!.sceneObject.GetAllInChildren<Text>().Select(notice => notice.text));

        Lose(25);
        Finger.Run(8);
        Assert.Equal((true, 0), (QXBattle.isGameStop, QXBattle.winner));
    }

    private static void Lose(int ships)
    {
        QXBattle.statistics!.enemy1Dead = ships;
        Finger.Run(0.1f);
    }
}
