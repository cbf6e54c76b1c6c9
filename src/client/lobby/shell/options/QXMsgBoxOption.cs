/*
 * Fills the language dropdown each time the dialog is shown, while the panel slides in, and stores
 * the language that the player picks.
 */
namespace Game;

/// <summary>The options of sound and language, in a panel that slides through the screen.</summary>
public sealed class QXMsgBoxOption : KestModalDialog
{
    [Authored] public SceneObject mainPanel = null!;
    [Authored] public Dropdown dropdownLanguage = null!;

    private static List<KestLocalization.LanguageSupport> languages => KestLocalization.languageSupports;

    public override void Show(float animTime)
    {
        base.Show(animTime);
        var panel = mainPanel.GetOrAdd<CanvasGroup>();
        // The panel takes no pointer until the slide has ended, when the callback turns it on
        // again.
        panel.blocksPointer = false;
        SideSlide.In(this, mainPanel, animTime).OnDone(() =>
        {
            panel.blocksPointer = true;
            KestPopupTextWindow.HideMsg();
        });
        dropdownLanguage.entries = languages.ConvertAll(language => language.desc);
        // FindIndex gives -1 when the stored language isn't in the list; Max turns that into 0,
        // the first entry.
        dropdownLanguage.SetSilently(Math.Max(0, languages.FindIndex(language => QXOption.languageChoice == language.languageChoice)));
        dropdownLanguage.Refresh();
        dropdownLanguage.changed.Set(ChooseLanguage);
    }

    public override void Hide(float animTime) => SideSlide.Out(this, mainPanel, animTime);

    private void ChooseLanguage(int index)
    {
        // The entries were made from the same list in the same order, so the dropdown's index fits
        // it.
        QXOption.languageChoice.Set(languages[index].languageChoice);
        QXUIUtils.ShowText(KestLocalization.GetUI("Option", "LanguageResetApp"), dropdownLanguage.sceneObject.uiRect);
    }
}
