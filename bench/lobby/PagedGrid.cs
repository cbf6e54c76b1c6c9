/*
 * Leafs through a grid of 1000 items during SetUp, so that the frames measured afterwards show it
 * at rest. The nested Grid counts each cell that it is given to set up, and SetUp compares that
 * count after the second page with the one after the last page to see whether cells are used
 * again.
 */
namespace Bench;

/// <summary>A grid of a thousand items, which rests after it has been leafed through to its last page.</summary>
public sealed class PagedGrid : SteadyScene
{
    private const int items = 1000;

    private int newCells;

    public override string name => "paged-grid";
    protected override string what => $"{items} items, 10 a page, at rest after all pages";

    protected override void SetUp()
    {
        Assets.Open(content);
        var part = SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Part/PageGrid")!, new SceneObject().Add<Canvas>().sceneObject);
        // The part stays off until the grid has its cell type, panels and buttons, so that the
        // component isn't active with them unset.
        part.SetActive(false);
        var grid = part.Add<Grid>();
        grid.itemButtonType = Assets.Load<SceneObject>("GUI/Part/ItemCell")!;
        grid.itemCountPerPage = 10;
        grid.viewContent = [.. part.Find("Window")!.children.Select(panel => panel.uiRect!)];
        (grid.buttonPrevPage, grid.buttonNextPage) = (part.Find("Prev")!.Get<Button>()!, part.Find("Next")!.Get<Button>()!);
        grid.textPageState = part.Find("Page")!.Get<Text>()!;
        part.SetActive(true);
        grid.ShowView(items);
        // The first move fills the second of its two panels.
        LeafTo(grid, page: 1);
        var cells = grid.made;
        // Pages count from 0, so 1000 items at 10 a page end at page 99. Cells made on the way
        // there are the new ones.
        LeafTo(grid, grid.pageCount - 1);
        newCells = grid.made - cells;
    }

    private static void LeafTo(Grid grid, int page)
    {
        // A click is held back while a move is under way, and the frame shown after each pass lets
        // that move go on. Nothing happens if the page is already reached.
        for (; grid.curPage < page; ShownFrame())
            if (!grid.inMove) grid.OnClickNextPage();
    }

    protected override void Frame() => ShownFrame();

    protected override void ReportMore() => Report.Figure("cells made after the second page", newCells, "", aim: 0);

    private sealed class Grid : KestPageGridView
    {
        internal int made;

        protected override void OnGridFrameInit(SceneObject item) => made++;
        protected override void OnItemShow(int index, SceneObject item) => item.GetInChildren<Text>()!.text = Numbers.Text(index);
    }
}
