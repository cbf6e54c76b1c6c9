/*
 * Polls for defence notices and shows them in a window. Check runs from the static cooldown, asks
 * for the notices while the heart's count is above zero, puts the answer into the shared static
 * list and opens the window. Init then starts Tell, which acknowledges the notices and adds their
 * rows one by one. The acknowledgement also carries the reward, and the return button stays locked
 * until that request is over.
 */
namespace Game;

/// <summary>Tells the player of new attacks on his fleets, and pays him for those that were beaten off.</summary>
public sealed class QXCruisePVPDefenceNoticeMainPanel : CruiseRecordWindow
{
    private const string template = "MessageBoxCruisePVPDefenceNotice";
    private const float growTime = 0.2f;

    // All rows are to be there after so many seconds, unless that makes each too quick or too slow.
    private const float listTime = 1.5f;
    private const float shortestRowTime = 0.1f, longestRowTime = 0.3f;

    private static readonly KestCooldown cd = new(1, Check);
    private static KestRequest? noticeRequest;

    [Authored] public Button buttonReturn = null!;
    [Authored] public Text textDesc = null!;

    /// <summary>
    /// Static state outlives a reset: a request still waiting from before would keep inGetting true
    /// and stop each later Check.
    /// </summary>
    static QXCruisePVPDefenceNoticeMainPanel() => Engine.OnReset(() =>
    {
        noticeRequest = null;
        cd.Set(1, Check);
    });

    public static DataCruisePVPRecordList pvpDefenceNoticeList { get; } = [];

    public static bool inGetting => noticeRequest is { isWaitingOrNoStart: true };

    private static AmountChange pay => ConfigCruise._.PVPDefenceWinReward;

    /// <summary>May be called in each frame; it looks once a second whether there is news.</summary>
    public static void CheckShow() => cd.Update(Time.unscaledStep).Do();

    public void Init() => StartRoutine(Tell());

    private static void Check()
    {
        if (!GameClient.isLoginOK || QXWorldData.heart.pvpDefenceNoticeCount < 1 || inGetting) return;
        if (KestModalDialogManager.IsWindowInShown(template)) return;
        noticeRequest = DataAPI.CruisePVPRecord_GetDefenceNotice();
        noticeRequest.AddRspSucc(answer =>
        {
            pvpDefenceNoticeList.FillDataFromRsp(answer);
            // Cleared only on a successful answer, so after a failed request the next Check asks
            // again.
            QXWorldData.heart.pvpDefenceNoticeCount = 0;
            if (pvpDefenceNoticeList.Count == 0) return;
            if (KestModalDialogManager.ShowWindow(template) is QXCruisePVPDefenceNoticeMainPanel window) window.Init();
        });
    }

    private IEnumerator<Wait> Tell()
    {
        var notices = pvpDefenceNoticeList;
        ClearRows();
        textDesc.text =
            KestLocalization.FormatUIType("CruisePVPRecord", "CruisePVPRecordDesc", notices.totalWin, notices.totolLose, notices.Count);
        // Runs beside the rows, so the button's lock depends on the request alone and not on how
        // long the list takes to grow.
        StartRoutine(HoldPlayerFor(Acknowledge(notices)));
        yield return Wait.RealSeconds(growTime);
        // Five notices get 0.3 s each and ten get 0.15 s; thirty would get 0.05 s, which is raised
        // to 0.1 s, so their list takes 3 s.
        var rowTime = Math.Clamp(listTime / notices.Count, shortestRowTime, longestRowTime);
        // The copy keeps the loop valid if the shared list changes during the waits.
        foreach (var notice in notices.ToArray())
        {
            AddRow<QXCruisePVPNoticeItemPanel>(growTime).Init(notice, notice.isWin ? RewardFactory.CreateFromAmountChange(pay) : null);
            yield return Wait.RealSeconds(rowTime);
        }
    }

    private static KestRequest? Acknowledge(DataCruisePVPRecordList notices)
    {
        if (notices.totalWin < 1) return DataAPI.CruisePVPRecord_DefenceNoticeAck(notices, null, "totalWin is 0");
        // Each won row shows the pay for one win, while the request carries a single reward for
        // all wins together.
        var total = pay.Multiply(notices.totalWin);
        var debug = $"totalWin is {notices.totalWin},PVPDefenceWinReward's config is {pay.amount},"
            + $"PVPDefenceWinReward's multiply is {total.amount},";
        return DataAPI.CruisePVPRecord_DefenceNoticeAck(notices, [RewardFactory.CreateFromAmountChange(total)!], debug);
    }

    private IEnumerator<Wait> HoldPlayerFor(KestRequest? request)
    {
        buttonReturn.interactable = false;
        if (request is not null) yield return Wait.For(request);
        buttonReturn.interactable = true;
    }
}
