/*
 * Checks the background of a battle: planets, stars and nebulas. Looks.Load provides two small
 * planet templates, and each test makes its own objects and lets them drift for about a second.
 */
namespace ClientTests;

public class SpaceTests
{
    private const string star = "Star | SpriteRenderer | QXStar m_Renderer=&Star m_HaloRenderer=&Halo\n Halo | SpriteRenderer";

    public SpaceTests() => Looks.Load(
        ("Model/Planet/1.template", "1\n Small scale=200"),
        ("Model/Planet/2.template", "2\n Small scale=200\n Large scale=900"));

    /// <summary>
    /// Missions 3 and 4 lie on either side of a change of planet. At three missions each, mission
    /// 1000 would need planet 334, and none appears. The halo takes its size of 900 from Large,
    /// which planet 1 lacks.
    /// </summary>
    [Theory]
    [InlineData(3, "1", null)]
    [InlineData(4, "2", 900f)]
    [InlineData(1000, null, null)]
    public void EveryThirdMissionBringsAnotherPlanetAndLargeOnesHaveAHalo(int mission, string? planet, float? haloSize)
    {
        (QXBattle.gameMode, QXBattle.missionId) = (QXGameMode.Mission, mission);
        var scene = new SceneObject("space").Add<QXBattleScene>();
        Looks.Run(0.1f);
        Assert.Equal(planet, scene.plant.Living()?.name);
        Assert.Equal(haloSize, scene.plant.Living()?.Find("PlanetHalo")?.localScale.x);
    }

    [Fact]
    public void NearStarsDriftTogetherAndStayOverTheField()
    {
        var stars = Enumerable.Range(0, 3).Select(_ => Looks.Make<QXStar>(star)).ToArray();
        for (var layer = 0; layer < stars.Length; layer++) stars[layer].SetDepthLayer(layer);
        Looks.Run(1);
        var ways = stars.Select(each => each.sceneObject.position).ToArray();
        Assert.Equal(Vector3.zero, ways[0]);
        Assert.Equal(0, (ways[1].normalized - ways[2].normalized).length, 0.001f);
        Assert.InRange(ways[2].length, 3.8f, 12);

        // The star is set one unit inside the edge it drifts towards, whichever that is, and must
        // reappear at the opposite one.
        var side = MathF.Sign(ways[2].x);
        stars[2].sceneObject.position = new Vector3(side * (QXConst.battleFieldHalfX - 1), 0);
        Looks.Run(1);
        Assert.InRange(-side * stars[2].sceneObject.position.x, 1480, 1500);
    }

    [Fact]
    public void ANebulaDriftsInAPauseButNotOverAStall()
    {
        Time.scale = 0;
        var nebula = Looks.Make<QXBattleNebula>("Nebula at=1790,0 | SpriteRenderer | QXBattleNebula").sceneObject;
        Engine.Frame(0);
        // A single frame of 2 s must not move the nebula, while the short frames below carry it
        // over the edge to the other side.
        Engine.Frame(2);
        Assert.Equal(1790, nebula.position.x);
        Looks.Run(1);
        Assert.InRange(nebula.position.x, -1800, -1780);
    }
}
