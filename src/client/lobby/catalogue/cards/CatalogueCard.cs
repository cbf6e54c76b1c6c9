using KestUI;

namespace Game;

/// <summary>A cell that shows an entry of the catalogue, and opens its info window with the operations that fit.</summary>
public abstract class CatalogueCard : Component
{
    private const float refusalTime = 3;

    /// <summary>Null while it is hidden.</summary>
    public QX2GenericSource? source;

    // The operations of what the player owns, of what he doesn't own yet, and of his custom units.
    public OperButtonInfo[] buttonInfoUnit = [];
    public OperButtonInfo[] buttonInfoUnitLocked = [];
    public OperButtonInfo[] buttonInfoCustomUnit = [];

    public bool isEmpty => source is { isEmpty: true };

    /// <summary>The steps of its level-up buttons, from right to left.</summary>
    protected virtual int[] levelSteps => [1, 10];

    /// <summary>Of the operations that lead to another screen.</summary>
    protected virtual QXAudio leavingSound => QXAudio.UIMenuSwitch;

    /// <summary>A young player learns nothing of what he is still far from unlocking.</summary>
    protected bool isSecret =>
        source is { isResearched: true, isInFleet: false, isReadyForUnlock: false }
        && QXWorldData.playerBase.level < ConfigMisc._.SimpleFleetViewLevelCondition;

    protected override void OnCreate()
    {
        buttonInfoUnit =
        [
            .. levelSteps.Select(levels => new QX2GenericOperButtonInfoLevelUp(levels, OperButton_OnClickLevelUp_Post)),
            Leading("DriverUp", OperButton_OnClickDriverUp),
        ];
        buttonInfoUnitLocked = [new QX2GenericOperButtonInfoUnlock(OperButton_OnClickLock_Post)];
        buttonInfoCustomUnit =
        [
            Leading("CustomUnitEdit", OperButton_OnClickCustomUnitEdit),
            new QX2GenericOperButtonInfoCustomUnitAllLevelUp(OperButton_OnClickLevelUp_Post),
        ];
    }

    public virtual void Refresh() => _SetState();

    public void _SetState()
    {
        if (source is not null) InfoWidget.Show(sceneObject, source);
    }

    /// <summary>Shows an empty slot, through which the pointer reaches what lies below.</summary>
    public void ShowEmpty() => ShowEntry(QX2GenericSource.EMPTY);

    public void Hide()
    {
        source = null;
        sceneObject.SetActive(false);
    }

    public virtual void OperButton_OnClickClose(KestButton button) => KestModalDialogManager.ExitWindow(this, ModalDialogExitCode.Ok);

    public virtual void OperButton_OnClickLevelUp_Post(KestButton button) => Refresh();

    public virtual void OperButton_OnClickLock_Post(KestButton button)
    {
        OperButton_OnClickClose(button);
        OnUnlocked();
    }

    public virtual void OperButton_OnClickCustomUnitEdit(KestButton button)
    {
        if (source is { type: GenericType.CustomUnit }) LeaveFor("UnitEditor", source.id);
    }

    public virtual void OperButton_OnClickDriverUp(KestButton button)
    {
        if (QXWorldData.playerBase.level >= ConfigMisc._.DriverUpOpenLevelCondition)
        {
            KestModalDialogManager.ExitWindow(this, ModalDialogExitCode.Redirect);
            OpenDriverList(source!);
            return;
        }
        var point = KestPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out _, button.sceneObject.uiRect!, 1, 0);
        KestPopupTextWindow.ShowMsgWithKey("GrowthQuestDisable", point, refusalTime);
        Play(QXAudio.UIError);
    }

    protected abstract void OnUnlocked();

    protected abstract void OpenDriverList(QX2GenericSource entry);

    protected OperButtonInfo Leading(string name, Action<KestButton> onClick) =>
        new() { name = name, onClick = onClick, audioClick = leavingSound };

    protected void ShowEntry(QX2GenericSource entry)
    {
        sceneObject.SetActive(true);
        source = entry;
        _SetState();
        sceneObject.GetOrAdd<CanvasGroup>().blocksPointer = !entry.isEmpty;
    }

    /// <summary>The window and the operations for an entry of the signed-in player; null when it has none.</summary>
    protected (string window, OperButtonInfo[]? operations)? OwnWindow() => source!.type switch
    {
        GenericType.CustomUnit => (InfoPopup.customUnit, buttonInfoCustomUnit),
        GenericType.Base or GenericType.PrefabUnit => null,
        GenericType.BaseSkill => (InfoPopup.skill, source.isInFleet ? buttonInfoUnit : buttonInfoUnitLocked),
        _ => (InfoPopup.unit, source.isInFleet ? buttonInfoUnit : buttonInfoUnitLocked),
    };

    /// <summary>Opens the window of an entry of the signed-in player, unless such a window is open.</summary>
    protected void OpenOwnWindow(Vector2 point, bool hangs)
    {
        if (InfoPopup.IsAnyOpen(InfoPopup.unit, InfoPopup.skill, InfoPopup.customUnit)) return;
        if (OwnWindow() is not var (window, operations)) return;
        InfoPopup.Open(this, window, point, hangs)?.GetInChildren<QX2GenericInfoMainPanel>()?.Show(source!, operations);
    }

    protected static void LeaveFor(string page, object data)
    {
        KestModalDialogManager.ExitAllWindow(ModalDialogExitCode.Redirect);
        QXLobbyMain.pageManager.Show(page, "", data);
    }

    protected static void Play(QXAudio sound) => QXAudioPlayer.PlayOneShot(sound);
}
