/*
 * Runs one coroutine from OnStart that sends a wave to the picked lanes, announces it and waits
 * before the next. Subclasses change single steps of it: which lanes, which places, which unit
 * type, or what else a wave does. Each boss that is created goes into bossList, which MEBoss
 * empties to count the dead.
 */
namespace Game;

/// <summary>Sends bosses in waves; the next wave waits until no boss is left.</summary>
public abstract class BossEvent : MEWaves
{
    private const float restAfterBoss = 0.5f;

    /// <summary>Where the bosses of one lane appear, by their number.</summary>
    protected static readonly (float x, float y)[][] usualPlaces =
        [[], [(0, 0)], [(-200, 0), (200, 0)], [(-250, 0), (0, -250), (250, 0)], [(-150, 0), (150, 0), (-300, -300), (300, -300)]];

    /// <summary>The bosses that live.</summary>
    public readonly List<Unit> bossList = [];

    protected virtual (float x, float y)[][] places => usualPlaces;

    /// <summary>
    /// The total over all waves: 3 waves of 2 bosses on 3 lanes make 18. Without a wave limit
    /// (maxWave 0) it is 0, so MEBoss asks for more than 0 before it compares.
    /// </summary>
    public override int GetBossCount() => maxWave * count[0] * (genInAll ? laneCount : 1);

    protected override int[] PickLanes() => genInAll ? [0, 1, 2] : [PickLane()];

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        base.OnStart(mission, paramStr);
        Start(GenBoss());
    }

    /// <summary>
    /// Interval and cleared field are waited for in turn, so a wave comes no earlier than the
    /// interval and later if a boss still lives. A maxWave below 1 sends waves until the battle
    /// stops; otherwise the routine ends right after the last wave, without waiting for its bosses.
    /// </summary>
    private IEnumerator<Wait> GenBoss()
    {
        yield return Wait.Seconds(delay);
        while (!QXBattle.isGameStop)
        {
            foreach (var lane in PickLanes()) _CreateBoss(lane);
            QXAudioPlayer.PlayOneShot(QXAudio.BattleBossAttack, 1);
            OnWave();
            if (showMsg) KestMsgScrollManager.ShowSceneMsgWithKey("EventBoss");
            curWave++;
            if (maxWave >= 1 && curWave >= maxWave) yield break;
            yield return Wait.Seconds(interval);
            yield return Wait.Until(() => QXBattle.statistics!.enemy1BossAlive == 0);
            yield return Wait.Seconds(restAfterBoss);
        }
    }

    /// <summary>
    /// Called once for each wave, after its bosses are created and before curWave rises.
    /// </summary>
    protected virtual void OnWave() { }

    protected virtual void _CreateBoss(int lane)
    {
        var bosses = Math.Max(count[0], 1);
        // The number of bosses is the index into places; usualPlaces has entries 0 to 4, so five
        // bosses or more create none.
        if (bosses >= places.Length) return;
        foreach (var (x, y) in places[bosses]) AddBoss(TypeOn(lane), lane, x, y, mustCreate: true);
    }

    protected virtual DataGenericUnit TypeOn(int lane) => info[0];

    /// <summary>None when the battle refuses it.</summary>
    protected Unit? AddBoss(DataGenericUnit type, int lane, float x, float y, bool mustCreate)
    {
        var boss = QX2BattleMain.instance!.CreateUnitME(1, type, lane, x, y, mustCreate);
        if (boss != null) bossList.Add(boss);
        return boss;
    }
}
