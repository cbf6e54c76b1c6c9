/*
 * Replaces the way MEBoss fills a lane: up to two bosses of type info[0], then two healers of type
 * info[1] bound to the first boss that was created. Waves, the turret shield and victory stay with
 * the base classes.
 */
namespace Game;

/// <summary>One or two bosses, whom a healer on each outer lane follows.</summary>
public class MEBossSpecial : MEBoss
{
    private const int mostBosses = 2;
    private const string talkingBoss = "Alien_BossCircle_T";
    private const float talkDelay = 3;

    protected override int[] PickLanes() => genInAll ? [0, 1, 2] : base.PickLanes();

    /// <summary>
    /// The healers belong to the call and not to the wave: when three lanes are picked, six healers
    /// come, three on each outer lane.
    /// </summary>
    protected override void _CreateBoss(int lane)
    {
        if (count[0] > mostBosses)
        {
            KestDebug.Log("Count > 2 is wrong");
            return;
        }
        Unit? first = null;
        foreach (var (x, y) in places[Math.Max(count[0], 1)])
        {
            var boss = AddBoss(info[0], lane, x, y, mustCreate: false);
            // Keeps the earliest boss that the battle accepted; if it refuses them all, first
            // stays null and the healers come without a boss to follow.
            if (first == null) first = boss;
        }
        AddHealer(0, first);
        AddHealer(laneCount - 1, first);
    }

    private void AddHealer(int lane, Unit? boss)
    {
        var healer = QX2BattleMain.instance!.CreateUnit(
            playerId: 1, info[1], lane, offsetY: 0, center: true, offsetX: 0, mustCreate: true, nameof(QXUnitAI_MedicToBoss));
        if (healer != null && boss != null) healer.sceneObject.Get<QXUnitAI_MedicToBoss>()!.SetBoss(boss);
    }

    protected override void OnWave()
    {
        // Checked with each wave, so the voice is heard again when a later wave comes.
        if (info[0].name == talkingBoss) QX2BattleMain.instance!.StartRoutine(BossAudio());
    }

    private static IEnumerator<Wait> BossAudio()
    {
        yield return Wait.Seconds(talkDelay);
        QXAudioPlayer.PlayOneShot(QXAudio.DialogAlienBoss, 1);
    }
}
