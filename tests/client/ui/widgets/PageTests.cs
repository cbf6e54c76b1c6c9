/*
 * Checks two ways of turning pages: tabs that switch between whole panels, and a grid that leafs
 * through numbers on a fixed set of cells. Both tests act again before the running turn has ended,
 * then let time pass and read what is visible through their local Shown function. That shows
 * whether the second action was dropped or won.
 */
namespace ClientTests;

public class PageTests
{
    public PageTests() => Bare.Begin();

    [Theory]
    [InlineData("KestMultiPageFrame", "Tab")]
    [InlineData("KestMultiPageFrame2", "ToggleTab")]
    public void TabsTurnPagesAndOnlyOnePageRemains(string frameClass, string tab)
    {
        var frame = Bare.Show<MultiPageFrame>($"""
            Frame fill | {frameClass} autoInitPageWhenEnabled toggleGroup=&Row toggle=[&A &B &C] panelSub=[&PageA &PageB &PageC]
                Row use=GUI/Part/{tab}s
                    +A use=GUI/Part/{tab}
                    +B use=GUI/Part/{tab}
                    +C use=GUI/Part/{tab}
                PageA | KestMultiPageSub
                PageB size=500,500 | KestMultiPageSub | ScrollView content=&Content
                    Content anchor=UpperCenter at=0,300 size=500,2000
                PageC | KestMultiPageSub
            """);
        string Shown() => string.Concat(frame.panelSub.Where(page => page.sceneObject.activeSelf).Select(page => page.name));
        Finger.Run(0.1f);
        Assert.Equal("PageA", Shown());
        Finger.Click("Row/B");
        // This click falls into the turn to PageB and is ignored, so C must not open.
        Finger.Click(frame.sceneObject.Find("Row/C")!);
        Finger.Run(0.5f);
        Assert.Equal(("PageB", 1), (Shown(), frame.panelSub[1].canvasGroup!.alpha));
        // The content was laid out at 300, and opening its page scrolls it back to the top.
        Assert.Equal(0, frame.sceneObject.FindDeep("Content")!.uiRect!.anchoredPosition.y);
        // Unlike clicks, calls from code are not dropped during a turn: the last one wins, and
        // PageC must not stay behind.
        frame.ChangePage(2);
        frame.ChangePage(0);
        Finger.Run(0.5f);
        Assert.Equal(("PageA", 0), (Shown(), frame.currentSelect));
    }

    [Fact]
    public void AGridIsLeafedThroughOnTheSameCells()
    {
        var grid = NumberGrid.On(Bare.Show("Grid use=GUI/Part/PageGrid"));
        string Shown()
        {
            var cells = Enumerable.Range(0, grid.itemCountPerPage).Select(grid.GetInCurPage).Where(cell => cell.activeSelf);
            return $"{grid.textPageState.text}: {string.Join(' ', cells.Select(cell => cell.Find("Count")!.Get<Text>()!.text))}";
        }
        grid.ShowView(25);
        Finger.Click("Next");
        // The second click comes while the page still slides, so 25 items at ten a page stand at
        // 2/3 and not at 3/3.
        Finger.Click("Next");
        Finger.Run(0.3f);
        Assert.StartsWith("2/3: 10 11", Shown());
        Finger.Click("Next");
        Finger.Run(0.3f);
        Assert.Equal(("3/3: 20 21 22 23 24", false), (Shown(), grid.buttonNextPage.interactable));
        Assert.Equal(Vector3.zero, grid.GetInCurPage(0).parent!.localPosition);
        // Page 3 no longer exists with 12 items, so the view falls back to the last one.
        grid.ReloadView(12);
        Assert.Equal("2/2: 10 11", Shown());
        grid.Resize(3);
        grid.moveAnim = false;
        // Pages count from zero here: with three cells a page, index 3 is the fourth page and
        // starts at 3 * 3 = 9. Without the animation no frames need to run.
        grid.SelectPage(3);
        Assert.Equal("4/4: 9 10 11", Shown());
        grid.ReloadView(0);
        // An empty list reads page 1 of 0 and shows no cell, yet the 6 cells stay for reuse.
        Assert.Equal(("1/0: ", 6), (Shown(), grid.viewContent.Sum(panel => panel.sceneObject.children.Count)));
    }
}
