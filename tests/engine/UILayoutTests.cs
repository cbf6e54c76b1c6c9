/*
 * Checks where rectangles and layouts end up on a canvas that is 1080 wide and has its middle at
 * (540, 960). The constructor restarts the engine and makes a new canvas for each test, Box adds
 * rectangles of a given size, and Show turns them into text to compare with numbers worked out by
 * hand. Only the last test runs frames; the others expect a size or place to be up to date as soon
 * as it is read.
 */
namespace EngineTests;

public class UILayoutTests
{
    private readonly Canvas canvas;

    public UILayoutTests()
    {
        Engine.Restart();
        canvas = new SceneObject("canvas").Add<Canvas>();
    }

    /// <summary>
    /// Keeps the size seen in OnCreate, since a later layout could hide that it was wrong at that
    /// moment.
    /// </summary>
    private sealed class Recorder : Component
    {
        public Vector2 sizeAtBirth;
        protected override void OnCreate() => sizeAtBirth = sceneObject.uiRect!.size;
    }

    private static UIRect Box(SceneObject parent, float width, float height, string name = "")
    {
        var rect = new SceneObject(name, parent).Add<UIRect>();
        rect.size = new Vector2(width, height);
        return rect;
    }

    private static string Show(UIRect rect)
    {
        // localPosition is the place of the pivot, and rect.x and rect.y lead from there to the
        // lower left corner: a 50x40 box with its centred pivot at (35, 155) shows as "10,135".
        var corner = rect.sceneObject.localPosition;
        return FormattableString.Invariant($"{corner.x + rect.rect.x},{corner.y + rect.rect.y} {rect.width}x{rect.height}");
    }

    private static string ShowAll(UIRect container) =>
        string.Join(" | ", container.sceneObject.children.Where(c => c.activeSelf).Select(c => Show(c.uiRect!)));

    [Fact]
    public void ARectangleHangsOnItsAnchors()
    {
        var panel = Box(canvas.sceneObject, 400, 200);
        Assert.Equal(new Vector3(540, 960), panel.sceneObject.position);
        // Stretched along the panel's upper edge, from (-200, 100) to (200, 100) as seen from its
        // centre. The offsets move the corners to (-180, 50) and (170, 100), which makes 350x50.
        var bar = Box(panel.sceneObject, 10, 10);
        (bar.anchorMin, bar.anchorMax) = (new Vector2(0, 1), Vector2.one);
        (bar.offsetMin, bar.offsetMax) = (new Vector2(20, -50), new Vector2(-30, 0));
        Assert.Equal("-180,50 350x50", Show(bar));
        panel.size = new Vector2(600, 300);
        Assert.Equal("-280,100 550x50", Show(bar));
        bar.Fill(10);
        Assert.Equal("-290,-140 580x280", Show(bar));
        // Places count from the parent's pivot, so the bar's numbers change while its distance of
        // 10 from the edges stays.
        panel.pivot = Vector2.zero;
        Assert.Equal("10,10 580x280", Show(bar));
        Assert.Equal(new Vector3(540 + 300, 960 + 150), bar.sceneObject.position);
    }

    [Fact]
    public void ThePlaceCanBeWrittenInBothWays()
    {
        var panel = Box(canvas.sceneObject, 400, 200);
        var box = Box(panel.sceneObject, 40, 40);
        (box.anchorMin, box.anchorMax) = (Vector2.one, Vector2.one);
        // The anchor is the panel's upper right corner, (200, 100), which gives (180, 80). When
        // the panel grows to 500, the corner moves to 250 and takes the box along by 50.
        box.anchoredPosition = new Vector2(-20, -20);
        Assert.Equal(new Vector3(180, 80), box.sceneObject.localPosition);
        box.sceneObject.localPosition = new Vector3(0, 0, 5);
        Assert.Equal(new Vector2(-200, -100), box.anchoredPosition);
        panel.size = new Vector2(500, 200);
        Assert.Equal(new Vector3(50, 0, 5), box.sceneObject.localPosition);
        var world = box.sceneObject.position;
        box.sceneObject.SetParent(canvas.sceneObject);
        Assert.Equal(world, box.sceneObject.position);
    }

    [Fact]
    public void SizesAreFinalWhenWidgetsAreCreated()
    {
        var template = SceneObject.NewTemplate("list");
        template.Add<UIRect>().Fill();
        var layout = template.Add<VerticalLayout>();
        (layout.setsWidth, layout.expandsWidth) = (true, true);
        var row = new SceneObject("row", template);
        row.Add<UIRect>().height = 80;
        row.Add<Recorder>();
        // The layout has to run before OnCreate for the row to see the full 1080. It sets widths
        // only, so the height of 80 remains.
        var copy = SceneObject.Instantiate(template, canvas.sceneObject);
        Assert.Equal(new Vector2(1080, 80), copy.GetInChildren<Recorder>()!.sizeAtBirth);
    }

    [Theory]
    [InlineData(false, false, Anchor.UpperLeft, "10,135 50x40 | 65,155 20x20")]
    [InlineData(false, false, Anchor.LowerRight, "205,20 50x40 | 260,20 20x20")]
    [InlineData(true, false, Anchor.MiddleCenter, "58.75,77.5 50x40 | 211.25,87.5 20x20")]
    [InlineData(true, true, Anchor.UpperLeft, "10,20 120x155 | 135,20 145x155")]
    public void ARowPlacesItsChildren(bool expands, bool sets, Anchor align, string expected)
    {
        var row = Box(canvas.sceneObject, 300, 200);
        row.pivot = Vector2.zero;
        var layout = row.sceneObject.Add<HorizontalLayout>();
        // Leaves 270x155 for the children: 10 is kept free on the left, 20 on the right, 20 below
        // and 25 above.
        layout.padding = new Border(10, 20, 20, 25);
        layout.spacing = 5;
        layout.align = align;
        // Expanding alone shares out the spare width, 270 - 5 - 50 - 20 = 195, as 97.5 for each
        // slot. A centred child then starts at 10 + 97.5 / 2 = 58.75.
        layout.expandsWidth = layout.expandsHeight = expands;
        // When sizes are set too, the widths start from the preferred 0 and 25 and share the other
        // 240, which makes 120 and 145.
        layout.setsWidth = layout.setsHeight = sets;
        Box(row.sceneObject, 50, 40);
        // An inactive child takes neither room nor spacing.
        Box(row.sceneObject, 999, 999).sceneObject.SetActive(false);
        Box(row.sceneObject, 20, 20).sceneObject.Add<LayoutElement>().preferredWidth = 25;
        Assert.Equal(expected, ShowAll(row));
    }

    [Fact]
    public void AGridBreaksItsRowsAndItsParentFollows()
    {
        var page = Box(canvas.sceneObject, 320, 0);
        page.pivot = Vector2.zero;
        var grid = page.sceneObject.Add<GridLayout>();
        (grid.cellSize, grid.spacing) = (new Vector2(100, 50), new Vector2(10, 10));
        page.sceneObject.Add<ContentFitter>().height = true;
        // Three cells and two gaps fill the 320 exactly, so the fourth child opens a second row
        // and the height is 2 * 50 + 10.
        for (var i = 0; i < 4; i++) Box(page.sceneObject, 1, 1);
        Assert.Equal("0,60 100x50 | 110,60 100x50 | 220,60 100x50 | 0,0 100x50", ShowAll(page));
        Assert.Equal(110, page.height);
        page.sceneObject.children[0].SetActive(false);
        Assert.Equal(50, page.height);
        EngineObject.Destroy(page.sceneObject.children[1]);
        // Two children are left, and a width of 100 holds one column, so there are two rows again.
        page.width = 100;
        Assert.Equal(110, page.height);
    }

    [Fact]
    public void ATextGrowsToItsWidestAndThenInLines()
    {
        var box = Box(canvas.sceneObject, 0, 0);
        var text = box.sceneObject.Add<Text>();
        var fitter = box.sceneObject.Add<ContentFitter>();
        (fitter.width, fitter.height) = (true, true);
        text.text = "one two";
        // Measured instead of written down, so that the test does not depend on the font.
        var (width, height) = (box.width, box.height);
        fitter.widest = width;
        text.text = "one two one two";
        Assert.Equal((width, 2 * height), (box.width, box.height));
    }

    [Fact]
    public void NestedListsGrowWithTheirContent()
    {
        var outer = Box(canvas.sceneObject, 200, 0);
        outer.pivot = Vector2.zero;
        outer.sceneObject.Add<ContentFitter>().height = true;
        outer.sceneObject.Add<VerticalLayout>().setsHeight = true;
        var inner = Box(outer.sceneObject, 100, 0);
        // It has no fitter of its own: the outer layout sets its height from its content, 40 at
        // first and 40 + 10 + 50 later.
        inner.sceneObject.Add<VerticalLayout>().spacing = 10;
        Box(outer.sceneObject, 100, 0).sceneObject.Add<LayoutElement>().preferredHeight = 30;
        var leaf = Box(inner.sceneObject, 100, 40);
        Assert.Equal(70, outer.height);
        Box(inner.sceneObject, 100, 50);
        Assert.Equal("0,30 100x100 | 0,0 100x30", ShowAll(outer));
        // The change has to climb two levels: 100 + 10 + 50 in the inner list and 30 beside it
        // make 190.
        leaf.height = 100;
        Assert.Equal(190, outer.height);
    }

    [Fact]
    public void TheLayoutHasTheLastWordInItsFrame()
    {
        var list = Box(canvas.sceneObject, 200, 200);
        list.sceneObject.Add<VerticalLayout>();
        var row = Box(list.sceneObject, 100, 40);
        // The first layout is still due and overrides this with -100 + 50 and 100 - 20.
        row.sceneObject.localPosition = Vector3.zero;
        Engine.Frame(0.02f);
        Assert.Equal(new Vector3(-50, 80), row.sceneObject.localPosition);
        // Moving a row does not ask for a new layout, so this place survives the frame.
        row.sceneObject.localPosition = Vector3.zero;
        Engine.Frame(0.02f);
        Assert.Equal(Vector3.zero, row.sceneObject.localPosition);
    }
}
