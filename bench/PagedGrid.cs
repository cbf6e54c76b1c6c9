/*
 * Measures a paged grid at rest, after SetUp has built it from the game's own assets and leafed to
 * its end. SetUp wires a Grid to the loaded part and clicks through the pages; the inherited Run
 * then times Frame, and the details tell how many cells the grid had made by the end of SetUp.
 */
namespace Bench;

/// <summary>A grid of a thousand items, which rests after it has been leafed through to its last page.</summary>
public sealed class PagedGrid : Measurement
{
    private const int items = 1000;

    private int cells;

    public override string name => "paged-grid";
    protected override string what => $"{items} items, 10 a page, at rest after all pages";
    protected override string details => $", {cells} cells made";

    protected override void SetUp()
    {
        Assets.Open(content);
        var part = SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Part/PageGrid")!, new SceneObject().Add<Canvas>().sceneObject);
        // The part stays off until each reference below is set, so the grid is never active half
        // wired.
        part.SetActive(false);
        var grid = part.Add<Grid>();
        grid.itemButtonType = Assets.Load<SceneObject>("GUI/Part/ItemCell")!;
        grid.itemCountPerPage = 10;
        grid.viewContent = [.. part.Find("Window")!.children.Select(panel => panel.uiRect!)];
        (grid.buttonPrevPage, grid.buttonNextPage) = (part.Find("Prev")!.Get<Button>()!, part.Find("Next")!.Get<Button>()!);
        grid.textPageState = part.Find("Page")!.Get<Text>()!;
        part.SetActive(true);
        grid.ShowView(items);
        // The step of this loop is a whole frame, because a page change may take several; a click
        // comes only when no move is running. With 100 pages it ends at curPage 99.
        for (; grid.curPage < grid.pageCount - 1; Frame())
            if (!grid.inMove) grid.OnClickNextPage();
        cells = grid.made;
    }

    protected override void Frame()
    {
        Engine.Frame(1 / 60f);
        Drawing.BuildFrame();
    }

    private sealed class Grid : KestPageGridView
    {
        internal int made;

        protected override void OnGridFrameInit(SceneObject item) => made++;
        protected override void OnItemShow(int index, SceneObject item) => item.GetInChildren<Text>()!.text = Numbers.Text(index);
    }
}
