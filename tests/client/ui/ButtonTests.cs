/*
 * Tests KestButton on a bare canvas, without the game's content: its usage check, its wait for a
 * later result and its repeated check. The constructor builds the button with an icon, listeners
 * note their calls in a shared list, and ClickAndTake returns what one click added.
 */
using KestUI;

namespace ClientTests;

public class ButtonTests
{
    private readonly KestButton button;
    private readonly Image icon;
    private readonly List<string> calls = [];

    public ButtonTests()
    {
        Engine.Restart();
        var host = new SceneObject("button", new SceneObject("canvas").Add<Canvas>().sceneObject);
        host.Add<Image>();
        // The icon takes no pointer, so clicks reach the button; its colour shows how the button
        // darkens its children.
        icon = new SceneObject("Icon", host).Add<Image>();
        (icon.color, icon.takesPointer) = (new Color(1, 0.5f, 0, 0.8f), false);
        button = host.Add<KestButton>();
    }

    private string ClickAndTake()
    {
        calls.Clear();
        Finger.Click(button.sceneObject);
        return string.Join(", ", calls);
    }

    [Fact]
    public void AButtonThatMayNotBeUsedTellsWhyAndLooksDark()
    {
        var left = 1;
        // The check is true only once, yet two clicks pass: a click is judged by an earlier
        // answer, and the false one stops the third.
        button.AddListener(_ => calls.Add("click"), _ => left-- > 0, _ => calls.Add("error"));
        button.AddAdditionalListener(_ => calls.Add("again"));
        Assert.Equal("click, again", ClickAndTake());
        Assert.True(button.interactable);
        Assert.Equal("click, again", ClickAndTake());
        Assert.Equal("error", ClickAndTake());
        // Red, green and blue fall to 0.3 of their value, so 0.5 becomes 0.15, while alpha stays
        // 0.8.
        Assert.Equal(new Color(0.3f, 0.15f, 0, 0.8f), icon.color);
        button.interactable = true;
        Assert.Equal(new Color(1, 0.5f, 0, 0.8f), icon.color);
    }

    [Fact]
    public void AButtonThatWaitsForItsResultIsBlocked()
    {
        button.AddListenerAysncResult(_ => calls.Add("click"), (_, result) => calls.Add($"result {result}"));
        Assert.Equal("click", ClickAndTake());
        Assert.Equal(("", true), (ClickAndTake(), button.inWaiting));
        button.AsyncResultRsp(7);
        Assert.Equal("result 7", string.Join(", ", calls));
        Assert.Equal("click", ClickAndTake());
        // Switching the object off and on ends the wait, although no result came.
        button.sceneObject.SetActive(false);
        button.sceneObject.SetActive(true);
        Assert.Equal("click", ClickAndTake());

        button.AsyncResultRsp(null);
        // A result given during the click itself must not leave the button waiting.
        button.AddAdditionalListener(_ => button.AsyncResultRsp("at once"));
        Assert.Equal(("click, result at once", false), (ClickAndTake(), button.inWaiting));
    }

    [Fact]
    public void ACheckIsAskedAgainAndAgain()
    {
        var asked = 0;
        // The first answer is false and the second true. The check runs about every tenth of a
        // second, so 0.11 seconds hold one call and 0.23 hold two.
        button.AddListener(null, _ => ++asked > 1);
        button.autoCheck = true;
        Finger.Run(0.11f, step: 0.02f);
        Assert.Equal((1, false), (asked, button.interactable));
        Finger.Run(0.12f, step: 0.02f);
        Assert.Equal((2, true), (asked, button.interactable));
    }
}
