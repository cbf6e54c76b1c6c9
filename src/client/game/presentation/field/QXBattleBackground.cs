/*
 * Walks the battle field in cells of 200 at start, draws a star count from 0 to 3 for each, and
 * places that many copies of random star types. An empty type list leaves the field bare.
 */
namespace Game;

/// <summary>Scatters stars over the field, some of them in groups.</summary>
public sealed class QXBattleBackground : Component
{
    private const float cell = 200;

    [Authored] public List<SceneObject> starType = [];

    protected override void OnStart()
    {
        if (starType.Count == 0) return;
        for (var x = -QXConst.battleFieldHalfX; x < QXConst.battleFieldHalfX; x += cell)
            for (var y = -QXConst.battleFieldHalfY; y < QXConst.battleFieldHalfY; y += cell)
                for (var count = DrawCount(); count > 0; count--) Place(x, y);
    }

    private static int DrawCount()
    {
        if (KestProbability.FastNewAndTest(90, 100)) return 0;
        KestProbability.FastNew(100);
        if (KestProbability.FastTest(25)) return 3;
        return KestProbability.FastTest(35) ? 2 : 1;
    }

    private void Place(float x, float y)
    {
        var star = SceneObject.Instantiate(starType[LookRandom.Range(0, starType.Count)], sceneObject);
        // Each star strays from 400 below to 600 above its cell's corner, so neighbouring cells
        // overlap and the grid doesn't show.
        star.position = new Vector3(x + LookRandom.Range(-400f, 600), y + LookRandom.Range(-400f, 600), sceneObject.position.z);
        star.Get<QXStar>()!.SetDepthLayer(LookRandom.Range(0, 3));
    }
}
