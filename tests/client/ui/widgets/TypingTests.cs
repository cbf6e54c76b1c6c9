/*
 * Checks texts that appear letter by letter and boxes that are leafed through by tapping. The
 * tests alternate taps with simulated time, because a tap that comes too soon after the start or
 * after another tap is ignored. shownCount tells how many letters are visible, apart from the full
 * text that is already set.
 */
namespace ClientTests;

public class TypingTests
{
    public TypingTests() => Bare.Begin();

    [Fact]
    public void TouchesLeadThroughSectionsButNotTwiceAtOnce()
    {
        Content.Open(("Data/Lang/english/Scene.xml", "<Lang><Tale><A_1>First</A_1><A_2>Second</A_2><B>Alone</B></Tale></Lang>"));
        // The language has to be chosen before its texts are loaded from the content opened above.
        KestLocalization.InitEnv("English", []);
        KestLocalization.LoadFromResources();
        var text = Bare.Show<KeyboardEffectText>("Tale | KeyboardEffectText loadFromLang multiSection langType=Scene type=Tale key=A");
        var completions = 0;
        text.Show(() => completions++, stopTimeWhenSectionEnd: 0);
        text.Touch();
        // Two taps in a row count as one: they finish First but don't move on to Second. Nor do
        // the two seconds that follow, with a stop time of 0.
        text.Touch();
        Finger.Run(2);
        Assert.Equal(("First", 5), (text.text, text.shownCount));
        text.Touch();
        Assert.Equal(("Second", 0), (text.text, text.shownCount));
        Finger.Run(1);
        Assert.Equal((true, 1), (text.IsComplete(), completions));

        text.RefreshFromLang("B");
        text.Show(() => completions++, delay: 5);
        // The tap skips the delay of 5 seconds and finishes the text at once. It has just one
        // section, so the completion is called without any time passing.
        text.Touch();
        Assert.Equal(("Alone", 2), (text.text, completions));
    }

    [Fact]
    public void EachTapOnAStoryCompletesAParagraphAndTheLastOneClosesIt()
    {
        var dialog = KestModalDialogManager.ShowWindow("MessageBoxStory")!;
        var story = dialog.sceneObject.Get<QXMsgBoxStory>()!;
        story.Init("S0");
        // Too early: the box has only just opened, and the tap must not reveal anything.
        Finger.Click(dialog.sceneObject);
        Assert.Equal(0, story.textContent.shownCount);
        Finger.Run(0.8f);
        Finger.Click(dialog.sceneObject);
        // The tap completes the first paragraph only, so the visible letters end at the first line
        // break.
        Assert.Equal(story.textContent.text.IndexOf('\n'), story.textContent.shownCount);
        // Each tap needs a short pause before it to count. After these three the whole story is
        // shown, and it takes one more to close the box.
        for (var i = 0; i < 3; i++)
        {
            Finger.Run(0.2f);
            Finger.Click(dialog.sceneObject);
        }
        Assert.Equal((true, true), (dialog.shown, story.textContinue.activeSelf));
        Finger.Click(dialog.sceneObject);
        Assert.Equal((false, ModalDialogExitCode.Ok), (dialog.shown, dialog.exitCode));
    }

    [Fact]
    public void BoxesAreLeafedThroughToTheirEnds()
    {
        var pages = KestModalDialogManager.ShowWindow("MessageBoxTutorial")!.sceneObject.Get<MessageBoxTutorial>()!;
        // The list must be filled before Init, which shows its first entry.
        pages.m_List = [new() { title = "One" }, new() { title = "Two" }];
        pages.Init("");
        Finger.Click("Next");
        // Already on the last page, this click changes nothing; otherwise Prev would not lead to
        // One.
        Finger.Click("Next");
        Assert.Equal("Two", Finger.Read("Panel/Title"));
        Finger.Click("Prev");
        Assert.Equal("One", Finger.Read("Panel/Title"));

        var dialog = KestModalDialogManager.ShowWindow("MessageBoxDialog")!;
        var log = dialog.sceneObject.Get<MessageBoxDialog>()!;
        log.m_List = [new() { type = "Left" }, new() { type = "Right" }];
        log.Init("");
        Finger.Click("Continue");
        Assert.Equal((true, "Done"), (Finger.Sees("DialogRight"), Finger.Read("Continue")));
        // On the last entry the same button reads Done and closes the box, and the entries it had
        // built are removed.
        Finger.Click("Continue");
        Assert.Equal((false, null), (dialog.shown, dialog.sceneObject.FindDeep("DialogLeft")));
    }
}
