/*
 * Plays one spoken line with a set of answers below it. PlayDialog switches the object on, starts
 * the typing and labels the buttons. Clicks then add button indexes to answer, which a caller has
 * to watch, until HideAll switches the object off. The list isn't emptied between two dialogs, so
 * clicks from an earlier one are still in it.
 */
namespace Game;

/// <summary>A line that is spoken during a battle, with answers to choose from; all in real time.</summary>
public sealed class BattleNest : Component
{
    private const float fadeIn = 0.5f;
    private const float fadeOut = 0.2f;
    private const float labelTime = 0.2f;

    [Authored] public CanvasGroup avatarPanelGroup = null!;
    [Authored] public TextKeyboardEffect avatarTextEffect = null!;
    [Authored] public CanvasGroup choosePanelGroup = null!;
    [Authored] public List<Button> chooseButtons = [];

    /// <summary>The label of each button.</summary>
    [Authored] public List<TextKeyboardEffect> chooseTextEffects = [];

    /// <summary>The buttons that were clicked, in that order.</summary>
    public readonly List<int> answer = [];

    private CanvasGroup[] panels => [avatarPanelGroup, choosePanelGroup];

    protected override void OnCreate()
    {
        // The handlers are added once here, not in PlayDialog, so one click adds one entry however
        // many dialogs are played.
        foreach (var (index, button) in chooseButtons.Index()) button.clicked.Add(() => answer.Add(index));
    }

    public void PlayDialog(int avatarId, string[] buttonText, string key, float showTime, bool fadeShow)
    {
        sceneObject.SetActive(true);
        if (fadeShow) Array.ForEach(panels, FadeIn);
        Type(avatarTextEffect, key, showTime);
        for (var i = 0; i < chooseButtons.Count; i++)
        {
            // Two texts on three buttons show buttons 0 and 1 and hide button 2; an empty array
            // hides them all, as for a line without answers.
            chooseButtons[i].sceneObject.SetActive(i < buttonText.Length);
            if (i < buttonText.Length) Type(chooseTextEffects[i], buttonText[i], labelTime);
        }
    }

    public void HideAll(bool fadeShow)
    {
        foreach (var panel in panels)
        {
            if (fadeShow) Tweens.Fade(panel, 0, fadeOut).Unscaled();
            else panel.alpha = 0;
        }
        sceneObject.SetActive(false);
    }

    /// <summary>
    /// The alpha passes 0 early in the fade, so mostly the typing decides.
    /// </summary>
    public bool IsComplete() => avatarPanelGroup.alpha > 0 && avatarTextEffect.contextAllShown;

    private static void FadeIn(CanvasGroup panel)
    {
        if (panel.alpha > 0) Tweens.Fade(panel, 0, fadeOut).Unscaled();
        Tweens.Fade(panel, 1, fadeIn).Unscaled();
    }

    private static void Type(TextKeyboardEffect text, string key, float seconds)
    {
        text.key = key;
        text.RefreshFromLang();
        text.ShowWithMaxTime(seconds);
    }
}
