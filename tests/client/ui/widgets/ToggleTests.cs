/*
 * Checks single toggles and groups of tabs: what they remember, whom they tell and when a click is
 * refused. Group builds three tabs with B as the default, listens to each and lets the group make
 * its first choice. Each note holds the tab's name, its new state and the reason, which is 3 for
 * the first choice and 0 for a click.
 */
using KestUI;

namespace ClientTests;

public class ToggleTests
{
    private readonly List<string> told = [];

    public ToggleTests() => Bare.Begin();

    private KestToggleGroup Group(string fields)
    {
        var group = Bare.Show<KestToggleGroup>($"""
            Tabs use=GUI/Part/ToggleTabs | KestToggleGroup perfName=Test {fields}
                +A use=GUI/Part/ToggleTab | KestToggle toggleGroup=&Tabs
                +B use=GUI/Part/ToggleTab | KestToggle toggleGroup=&Tabs defaultState
                +C use=GUI/Part/ToggleTab | KestToggle toggleGroup=&Tabs
            """);
        // Set before time runs, so that the group's first choice is noted too. Tests that care
        // only about later changes clear told first.
        foreach (var toggle in group.toggles) toggle.onValueChanged = (which, isOn, why) => told.Add($"{which.name} {isOn} {why}");
        Finger.Run(0.1f);
        return group;
    }

    private static string stored => Preferences.GetText("KestToggleGroup_Test", "nothing");

    [Theory]
    [InlineData("C", "A False 3, B False 3, C True 3")]
    [InlineData("Gone", "A False 3, C False 3, B True 3")]
    public void AGroupBeginsWithTheStoredChoiceOrItsDefault(string choice, string expected)
    {
        // Has to be stored before the group is built, as it is read at the start. No tab is called
        // Gone, so B, the default, is chosen; the tabs that go off are told before the one that
        // goes on.
        Preferences.SetText("KestToggleGroup_Test", choice);
        Group("");
        Assert.Equal(expected, told.Take());
    }

    [Theory]
    [InlineData("", "", "A")]
    [InlineData("allowAllOff", "A False 0", "")]
    public void AClickChoosesAndASecondOneEmptiesOnlyAGroupThatAllowsIt(string fields, string second, string choice)
    {
        var group = Group(fields);
        told.Clear();
        Finger.Click("A");
        Assert.Equal("B False 0, A True 0", told.Take());
        // A second click on A changes nothing in a plain group, and A stays stored. With
        // allowAllOff it switches A off.
        Finger.Click("A");
        Assert.Equal((second, choice), (told.Take(), stored));
        // Without the callback nothing is told, but the choice is still stored and the pictures
        // follow.
        group.toggles[2].SetValue(true, valueChangeCallback: false);
        Assert.Equal(("", "C"), (told.Take(), stored));
        Assert.Equal([false, false, true], group.toggles.Select(toggle => toggle.imageOn!.enabled));
    }

    [Fact]
    public void ACheckSwitchesATabOffButLeavesASingleToggleItsState()
    {
        Preferences.SetInt("KestSingleToggle_Test", 1);
        var single = Bare.Show<KestSingleToggle>("Single use=GUI/Part/Switch | KestSingleToggle perfName=Test");
        var tab = Group("allowAllOff").toggles[1];
        var answer = 0;
        (single.onCheck, tab.onCheck) = (_ => answer, _ => answer);
        tab.onClickDisabled = _ => told.Add("refused");
        told.Clear();
        single.UpdateState();
        // A refusing check turns the tab off without telling anyone, while the single toggle keeps
        // the state it loaded. The clicks that follow change neither of them, and only the tab has
        // a callback for refusals.
        tab.UpdateState();
        Finger.Click("B");
        Finger.Click("Single");
        Assert.Equal((true, false, "refused"), (single.isOn, tab.isOn, told.Take()));
        answer = 1;
        tab.UpdateState();
        Finger.Click("B");
        Assert.Equal(("B True 0", Theme.ColorOf("ink")), (told.Take(), tab.textLabel!.color));
    }
}
