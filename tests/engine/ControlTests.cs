/*
 * Drives the controls of a canvas the way a player would, by queued pointer, text and key events
 * that the next engine frame handles. Make builds a control, Click and Type queue input and run
 * the frame, and listeners write into a shared log that Take reads and empties. The order in the
 * log is thus the order of the calls. The last tests also check scaling, scrolling and a
 * dropdown's list.
 */
namespace EngineTests;

public class ControlTests
{
    private readonly SceneObject canvas;
    private readonly List<string> calls = [];

    public ControlTests()
    {
        Engine.Restart();
        canvas = new SceneObject("canvas").Add<Canvas>().sceneObject;
    }

    /// <summary>
    /// The image gives the pointer something to hit and the button something to tint. Controls made
    /// at the same y cover each other, so tests with several pass distances.
    /// </summary>
    private static T Make<T>(SceneObject parent, float y = 0) where T : Component
    {
        var target = new SceneObject(typeof(T).Name, parent) { localPosition = new Vector3(0, y) };
        target.Add<Image>();
        return target.Add<T>();
    }

    /// <summary>
    /// Press and release arrive in one frame, at the place where the target stands now.
    /// </summary>
    private static void Click(Component target)
    {
        InputQueue.Add(new InputEvent(InputKind.PointerDown, target.sceneObject.position));
        InputQueue.Add(new InputEvent(InputKind.PointerUp, target.sceneObject.position));
        Engine.Frame(0.02f);
    }

    /// <summary>
    /// Takes strings as typed text and keys as presses, in the given order; another type fails the
    /// cast.
    /// </summary>
    private static void Type(params object[] inputs)
    {
        foreach (var input in inputs)
        {
            if (input is string text) InputQueue.Add(new InputEvent(InputKind.Text, text: text));
            else InputQueue.Add(new InputEvent(InputKind.KeyDown, key: (Key)input));
        }
        // Releases come after all presses, so a Control or Shift stays held for what follows it in
        // the same call, but not in the next.
        foreach (var key in inputs.OfType<Key>()) InputQueue.Add(new InputEvent(InputKind.KeyUp, key: key));
        Engine.Frame(0.02f);
    }

    private string Take()
    {
        var text = string.Join(" ", calls);
        calls.Clear();
        return text;
    }

    /// <summary>
    /// Its methods are private and reached by name, through what a control sends.
    /// </summary>
    private sealed class Page : Component
    {
        public readonly List<string> heard = [];
        private void OnClose(int code) => heard.Add($"close{code}");
        private void OnSwitch(bool on) => heard.Add($"switch{on}");
    }

    [Fact]
    public void AButtonAnswersOnlyWhileItMay()
    {
        var page = canvas.Add<Page>();
        var button = Make<Button>(canvas);
        (button.sends, button.with) = ("OnClose", "3");
        // A listener that throws must stop neither the next listener nor the message to the page,
        // whose text argument arrives as the number 3.
        button.clicked.Add(() => throw new InvalidOperationException("broken listener"));
        button.clicked.Add(() => calls.Add("clicked"));
        Click(button);
        Assert.Equal("clicked", Take());
        Assert.Equal(["close3"], page.heard);
        // Set replaces the earlier listeners, so "clicked" doesn't come again.
        button.clicked.Set(() => calls.Add("other"));
        Click(button);
        Assert.Equal("other", Take());
        var group = canvas.Add<CanvasGroup>();
        group.interactable = false;
        // The group above dims the button at once, without a frame.
        Assert.Equal(button.disabledColor, button.sceneObject.Get<Image>()!.tint);
        Click(button);
        // The group is freed again so that the second click tests the button's own switch.
        group.interactable = true;
        button.interactable = false;
        Click(button);
        Assert.Equal("", Take());
    }

    [Fact]
    public void OneToggleOfAGroupIsOn()
    {
        var group = canvas.Add<ToggleGroup>();
        Toggle[] toggles = [.. Enumerable.Range(0, 3).Select(i => Make<Toggle>(canvas, i * 200))];
        foreach (var toggle in toggles)
        {
            // Off while the group is assigned, so that each toggle is switched on with its group
            // already known.
            toggle.sceneObject.SetActive(false);
            toggle.group = group;
            toggle.sceneObject.SetActive(true);
            toggle.changed.Add(on => calls.Add($"{Array.IndexOf(toggles, toggle)}{on}"));
        }
        Click(toggles[0]);
        Click(toggles[1]);
        // The old one goes off before the new one reports that it is on.
        Assert.Equal("0True 0False 1True", Take());
        // Clicking the one that is on changes nothing while the group doesn't allow none.
        Click(toggles[1]);
        Assert.Same(toggles[1], group.active);
        toggles[2].SetSilently(true);
        // Covers that click as well as the silent change, which turns the other toggle off
        // unheard.
        Assert.Equal("", Take());
        Assert.Same(toggles[2], group.active);
        group.allowsNone = true;
        Click(toggles[2]);
        Assert.Null(group.active);
    }

    [Fact]
    public void AFieldTakesWhatIsTyped()
    {
        var field = Make<InputField>(canvas);
        field.changed.Add(_ => calls.Add("changed"));
        field.submitted.Add(text => calls.Add($"submitted:{text}"));
        field.ended.Add(text => calls.Add($"ended:{text}"));
        // Without focus, text goes nowhere.
        Type("lost");
        Assert.Equal("", field.text);
        field.Focus();
        // Home and Delete take away the small s, and the capital is put in its place.
        Type("ship one", Key.Home, Key.Delete, "S");
        Assert.Equal("Ship one", field.text);
        // Control makes Backspace delete the whole word, but not the space before it.
        Type(Key.End, Key.Control, Key.Backspace);
        Assert.Equal("Ship ", field.text);
        // Selects "p "; the selection outlasts the release of Shift, so the next letter replaces
        // both characters.
        Type(Key.Shift, Key.Left, Key.Left);
        Type("P");
        Assert.Equal("ShiP", field.text);
        Type(Key.Control, Key.A, Key.X);
        Assert.Equal(("", "ShiP"), (field.text, GameWindow.clipboard));
        Type(Key.Control, Key.V, Key.V);
        Assert.Equal("ShiPShiP", field.text);
        // Drops the reports of the edits so far.
        calls.Clear();
        Type(Key.Return);
        Assert.Equal("submitted:ShiPShiP ended:ShiPShiP", Take());
        Assert.False(field.isFocused);

        Click(field);
        Assert.True(field.isFocused);
        Type("!", Key.Escape);
        // Two changes: one for the typed mark and one for Escape, which restores the text from
        // before the focus.
        Assert.Equal("changed changed ended:ShiPShiP", Take());
        Click(field);
        Click(Make<Button>(canvas, 300));
        Assert.Equal("ended:ShiPShiP", Take());
        field.maxLength = 3;
        field.SetSilently("four");
        // The limit also cuts text set by code.
        Assert.Equal("fou", field.text);
        Assert.Equal("", Take());
        field.Focus();
        // Typing replaces "fou", which Focus selected. The emoji takes two UTF-16 units, which
        // would make 4 with the limit at 3, so it is dropped whole instead of cut in half.
        Type("ab😀");
        Assert.Equal("ab", field.text);
    }

    [Fact]
    public void TabGoesRoundTheFieldsThatCanBeReached()
    {
        InputField[] fields = [.. Enumerable.Range(0, 4).Select(i => Make<InputField>(canvas, i * 200))];
        // Lies over the second field, which therefore can't be reached.
        Make<Button>(canvas, 200);
        // Leaves just the first and the last field for Tab.
        fields[2].interactable = false;
        fields[0].Focus();
        Type(Key.Tab);
        Assert.True(fields[3].isFocused);
        Type(Key.Tab);
        // The Tab before went round to the first field; this one goes back over the start to the
        // last.
        Type(Key.Shift, Key.Tab);
        Assert.True(fields[3].isFocused);
    }

    [Fact]
    public void WhatIsComposedIsShownButNotYetTakenAndDigitsAreSifted()
    {
        var field = Make<InputField>(canvas);
        field.view = new SceneObject("Text", field.sceneObject).Add<Text>();
        field.Focus();
        Type("a");
        InputQueue.Add(new InputEvent(InputKind.Composition, text: "ni"));
        // While something is being composed, these keys belong to the composition: they neither
        // delete the a nor submit.
        Type(Key.Backspace, Key.Return);
        Assert.Equal(("a", "ani", true), (field.text, field.view.text, field.isFocused));
        // The finished text takes the place of the composed letters.
        Type("你");
        Assert.Equal(("a你", "a你"), (field.text, field.view.text));

        field.digitsOnly = true;
        Type(Key.Control, Key.A);
        // Nothing is left after sifting, so the selected text must stay, and stay selected.
        Type("x");
        Assert.Equal("a你", field.text);
        // The comma and the x are sifted out, and the digits replace the selection.
        Type("1,5x0");
        Assert.Equal("150", field.text);
    }

    [Fact]
    public void AScalerKeepsTheWidthOrTheHeightOfItsReference()
    {
        var scaler = canvas.Add<CanvasScaler>();
        (scaler.mode, scaler.referenceResolution) = (CanvasScaler.Mode.ScaleWithScreenSize, new Vector2(540, 1920));
        // At first the width counts: the reference's 540 is kept, and the height follows the
        // screen's shape.
        Assert.Equal(new Vector2(540, 960), canvas.uiRect!.size);
        // Half the canvas size from its centre is the top right corner of the screen.
        Assert.Equal(Screen.size, canvas.uiRect.ToScreen(new Vector2(270, 480)));
        // With 1 the height of 1920 is kept instead, at which canvas and screen units agree.
        scaler.matchWidthOrHeight = 1;
        Assert.Equal(Screen.size, canvas.uiRect.size);
    }

    [Fact]
    public void AListScrollsToItsEndsAndReturnsFromBeyond()
    {
        var scroll = Make<ScrollView>(canvas);
        var content = new SceneObject("content", scroll.sceneObject).Add<UIRect>();
        content.anchorMin = new Vector2(0, 1);
        // Content hangs from the top edge and grows downwards, so a larger offset shows lower
        // rows.
        content.anchorMax = Vector2.one;
        content.pivot = new Vector2(0.5f, 1);
        content.sizeDelta = new Vector2(0, 300);
        scroll.content = content;
        Assert.Equal(1, scroll.normalizedPosition.y);
        // 1 is the top and 0 the bottom: the offset is content less view, 300 - 100.
        scroll.normalizedPosition = Vector2.zero;
        Assert.Equal(200, content.anchoredPosition.y);
        content.sizeDelta = new Vector2(0, 500);
        // The offset stays at 200 while the range grows to 400, hence a half.
        Assert.Equal(0.5f, scroll.normalizedPosition.y);

        var start = scroll.sceneObject.position;
        InputQueue.Add(new InputEvent(InputKind.PointerDown, start));
        InputQueue.Add(new InputEvent(InputKind.PointerMove, start + new Vector3(0, 50)));
        Engine.Frame(0.02f);
        Assert.Equal(250, content.anchoredPosition.y);
        InputQueue.Add(new InputEvent(InputKind.PointerMove, start + new Vector3(0, 800)));
        Engine.Frame(0.02f);
        // Far beyond the end at 400 the drag is held back, so the content follows just part of the
        // way.
        Assert.InRange(content.anchoredPosition.y, 401, 499);
        InputQueue.Add(new InputEvent(InputKind.PointerUp, start + new Vector3(0, 800)));
        // Two seconds without a pointer, enough to slide back to the end.
        for (var i = 0; i < 100; i++) Engine.Frame(0.02f);
        Assert.Equal(400, content.anchoredPosition.y);
        // Brings the pointer back over the list, so that the wheel reaches it.
        InputQueue.Add(new InputEvent(InputKind.PointerMove, start));
        InputQueue.Add(new InputEvent(InputKind.Wheel, new Vector2(0, 1)));
        Engine.Frame(0.02f);
        Assert.Equal(300, content.anchoredPosition.y);
    }

    [Fact]
    public void ADropdownOffersItsEntries()
    {
        var dropdown = Make<Dropdown>(canvas);
        dropdown.caption = new SceneObject("caption", dropdown.sceneObject).Add<Text>();
        // The caption lies on the dropdown and would otherwise catch its clicks.
        dropdown.caption.takesPointer = false;
        var list = new SceneObject("list", dropdown.sceneObject) { localPosition = new Vector3(0, -300) };
        list.Add<VerticalLayout>();
        // The sample from which the rows are made, with its label below it.
        Make<Toggle>(list).sceneObject.Add<LayoutElement>();
        new SceneObject("label", list.children[0]).Add<Text>();
        list.SetActive(false);
        dropdown.list = list;
        dropdown.entries = ["low", "middle", "high"];
        dropdown.Refresh();
        dropdown.changed.Add(value => calls.Add($"{value}"));
        Click(dropdown);
        var rows = list.GetAllInChildren<Toggle>();
        // Three toggles for three entries, so the sample doesn't show up as a fourth.
        Assert.Equal(["low", "middle", "high"], rows.Select(row => row.sceneObject.GetInChildren<Text>()!.text));
        Click(rows[2]);
        Assert.Equal("2", Take());
        Assert.Equal(("high", false), (dropdown.caption.text, dropdown.isOpen));
        Click(dropdown);
        // The rows are fetched anew after reopening. Choosing the entry that is already chosen
        // reports it again.
        Click(list.GetAllInChildren<Toggle>()[2]);
        Assert.Equal("2", Take());
        Click(dropdown);
        // A click elsewhere closes the list.
        Click(Make<Button>(canvas, 500));
        Assert.False(dropdown.isOpen);
    }
}
