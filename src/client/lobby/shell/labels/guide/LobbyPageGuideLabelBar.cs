namespace Game;

/// <summary>The row in which the current page has its tabs and its direct buttons; what doesn't fit into it is left out.</summary>
public sealed class LobbyPageGuideLabelBar : Component
{
    private const float heightWithoutMainBar = 35;

    [Authored] public UIRect rtMainPanel = null!;

    private List<LobbyPageGuideToggleButton> guideToggles = [];
    private List<LobbyPageGuideDirectButton> guideDirects = [];
    private float startPos;
    private (int level, int fuel) shownFor;

    static LobbyPageGuideLabelBar() => Engine.OnReset(() => instance = null);

    public static LobbyPageGuideLabelBar? instance { get; private set; }

    protected override void OnCreate()
    {
        instance = this;
        guideToggles = sceneObject.GetAllInChildren<LobbyPageGuideToggleButton>();
        guideDirects = sceneObject.GetAllInChildren<LobbyPageGuideDirectButton>();
        startPos = rtMainPanel.anchoredPosition.y;
    }

    // Fuel grows by itself, and a battle's experience becomes a level only after the way back.
    protected override void OnStep()
    {
        if (!GameClient.isLoginOK) return;
        var now = (QXWorldData.playerBase.level, QXWorldData.playerInfo.fuel);
        if (shownFor == now) return;
        shownFor = now;
        RefreshDirect();
    }

    public void ShowToggle(LobbyPageGuideToggleButtonInfo[]? infos, bool hideMainLabel, float time, float delay) =>
        Fill(guideToggles, infos ?? [], hideMainLabel, (tab, info) => tab.Show(info, time, delay));

    public void ShowDirect(SPageLabelButtonInfo[]? infos, bool hideMainLabel, float time, float delay) =>
        Fill(guideDirects, infos ?? [], hideMainLabel, (button, info) => button.Show(info, time, delay));

    /// <summary>For a change that concerns what the direct buttons can do, such as money that was spent above them.</summary>
    public void RefreshDirect()
    {
        foreach (var button in guideDirects) button.Refresh();
    }

    private void Fill<TButton, TInfo>(List<TButton> buttons, TInfo[] infos, bool hideMainLabel, Action<TButton, TInfo> show)
        where TButton : GuideButton
    {
        rtMainPanel.anchoredPosition = new Vector2(rtMainPanel.anchoredPosition.x, hideMainLabel ? heightWithoutMainBar : startPos);
        for (var i = 0; i < buttons.Count; i++)
            if (i < infos.Length) show(buttons[i], infos[i]);
            else buttons[i].Hide(0, 0);
    }

    public void HideAll(float totalTime)
    {
        foreach (var button in guideToggles.Concat<GuideButton>(guideDirects))
            if (button.shown) button.Hide(totalTime, 0);
    }

    /// <summary>Turns all tabs off but one.</summary>
    public void CancelState(LobbyPageGuideToggleButton selected)
    {
        foreach (var tab in guideToggles)
            if (tab.shown && tab != selected) tab.TurnOff(isByPress: true);
    }
}
