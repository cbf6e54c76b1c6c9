namespace Game;

/// <content>The bars of small buttons that scripts can put over a page. A time below -1 means the usual one.</content>
public sealed partial class LobbyPageManager
{
    private const float labelTime = 0.3f;
    private const float labelPause = 0.1f;

    /// <summary>The first has one button, and each has one more than the one before.</summary>
    [Authored] public LobbyPageLabelBar[] subLabelBarList = [];

    private LobbyPageLabelBar? _curSubLabelBar;
    private bool subLabelBarShown;
    private Tween labelChange;

    public void HideLabels(float time, float delay)
    {
        labelChange.Kill();
        if (!subLabelBarShown || _curSubLabelBar == null) return;
        subLabelBarShown = false;
        _curSubLabelBar.Hide(LabelTime(time), delay);
    }

    public void ShowLabels(List<SPageLabelButtonInfo> newInfos, float time, float delay)
    {
        if (newInfos.Count > subLabelBarList.Length)
        {
            KestLog.Error("LobbyPageManager: ChangeSubLabels: button infos' count is more than bar list ");
            return;
        }
        var wasShown = subLabelBarShown;
        time = LabelTime(time);
        HideLabels(time, delay);
        if (wasShown) labelChange = Tweens.Call(time + labelPause + delay, () => ShowBar(newInfos, time, 0)).Unscaled();
        else ShowBar(newInfos, time, delay);
    }

    private static float LabelTime(float time) => time < -1 ? labelTime : time;

    private void ShowBar(List<SPageLabelButtonInfo> infos, float time, float delay)
    {
        _curSubLabelBar = infos.Count == 0 ? null : subLabelBarList[infos.Count - 1];
        subLabelBarShown = _curSubLabelBar != null;
        _curSubLabelBar.Living()?.Show(infos, time, delay);
    }
}
