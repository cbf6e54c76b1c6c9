/*
 * Counts the enemy convoy ships that fall and those that get across, and derives win, loss and
 * quest text from the two counts. The base's OnStart reads the formation once and hands Launch to
 * the rounds, to be called for each place in it. A launched ship reports back through
 * OnMerchantArrive or OnMerchantDead, and the base's OnUpdate acts on the result.
 */
namespace Game;

/// <summary>Enemy merchants: the player has to destroy enough of them before too many get through.</summary>
public class MEMerchant : MerchantEvent
{
    private readonly QuestLines lines = new("EventMerchantDeadCount", "EventMerchantPassCount");

    protected override bool isWon => deadCount >= _mission.quest.questParam1;
    protected override bool isLost => passCount >= _mission.quest.loseQuestParam1;
    protected override string questText => lines.Text(Of(deadCount, _mission.quest.questParam1), Of(passCount, _mission.quest.loseQuestParam1));

    /// <summary>
    /// The limit itself already fails: with param 1, a single ship that gets through is too many.
    /// </summary>
    public override bool QuestCompleteTest(MissionQuestType type, int param) =>
        type == MissionQuestType.MerchantNoPass && passCount < param;

    /// <summary>
    /// The formation number is an optional seventh field; without it formation 1 is taken, which is
    /// the default arm below.
    /// </summary>
    protected override Place[] ReadFormation(string[] fields) => fields.Length > 6 ? Formation(Numbers.ParseInt(fields[6])) : Formation(1);

    private static Place[] Formation(int number) => number switch
    {
        2 => [Right(), Right(135, 200), Right(-135, 200)],
        3 => [Left(), Right(120, 200), Right(-120, 200)],
        4 => [Left(), Right(135, 200), Left(-135, 200)],
        5 => [Left(), Left(150, 200), Right(-150, 200)],
        6 => [Right(), Left(120, 300), Right(-120, 300)],
        7 => [Right(), Right(135, 300), Left(-135, 300)],
        8 => [Right(), Left(150, 300), Left(-150, 300)],
        9 => [Right()],
        10 => [Left()],
        11 => [Right(), Left(135, 600)],
        12 => [Right(), Right(135, 600)],
        13 => [Left(), Right(135, 600)],
        14 => [Left(), Left(135, 600)],
        _ => [Left(), Left(135, 200), Left(-135, 200)],
    };

    protected override void Launch(Place place)
    {
        var (start, goal) = Route(place, startMargin: 100, goalMargin: 100);
        var ai = main.CreateUnitOther(1, merchantName, _mission.level, _mission.star, typeof(QXUnitAI_Merchant));
        // A ship whose AI is of another type gets no route and no callbacks here, so it enters
        // neither count.
        if (ai is QXUnitAI_Merchant merchant) merchant.SetMerchant(start, goal, OnMerchantArrive, OnMerchantDead);
    }

    protected void OnMerchantArrive() => Tell("EventMerchantArrive", ++passCount, _mission.quest.loseQuestParam1);
    protected void OnMerchantDead() => Tell("EventMerchantDead", ++deadCount, _mission.quest.questParam1);
}
