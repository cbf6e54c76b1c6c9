namespace Game;

/// <summary>The page of a mode that has fleets of its own: it shows one of them, in the mode's view or in the editor.</summary>
public abstract class FleetModePage : LobbyPagePanel
{
    public const float switchTime = 0.25f;

    private const float makeWayTime = 0.15f;
    private const int firstFleet = 1;

    [Authored] public FleetModeView panelMainView = null!;
    [Authored] public QXFleetUseEditorMainPanel panelFleetEdit = null!;

    private string storeSubWindow = "";
    private object? storeData;

    /// <summary>What a sub-label asks for; the log gives its number.</summary>
    private enum Branch { View = 1, Edit, Stray }

    /// <summary>The names of its two sub-windows; the empty name counts as the view's.</summary>
    protected abstract string viewLabel { get; }
    protected abstract string editLabel { get; }

    protected virtual SPageLabelButtonInfo[] labelButtons => [];

    /// <summary>The page's data when it is opened with a sub-label that it doesn't know; it then shows the first fleet.</summary>
    protected virtual int strayData => firstFleet;

    private bool isViewing => subWindow == viewLabel || subWindow == "";

    public override void SceneInit()
    {
        base.SceneInit();
        panelFleetEdit.sceneObject.SetActive(true);
        panelMainView.sceneObject.SetActive(true);
    }

    public override void Show(string subLabel, object? data, bool newOpenOrGoBack)
    {
        inPageInitShow = true;
        ClearSubWindowBackupStack();
        _ShowPageGO();
        KestTimeScaleManager.Clear(1);
        mainLabelButtonInfo.Clear();
        mainLabelButtonInfo.AddRange(labelButtons);
        MainLabelAddGoBack(QXAudio.UIButtonLeave);
        _ShowDefaultPageUI();
        ShowSubWindow(subLabel, FleetIdOf(data));
        inPageInitShow = false;
    }

    public void ShowFleetEditPanel(int fleetId, float time)
    {
        ChangeSubWindow(editLabel, fleetId);
        ShowEditorBar();
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        OpenEditor(fleetId, time);
        panelMainView.Hide(time);
    }

    public void ChangeFleetId(int id) => data = id;

    /// <summary>Makes way for the list of pilots, and comes back after it.</summary>
    public void OnDriverWindowOpenOrClose(bool open)
    {
        if (open) HideAllSubWindows(makeWayTime);
        else RestoreAllSubWindows(makeWayTime);
    }

    public override void HideAllSubWindows(float time)
    {
        (storeSubWindow, storeData) = (subWindow, data);
        if (isViewing) panelMainView.Hide(time);
        else if (subWindow == editLabel) panelFleetEdit.Hide(time, autoFree: false);
    }

    public override void RestoreAllSubWindows(float time)
    {
        (subWindow, data) = (storeSubWindow, storeData);
        if (isViewing) ShowView(FleetIdOf(data), time);
        else if (subWindow == editLabel) OpenEditor(FleetIdOf(data), time);
    }

    // The list of pilots can lie over the editor, which then needs its own way out again.
    public override void OnSubWindowClose() => OnSubWindowClose(onMaskCompleteHide: null);

    public override void OnSubWindowClose(Action? onMaskCompleteHide)
    {
        base.OnSubWindowClose(onMaskCompleteHide);
        if (subWindow == editLabel) ShowEditorBar();
    }

    // An edit that went on would mark the cards of all other pages.
    public override void Hide()
    {
        panelFleetEdit.Hide(0, autoFree: true);
        base.Hide();
    }

    protected virtual void OpenEditor(int fleetId, float time) => panelFleetEdit.InitAndShow(fleetId, time);

    private static int FleetIdOf(object? data) => int.TryParse($"{data}", out var id) ? id : firstFleet;

    private void ShowSubWindow(string subLabel, int fleetId)
    {
        var branch = BranchOf(subLabel);
        try
        {
            subWindow = viewLabel;
            data = branch == Branch.Stray ? strayData : fleetId;
            panelFleetEdit.Hide(0, autoFree: false);
            ShowView(branch == Branch.Stray ? firstFleet : fleetId, 0);
            if (branch == Branch.Edit) ShowFleetEditPanel(fleetId, 0);
        }
        catch (Exception error)
        {
            KestLog.Error($"{GetType().Name}.Show exception: debug=subLabel=[{subLabel}],data=[{fleetId}],thisIsNull=[{this == null}]"
                + $",panelFleetEdit=[{panelFleetEdit.name}],panelMainView={panelMainView.name}]|{(int)branch}"
                + $" ex={error.Message}\ntrace={error.StackTrace}");
        }
    }

    private Branch BranchOf(string subLabel)
    {
        if (subLabel == viewLabel || subLabel == "") return Branch.View;
        return subLabel == editLabel ? Branch.Edit : Branch.Stray;
    }

    private void ShowView(int fleetId, float time)
    {
        panelMainView.Show(time);
        panelMainView.Init(fleetId);
    }

    private void ShowEditorBar() => ShowUIAuto([new("Close", _ => CloseEditor(), null, QXAudio.UIMenuSwitch)], "$Default", false);

    private void CloseEditor()
    {
        OnSubWindowClose();
        ShowView(panelFleetEdit.fleetId, switchTime);
        panelFleetEdit.Hide(switchTime, autoFree: true);
    }
}
