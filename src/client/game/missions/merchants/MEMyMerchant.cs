/*
 * Turns the merchant rules round for the player's own convoy: arrivals win and deaths lose. The
 * base's OnStart prepares the formation for the rounds, Launch gives each ship its route and
 * callbacks, and those raise the counts that isWon and isLost compare.
 */
namespace Game;

/// <summary>The player's merchants: each that he brings across pays, and he may not lose too many.</summary>
public sealed class MEMyMerchant : MerchantEvent
{
    private readonly QuestLines lines = new("EventMyMerchantPassCount", "EventMyMerchantDeadCount");

    protected override bool isWon => passCount >= _mission.quest.questParam1;
    protected override bool isLost => deadCount >= _mission.quest.loseQuestParam1;
    protected override string questText => lines.Text(Of(passCount, _mission.quest.questParam1), Of(deadCount, _mission.quest.loseQuestParam1));

    public override bool QuestCompleteTest(MissionQuestType type, int param) => type == MissionQuestType.MerchantDead && deadCount < param;

    /// <summary>
    /// The fields are ignored: a leader and two ships 200 away from it, all from the left.
    /// </summary>
    protected override Place[] ReadFormation(string[] fields) => [Left(), Left(135, 200), Left(-135, 200)];

    protected override void Launch(Place place)
    {
        var (start, goal) = Route(place, startMargin: 0, goalMargin: 0);
        var ai = main.CreateUnitOther(0, merchantName, _mission.level, _mission.star, typeof(QXUnitAI_Merchant));
        if (ai is QXUnitAI_Merchant merchant) merchant.SetMerchant(start, goal, OnMerchantArrive, OnMerchantDead);
    }

    private void OnMerchantArrive()
    {
        // This comes before Tell and doesn't depend on the goal, so an arrival beyond the goal
        // still pays although its message is dropped.
        QXBattle.LootMoney(QXBattle.loot!.questMoneyBase / 2);
        Tell("EventMyMerchantArrive", ++passCount, _mission.quest.questParam1);
    }

    private void OnMerchantDead() => Tell("EventMyMerchantDead", ++deadCount, _mission.quest.loseQuestParam1);
}
