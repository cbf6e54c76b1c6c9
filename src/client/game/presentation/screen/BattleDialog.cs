namespace Game;

/// <summary>Lines that are spoken during a battle, on a panel for each speaker; all in real time.</summary>
public sealed class BattleDialog : Component
{
    private const float fadeIn = 0.5f;
    private const float fadeOut = 0.2f;

    [Authored] public List<CanvasGroup> avatarPanelGroup = [];

    /// <summary>By panel: what it says.</summary>
    [Authored] public List<TextKeyboardEffect> textEffect = [];

    /// <summary>Types a text within some time.</summary>
    public void PlayDialog(int avatarPanelID, int avatarId, string key, float showTime, bool isfadeHideBefore, bool isChangePanel)
    {
        sceneObject.SetActive(true);
        if (isChangePanel)
        {
            // A line that follows a fade at once must not be switched off at the end of that fade.
            Tweens.Kill(this);
            HidePanels(isfadeHideBefore);
            Tweens.Fade(avatarPanelGroup[avatarPanelID], 1, fadeIn).Unscaled().Id(this);
        }
        var text = textEffect[avatarPanelID];
        text.key = key;
        text.RefreshFromLang();
        text.ShowWithMaxTime(showTime);
    }

    public void HideAll(bool fadeHide)
    {
        var isSeen = avatarPanelGroup.Exists(static panel => panel.alpha > 0);
        HidePanels(fadeHide);
        if (!fadeHide) sceneObject.SetActive(false);
        else if (isSeen) Tweens.Call(fadeOut, () => sceneObject.SetActive(false)).Unscaled().Id(this);
    }

    private void HidePanels(bool fade)
    {
        foreach (var panel in avatarPanelGroup)
        {
            if (panel.alpha <= 0) continue;
            if (fade) Tweens.Fade(panel, 0, fadeOut).Unscaled().Id(this);
            else panel.alpha = 0;
        }
    }

    /// <summary>Whether a panel that is seen has said all.</summary>
    public bool IsComplete()
    {
        for (var i = 0; i < avatarPanelGroup.Count; i++)
            if (avatarPanelGroup[i].alpha > 0 && textEffect[i].contextAllShown) return true;
        return false;
    }
}
