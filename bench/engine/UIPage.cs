/*
 * Builds a canvas with 100 rows of nested layouts and then shows frames without touching them, so
 * any layout that still runs is wasted work. Frame counts the runs, and ReportMore holds the count
 * of the last frame against an aim of 0.
 */
namespace Bench;

/// <summary>A page of the user interface on which nothing changes.</summary>
public sealed class UIPage : SteadyScene
{
    private const int rows = 100;

    private int layouts;

    public override string name => "ui-page";
    protected override string what => $"{rows * 5} elements in nested layouts, with the pointer over them";

    protected override void SetUp()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>().sceneObject;
        var list = new SceneObject("List", canvas);
        (list.GetOrAdd<VerticalLayout>().expandsHeight, list.Get<VerticalLayout>()!.setsHeight) = (true, true);
        list.uiRect!.Fill();
        for (var i = 0; i < rows; i++) AddRow(list, i);
        new SceneObject("Overlay").Add<Canvas>().sortingLayer = SortingLayer.Dialog;
        // Half the screen's size is its middle. The move is queued only once, so the pointer then
        // rests there.
        InputQueue.Add(new InputEvent(InputKind.PointerMove, Screen.size / 2));
    }

    private static void AddRow(SceneObject list, int index)
    {
        // The row and its four cells are the five elements that the description counts, 500 in
        // all.
        var row = new SceneObject("Row", list);
        row.Add<Image>();
        row.Add<Button>();
        row.Add<HorizontalLayout>().spacing = 10;
        for (var i = 0; i < 4; i++)
        {
            var cell = new SceneObject("Cell", row);
            // Cells 0 and 2 are coloured text; 1 and 3 are images that don't take the pointer,
            // which leaves it to the row's button.
            if (i % 2 == 0) cell.Add<Text>().text = $"Ship <color=yellow>{index}</color>";
            else cell.Add<Image>().takesPointer = false;
        }
    }

    protected override void Frame()
    {
        // The counter is a running total, so only the difference belongs to this frame: 103 before
        // and 105 after would give 2.
        var before = Layouts.runs;
        ShownFrame();
        layouts = Layouts.runs - before;
    }

    protected override void ReportMore() => Report.Figure("layouts in a frame", layouts, "", aim: 0);
}
