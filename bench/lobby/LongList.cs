/*
 * Scrolls through a thousand rows and checks that the list goes on using the cells it has. SetUp
 * notes their number after the first shown frame, and ReportMore subtracts it from the final one.
 */
namespace Bench;

/// <summary>A list of a thousand rows that never stops moving.</summary>
public sealed class LongList : SteadyScene
{
    private const int rows = 1000;

    /// <summary>
    /// Made beforehand, so that filling a cell builds no string in a measured frame.
    /// </summary>
    private readonly string[] names = [.. Enumerable.Range(0, rows).Select(row => $"Ship {row}")];
    private RecyclingList list = null!;
    private int firstCells;

    public override string name => "long-list";
    protected override string what => $"{rows} rows, scrolled by one in each frame";

    protected override void SetUp()
    {
        Assets.Open(content);
        var canvas = new SceneObject().Add<Canvas>().sceneObject;
        list = SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Part/LongList")!, canvas).Get<RecyclingList>()!;
        list.Show(rows, cell => cell.sceneObject.GetInChildren<Text>()!.text = names[cell.index]);
        ShownFrame();
        firstCells = list.cellCount;
    }

    protected override void Frame()
    {
        // Wraps around: frame 2345 shows row 345, and after row 999 the list jumps back to 0.
        list.ScrollTo(Time.frame % rows);
        ShownFrame();
    }

    protected override void ReportMore() =>
        Report.Figure($"cells made beyond the first {firstCells}", list.cellCount - firstCells, "", aim: 0);
}
