namespace Game;

/// <summary>Bosses that guard their side's turrets while they live; where the mission asks for it, their end wins the battle.</summary>
public class MEBoss : BossEvent
{
    private const float winDelay = 3;

    /// <summary>How many of its bosses have died.</summary>
    public int deadCount;

    private bool isWon;

    protected override int[] PickLanes() => genInAll ? [1, 0, 2] : base.PickLanes();

    public override void OnUpdate()
    {
        deadCount += bossList.RemoveAll(static boss => boss == null || boss.curHp < 1);
        var main = QX2BattleMain.instance!;
        main.eventTurretShieldLock = QXBattle.statistics!.enemy1BossAlive != 0;
        var areAllDead = GetBossCount() > 0 && deadCount >= GetBossCount();
        if (isWon || !main.bossKillMission || !areAllDead || QXBattle.isGameStop) return;
        isWon = true;
        Start(Win(main));
    }

    private static IEnumerator<Wait> Win(QX2BattleMain main)
    {
        yield return Wait.Seconds(winDelay);
        main.safeBox.GameWin();
    }
}
