/*
 * Draws 10,000 sprites, each under a parent of its own, and moves and turns every parent in each
 * frame, so that no sprite's place can be kept from the frame before. SetUp builds the pairs once;
 * the count of draw calls is reported beside the time.
 */
namespace Bench;

/// <summary>Many sprites that all move with their parents.</summary>
public sealed class Sprites : SteadyScene
{
    private const int count = 10_000;

    private readonly List<SceneObject> parents = [];
    private int frame;

    public override string name => "sprites";
    protected override double? aim => 2.5;
    protected override string what => $"{count} sprites of 20 pictures under moving parents, a quarter additive";

    protected override void SetUp()
    {
        new SceneObject("Camera").Add<Camera>();
        var sprites = Enumerable.Range(0, 20).Select(i => new Sprite(Texture.FromPixels($"{i}", 64, 64, new Color[64 * 64]))).ToArray();
        for (var i = 0; i < count; i++)
        {
            var parent = new SceneObject("Parent");
            parents.Add(parent);
            var renderer = new SceneObject("Sprite", parent).Add<SpriteRenderer>();
            renderer.sprite = sprites[i % sprites.Length];
            // As 100 is a multiple of both 20 and 4, all sprites of one order share a picture and
            // a material: order 8 is always picture 8, additive.
            renderer.sortingOrder = i % 100;
            if (i % 4 == 0) renderer.material = Material.additive;
        }
    }

    protected override void Frame()
    {
        frame++;
        for (var i = 0; i < parents.Count; i++)
        {
            // Whole division makes 100 rows of 100, with x from -500 to 490 and y from -900 to
            // 882. All drift right by up to 59 and then jump back.
            parents[i].localPosition = new Vector3(i % 100 * 10 - 500 + frame % 60, i / 100 * 18 - 900, 0);
            parents[i].localAngle = i + frame;
        }
        ShownFrame();
    }

    protected override void ReportMore() => Report.Figure("draw calls", Drawing.callCount, "", aim: 4);
}
