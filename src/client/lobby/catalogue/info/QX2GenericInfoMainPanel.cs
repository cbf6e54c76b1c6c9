namespace Game;

/// <summary>Shows an entry of the catalogue: it tells the widgets below it what to show, and offers operations.</summary>
public class QX2GenericInfoMainPanel : Component
{
    [Authored] public QX2GenericOperButtonList? buttonList;
    [Authored] public QX2GenericInfoShowModeBar? showModeBar;

    /// <summary>What the two modes of the bar show.</summary>
    [Authored] public SceneObject? allPanel;
    [Authored] public SceneObject? inforPanel;

    public QX2GenericSource? source;

    public void Show(QX2GenericSource source, OperButtonInfo[]? buttonInfos)
    {
        if (showModeBar != null)
        {
            showModeBar.Show(OnShowModeChanged);
            ShowMode();
        }
        this.source = source;
        buttonList.Living()?.Show(this, buttonInfos);
        Refresh();
        sceneObject.uiRect.Living()?.LayOut();
    }

    public void Refresh()
    {
        if (source is null) return;
        if (source.type != GenericType.CustomUnit) InfoWidget.Show(sceneObject, source);
        else if (source.unit is AssembleUnit { isError: false } unit) InfoWidget.Show(sceneObject, unit);
    }

    public void OnShowModeChanged()
    {
        ShowMode();
        Refresh();
    }

    private void ShowMode()
    {
        var isInfor = showModeBar!.mode == QX2GenericInfoShowMode.Infor;
        allPanel!.SetActive(!isInfor);
        inforPanel!.SetActive(isInfor);
    }
}
