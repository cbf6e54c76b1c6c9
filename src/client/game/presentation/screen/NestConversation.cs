namespace Game;

/// <summary>Ends a battle that has the event <see cref="MENest"/>: after the last boss the nest asks a question, and replies.</summary>
public sealed class NestConversation : Component
{
    private const float typingTime = 2.5f;
    private const float readingTime = 6;

    /// <summary>Real seconds after which the battle ends without an answer, as an automatic one has to.</summary>
    private const float patience = 30;

    [Authored] public BattleNest talk = null!;

    protected override void OnStart() => StartRoutine(Run());

    private IEnumerator<Wait> Run()
    {
        yield return Wait.Until(() => QX2BattleMain.instance != null && QXBattle.initBattleOK);
        if (QX2BattleMain.instance!.missionEvents.OfType<MENest>().FirstOrDefault() is not { } nest) yield break;
        var statistics = QXBattle.statistics!;
        yield return Wait.Until(() => QXBattle.isGameStop || statistics.enemy1BossDead >= statistics.enemy1BossTotalCount);
        if (QXBattle.isGameStop) yield break;

        nest.OnEnemyBossDie();
        talk.PlayDialog(0, ["Answer0", "Answer1"], "Question", typingTime, fadeShow: true);
        var askedAt = Time.unscaledNow;
        yield return Wait.Until(() => talk.answer.Count > 0 || Time.unscaledNow - askedAt > patience);
        talk.PlayDialog(0, [], $"Reply{Numbers.Text(talk.answer.FirstOrDefault())}", typingTime, fadeShow: false);
        yield return Wait.RealSeconds(readingTime);
        talk.HideAll(true);
        StartRoutine(nest.GameOver());
    }
}
