using KestNetwork;
using KestUI;

namespace Game;

/// <summary>Hires a random pilot for a seat and shows him; the player may pay for another in his place, again and again.</summary>
public class QX2DriverCreateWindow : Component
{
    /// <summary>From this quality on, the player is asked before he gives a pilot up.</summary>
    private const int highQuality = 3;

    private const float fillPerSecond = 3, full = 0.99f;
    private const float revealTime = 0.2f;

    /// <summary>Takes the first pilot who comes, of whatever quality.</summary>
    private const int off = 0;

    /// <summary>How long a pilot who isn't good enough is seen, and how long after his replacement is ordered.</summary>
    private const float glanceTime = 0.3f, orderTime = 0.1f;

    /// <summary>The least qualities for which the window can go on hiring by itself, with the keys of their names.</summary>
    private static readonly (int quality, string label)[] targets = [(off, "Closed"), (2, "Blue"), (3, "Purple"), (4, "Orange")];

    [Authored] public SceneObject panelInProgress = null!;
    [Authored] public Image imageProgress = null!;

    /// <summary>The pilot's card.</summary>
    [Authored] public CanvasGroup panelDriverInfo = null!;
    [Authored] public SceneObject tfDriverIcon = null!;
    [Authored] public Image iconDriver = null!, iconQuality = null!;
    [Authored] public Text textName = null!, textDesc = null!, textCreateAgainCost = null!;
    [Authored] public KestNetButton buttonCreateAgain = null!;

    [Authored] public Button buttonPrev = null!, buttonNext = null!;
    [Authored] public Text textChoose = null!;

    /// <summary>Explains the choice, and tells the odds of what is chosen.</summary>
    [Authored] public Text textAuto = null!;

    private QX2GenericSource _source = null!;
    private int _slotId;
    private DataDriver _driver = null!;

    /// <summary>From the first pilot who isn't good enough to the last one who comes without being asked for.</summary>
    private bool hiresByItself;

    public int autoQuality { get; private set; }

    private AmountChangeList cost => new DriverCosts(_source).creation;

    protected override void OnCreate()
    {
        buttonCreateAgain.AddListener(OnClickRecreate, OnCheckRecreate);
        buttonNext.clicked.Add(OnClickNext);
        buttonPrev.clicked.Add(OnClickPrev);
    }

    protected override void OnDisable()
    {
        hiresByItself = false;
        BlockInput(false);
    }

    // Most of the time the screen is blocked, so it doesn't matter what the player presses to stop the hiring.
    protected override void OnStep()
    {
        if (hiresByItself && (Taps.begun is not null || Keys.Pressed(Key.Escape))) Choose(off);
    }

    public void Show(QX2GenericSource source, int slotId)
    {
        (_source, _slotId) = (source, slotId);
        Choose(off);
        StartRoutine(_Show(_AddAndInstall()));
    }

    public bool OnCheckRecreate(KestButton button) => cost.CheckBalance(out button.errorMsg);

    public void OnClickRecreate(KestButton button)
    {
        var progress = QXProgressSetting.instance;
        if (!progress.driverGiveupMsgShown)
        {
            progress.driverGiveupMsgShown = true;
            QXProgressSetting.Save();
            AskToRecreate("DriverRecreateMsg_First");
        }
        else if (_driver.quality >= highQuality) AskToRecreate("DriverRecreateMsg_HQ");
        else _OnClickRecreate();
    }

    private void AskToRecreate(string question)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        KestModalDialogManager.ShowWindow_MessageBoxYesNo()?.ShowMsgWithText(KestLocalization.GetUI(question) + warning)
            .ShowYes("DriverRecreate").ShowNo("Cancel")
            .SetExitAudio(ModalDialogExitCode.Yes, "").SetExitCallback(ModalDialogExitCode.Yes, _ => _OnClickRecreate());
    }

    private void _OnClickRecreate()
    {
        if (OnCheckRecreate(buttonCreateAgain)) StartRoutine(_Show(_Recreate()));
    }

    private KestRequest? _AddAndInstall()
    {
        _driver = new DataDriver();
        return Roll() ? DataAPI.GenericUnits_DriverAddAndInstall(_source.name, _slotId, _driver, cost) : null;
    }

    /// <summary>The record is the player's own, so it gets its old values back when the new ones aren't paid for.</summary>
    private KestRequest? _Recreate()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIDriverCreate);
        BlockInput(true);
        // A login in between has brought new records.
        _driver = QXWorldData.units.Get(_source.name)!.GetDriverSlotInstall(_slotId) ?? _driver;
        var old = new DataDriver(_driver.ToJsonObject());
        var request = Roll() ? DataAPI.GenericUnits_DriverRecreate(_source.name, _driver, cost) : null;
        if (request is null or { isError: true }) Become(old.name, old.quality, old.level, old.star);
        return request;
    }

    private bool Roll()
    {
        if (cost.CheckBalance() && InfoDriver.RandomDriver(_source) is { } drawn)
        {
            Become(drawn.name, ConfigDriver.RandomGet_Quality(), level: 1, star: 0);
            return true;
        }
        KestLog.Error("QX2DriverCreateWindow: invalid data control");
        return false;
    }

    private void Become(string name, int quality, int level, int star)
    {
        _driver.name = name;
        _driver.quality = quality;
        _driver.level = level;
        _driver.star = star;
    }

    private IEnumerator<Wait> _Show(KestRequest? request)
    {
        ShowProgress(true);
        imageProgress.fillAmount = 0;
        yield return Wait.frame;
        while (request is { isRsp: false } || imageProgress.fillAmount < full)
        {
            imageProgress.fillAmount += fillPerSecond * Time.unscaledStep;
            yield return Wait.frame;
        }
        if (request is not { isRspOK: true })
        {
            GiveUp();
            yield break;
        }
        ShowCard();
        hiresByItself = _driver.quality < autoQuality;
        if (hiresByItself) StartRoutine(RecreateByItself());
    }

    private void GiveUp()
    {
        BlockInput(false);
        sceneObject.Get<KestModalDialog>()!.ExitForce(ModalDialogExitCode.Close);
        QXUIUtils.Refuse(KestLocalization.GetScene("Msg", "DriverCreateFailed"), null);
    }

    private void ShowProgress(bool isUnderWay)
    {
        BlockInput(isUnderWay);
        panelInProgress.SetActive(isUnderWay);
        panelDriverInfo.sceneObject.SetActive(!isUnderWay);
    }

    private void BlockInput(bool blocks) => FullScreenBlockController.BlockInput(this, blocks);

    private void ShowCard()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIDriverInstall);
        ShowProgress(false);
        // The card's general text fills itself in again whenever the card appears.
        SetState();
        buttonCreateAgain.UpdateState();
        DriverLooks.Describe(_driver, textName, textDesc);
        iconDriver.sprite = DriverLooks.IconOf(_driver);
        iconQuality.color = DriverLooks.ColorOf(_driver);
        textCreateAgainCost.text = $"{cost}";
        Tweens.Fade(panelDriverInfo, 1, revealTime).From(0).Unscaled();
        Tweens.Scale(tfDriverIcon, Vector3.one, revealTime).From(new Vector3(0.1f, 0.1f, 1)).Unscaled();
    }

    /// <summary>One pilot in so many is as good as the chosen quality.</summary>
    private int pilotsPerTarget => Numbers.Round(100 / ConfigDriver.ChanceOf(autoQuality));

    private string odds =>
        KestLocalization.FormatUIType("Pilots", "Odds", KestLocalization.GetUI("Default", targets[chosen].label), pilotsPerTarget);

    /// <summary>What the question before hiring adds, since it may go on for long.</summary>
    private string warning => autoQuality == off
        ? ""
        : $"\n\n{odds} {KestLocalization.FormatUIType("Pilots", "OddsPrice", PriceOfTarget())}";

    private int chosen => Array.FindIndex(targets, target => target.quality == autoQuality);

    public void OnClickNext() => ChooseNeighbour(1);
    public void OnClickPrev() => ChooseNeighbour(targets.Length - 1);

    private void ChooseNeighbour(int steps)
    {
        // The press has only stopped the hiring.
        if (!hiresByItself) Choose(targets[(chosen + steps) % targets.Length].quality);
    }

    private void Choose(int quality)
    {
        autoQuality = quality;
        SetState();
    }

    public void SetState()
    {
        textChoose.text = KestLocalization.GetUI("Default", targets[chosen].label);
        textChoose.color = autoQuality == off ? Common.normalTextColor : Common.driverQualityColors[autoQuality];
        textAuto.text = autoQuality == off ? KestLocalization.GetUI("Pilots", "Auto") : odds;
    }

    private string PriceOfTarget() => cost.Multiply(pilotsPerTarget).ToString(KestAmount.Format.ThousandSeparated, errorCheck: false);

    private IEnumerator<Wait> RecreateByItself()
    {
        buttonCreateAgain.interactable = false;
        if (OnCheckRecreate(buttonCreateAgain)) yield return Wait.Seconds(glanceTime);
        else Choose(off);
        if (autoQuality == off)
        {
            // The press that has stopped it mustn't end as a click on a button that is free again.
            yield return Wait.Until(() => PointerEvents.touches.Count == 0);
            hiresByItself = false;
            buttonCreateAgain.UpdateState();
            yield break;
        }
        var request = _Recreate();
        yield return Wait.Seconds(orderTime);
        StartRoutine(_Show(request));
    }
}
