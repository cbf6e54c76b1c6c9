/*
 * Fills a row for each settlement and collects their money through two buttons, one for the plain
 * sum and one for double. Show prepares the whole panel, and _Set refills the rows after each
 * collection. Both buttons share OnCheckCollect, which decides whether they may be used. The
 * double one reaches Collect directly when ads are disabled, and otherwise from the callback of a
 * video.
 */
using KestUI;

namespace Game;

/// <summary>A row for each settlement, and the buttons that collect their money.</summary>
public sealed class QXSettlementPanel : KestMultiPageFrame
{
    private const int missionsAtPlanet = 3;

    /// <summary>Children whose names begin with "Record" are the rows, each with Image, Name, Production and Amount.</summary>
    [Authored] public SceneObject nodeTable = null!;

    [Authored] public KestNetButton buttonCollect = null!;

    /// <summary>Collects twice as much, after a video.</summary>
    [Authored] public KestNetButton buttonCollect2 = null!;

    [Authored] public SceneObject vipTips = null!;
    [Authored] public Text noCollectTips = null!;

    private static QXSettlementData data => QXWorldData.settlement!;

    protected override void OnCreate()
    {
        buttonCollect.AddListener(OnClickCollect, OnCheckCollect);
        buttonCollect2.AddListener(OnClickCollect2, OnCheckCollect);
    }

    public void Show(string subPage)
    {
        foreach (var sub in panelSub)
            if (sub.sceneObject.GetInChildren<ScrollView>() is { } scroll) scroll.normalizedPosition = Vector2.one;
        _Set();
        buttonCollect.sceneObject.SetActive(true);
        vipTips.SetActive(true);

        // Where no video can be shown, the button would lead nowhere.
        buttonCollect2.sceneObject.SetActive(ConfigPrivilege.disableAds || KestAppTool.AutoAdsIsRewardedViedoReady());
        buttonCollect.autoCheck = buttonCollect2.autoCheck = true;
        UpdateButtons();
    }

    public void _Set()
    {
        var rows = nodeTable.children.Where(child => child.name.StartsWith("Record", StringComparison.Ordinal));
        // Rows and settlements are matched by position. A settlement that is not on, or does not
        // exist, leaves its own row blank, and those after it do not move up.
        foreach (var (i, row) in rows.Index()) Fill(row, data.settlements.ElementAtOrDefault(i) is { isOn: true } settle ? settle : null);
    }

    private static void Fill(SceneObject row, QXSettlementData.Settle? settle)
    {
        row.Find("Image")!.SetActive(settle is not null);
        // Whole division groups the missions by planet: with three to each, missions 6, 7 and 8
        // share the name M2.
        Write("Name", own => KestLocalization.GetScene($"M{own.missionId / missionsAtPlanet}"));
        Write("Production", own => Numbers.Text(own.moneyAdd));
        Write("Amount", own => Numbers.Text(own.money) + (own.IsMax() ? KestLocalization.GetUI("Settlement_AmountMax") : ""));

        void Write(string child, Func<QXSettlementData.Settle, string> text) =>
            row.Find(child)!.Get<Text>()!.text = settle is null ? "" : text(settle);
    }

    public bool OnCheckCollect(KestButton button)
    {
        // Also writes the tip, so each check of a button brings the text in step with the money.
        var hasMoney = data.HasMoneyAmount();
        noCollectTips.text = hasMoney ? "" : KestLocalization.GetUI("Settlement_NoCollect");
        return hasMoney;
    }

    public void OnClickCollect(KestButton button)
    {
        if (!data.HasMoneyAmount()) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIGetItem);
        Collect(button, isDouble: false);
        UpdateButtons();
    }

    public void OnClickCollect2(KestButton button)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIGetItem);
        if (ConfigPrivilege.disableAds) GetVideoReward(button);
        else
        {
            // The callback is handed over before the video starts, as it is what pays the reward.
            KestAppTool.AutoAdsInit((_, _) => GetVideoReward(button));
            KestAppTool.AutoAdsShowVideo();
        }
        UpdateButtons();
    }

    public void GetVideoReward(KestButton button)
    {
        // Asks again, because time passes between the click and the end of a video, and the money
        // may have been collected meanwhile.
        if (data.HasMoneyAmount()) Collect(button, isDouble: true);
    }

    /// <summary>
    /// The button must be a KestNetButton, as it is cast to take the request.
    /// </summary>
    private void Collect(KestButton button, bool isDouble)
    {
        ((KestNetButton)button).ANRequestMode(data.CollectMoney(isDouble));
        _Set();
    }

    private void UpdateButtons()
    {
        buttonCollect.UpdateState();
        buttonCollect2.UpdateState();
    }
}
