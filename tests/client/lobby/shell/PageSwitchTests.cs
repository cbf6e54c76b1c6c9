/*
 * Covers how the lobby moves between pages: the way back, sub windows, changes that interrupt each
 * other, shared world objects, missing pages, tabs and label bars. Begin must run first in a test,
 * because it starts the game, opens the page templates written here and only then enters the
 * lobby. A test then asks for pages through the helpers or directly through the page manager, and
 * compares the page name that Lobby.Settle returns.
 */
namespace ClientTests;

public class PageSwitchTests
{
    private const string inner = "isMainPage=false mainLabelBelong=Base";

    private static LobbyPageManager pages => Lobby.pages;

    private static void Begin(string firstPage = "Base")
    {
        TestGame.Start();
        // The templates have to be open before the lobby is entered, since the first page can be
        // one of them, as with "Hangar" or "A".
        BuiltInResources.Open(Content.Written(
            Page("A", inner),
            Page("B", inner),
            Page("Passing", $"{inner} disableHistory"),
            Page("Elsewhere", "isMainPage=false mainLabelBelong=Shop"),
            Page("Free", "isMainPage=false mainLabelBelong=Shop freePage"),
            Page("ToB", $"{inner} goBackPage=B"),
            Page("Hangar", $"{inner} worldObjectName=Bay"),
            Page("Workshop", $"{inner} worldObjectName=Bay"),
            ("Lobby/Bay.template", "Bay"),
            Page("Dock", $"{inner} isSceneLoad"),
            ("Scenes/Dock.scene", "Bridge | LobbyPageSceneBridge goWorldObject=&DockWorld\n    DockWorld")));
        Lobby.Enter(firstPage);
    }

    /// <summary>
    /// Builds a path and a text: "ToB" becomes GUI/Page/ToB.template, whose text ends in
    /// "mainLabelBelong=Base goBackPage=B".
    /// </summary>
    private static (string, string) Page(string name, string settings) =>
        ($"GUI/Page/{name}.template", $"{name} fill | LobbyPagePanel {settings}");

    /// <summary>
    /// A count rather than a flag, so that a scene left behind and a scene loaded twice both show.
    /// </summary>
    private static int docks => Scenes.all.Count(scene => scene.name == "Dock");

    /// <summary>
    /// A further step back on Base stays there. Passing leaves no trace and the A before it counts
    /// once, so "A Passing A B" returns over A to Base. Elsewhere belongs to Shop and goes to that
    /// page instead of A, while freePage keeps the way to A. ToB names B, which was never visited.
    /// </summary>
    [Theory]
    [InlineData("A B", "A Base Base")]
    [InlineData("A Passing A B", "A Base")]
    [InlineData("A Elsewhere", "Shop")]
    [InlineData("A Free", "A Base")]
    [InlineData("A Free B", "Free A Base")]
    [InlineData("ToB", "B")]
    [InlineData("Dock A", "Dock Base")]
    public void TheWayBackLeadsThroughThePagesThatWereLeft(string there, string back)
    {
        Begin();
        foreach (var page in there.Split(' ')) Lobby.Show(page);

        foreach (var page in back.Split(' '))
        {
            pages.GoBack();
            Assert.Equal(page, Lobby.Settle());
        }
        Assert.Equal(0, docks);
    }

    [Fact]
    public void SubWindowsStackAndAreFoundAgain()
    {
        Begin();
        var home = pages.curPage!;
        home.ChangeSubWindow("List", 1);
        home.ChangeSubWindow("Detail", 2);
        // Closing Detail brings back List together with its own data, 1.
        home.OnSubWindowClose();
        Assert.Equal(("List", (object?)1), (home.subWindow, home.data));

        Lobby.Show("A");
        Finger.Click("GoBack");
        Lobby.Settle();
        Assert.Equal(("List", (object?)1), (home.subWindow, home.data));

        // With the last sub window closed, nothing is left to return to on Base, so the button
        // goes too.
        home.OnSubWindowClose();
        Assert.Equal(("", null), (home.subWindow, home.data));
        Assert.False(Finger.Sees("GoBack"));
    }

    [Theory]
    [InlineData("A", 0.2f, "B")]
    [InlineData("Dock", 0.1f, "B")]
    [InlineData("Dock", 0.35f, "B")]
    [InlineData("A", 0.2f, "Dock")]
    [InlineData("Dock", 0.1f, "A Dock")]
    public void ALaterChangeTakesThePlaceOfOneUnderWay(string first, float seconds, string later)
    {
        Begin();
        // Calls the manager itself and lets only the given seconds pass, so the next request meets
        // a change in progress.
        pages.Show(first);
        Finger.Run(seconds);

        foreach (var page in later.Split(' ')) pages.Show(page);

        var last = later.Split(' ')[^1];
        Assert.Equal(last, Lobby.Settle());
        // The scene count is waited for, because the page can settle before the scenes have
        // followed.
        Finger.WaitUntil(() => docks == (last == "Dock" ? 1 : 0));
        Assert.Equal(last, Assert.Single(pages.sceneObject.children, page => page.activeSelf).name);
        Assert.Equal(last == "Dock" ? "DockWorld" : "View", LobbyPageManager.currentWorldGO!.name);
    }

    [Fact]
    public void WhatAPageShowsBehindItStaysUntilTheMaskCoversIt()
    {
        Begin("Hangar");
        var world = LobbyPageManager.currentWorldGO!;

        // Workshop names the same world object as Hangar, so Bay must stay active during the
        // change and after it.
        pages.Show("Workshop");
        Assert.True(world.activeSelf);
        Lobby.Settle();
        Assert.True(world.activeSelf);

        Lobby.Show("A");
        Assert.False(world.activeSelf);
    }

    [Fact]
    public void APageThatIsMissingLeavesThePlayerWhereHeIs()
    {
        Begin("Nowhere");
        Assert.Equal("Base", pages.curPageName);

        Lobby.Show("Nowhere");
        // Points a main label at the missing page, so that the tab is tried as well as a direct
        // request.
        LobbyMainLabelInfo.mainPages[(int)LobbyMainLabel.Shop] = "Nowhere";
        Finger.Click("MainBar/Shop");

        Assert.Equal("Base", Lobby.Settle());
        Assert.True(Finger.Find("MainBar/Base").Get<LobbyMainLabelButton>()!.stateOn);
        TestLog.Expect("page is not found: Nowhere");
    }

    [Fact]
    public void ATabTellsThatItIsOffBeforeTheNextTellsThatItIsOn()
    {
        Begin("A");
        var told = new List<string>();
        LobbyPageGuideToggleButtonInfo Tab(string name, bool isAllowed = true) =>
            new(name, (isOn, isByPress) => told.Add($"{name} {isOn} {isByPress}"), onInteractableChanged: () => isAllowed);
        LobbyPageGuideToggleButtonInfo[] tabs = [Tab("Chests"), Tab("Supplies"), Tab("Medals", isAllowed: false)];
        // No tab has this name, yet Chests ends up on: it is the one that later reports going off.
        LobbyPageGuideToggleButtonInfo.SetValue(tabs, "Unknown", 5);
        pages.curPage!.ShowUIAuto(null, tabs, null, false, appendPageGoBack: true);
        // Drops what the tabs told while being shown, leaving just the effects of the clicks.
        told.Clear();

        // Chests is already on and Medals is not allowed, so neither click tells anything.
        // Supplies switches Chests off first, and GoBack then switches Supplies off without a
        // press.
        foreach (var tab in new[] { "Chests", "Medals", "Supplies", "GoBack" }) Finger.Click($"GuideBar/{tab}");

        Assert.Equal(["Chests False True", "Supplies True True", "Supplies False False"], told);
    }

    [Fact]
    public void ALabelBarGivesWayToTheNext()
    {
        Begin();
        var pressed = 0;
        pages.ShowLabels([new("Close", null)], 0.3f, 0);
        pages.ShowLabels([new("Close", null), new("GoBack", _ => pressed++)], 0.3f, 0);

        // The second call built its own bar, LabelBar2; the first bar must be gone by the time the
        // click is done.
        Finger.Click("LabelBar2/GoBack");

        Assert.Equal((1, false), (pressed, Finger.Sees("LabelBar1/Close")));
    }
}
