/*
 * Checks the hit point bars of units by changing curHp, passing frames and reading the bar's
 * width, colour, angle and place. The constructor restarts the engine and makes one unit with a
 * UnitHpBarSimple, which the tests reach through the two fields. A test of another template
 * destroys that bar first and puts the new one into the same field. Nothing is checked against
 * real time: Run alone moves the clock.
 */
namespace ClientTests;

public class HpBarTests
{
    private readonly TestUnit unit;
    private UnitHpBarBase bar;

    public HpBarTests()
    {
        Engine.Restart();
        BattleRules.Load();
        Content.OpenGame();
        QXOption.battleShowHpBar.value = true;
        unit = TestUnit.Make(0);
        bar = Make("UnitHpBarSimple");
    }

    /// <summary>
    /// An inactive panel and an alpha of zero both count as hidden.
    /// </summary>
    private bool isShown => bar.panel.activeInHierarchy && bar.barHp.color.a > 0;

    private UnitHpBarBase Make(string template) => (UnitHpBarBase)UnitHpBars.Create(template, unit)!;

    /// <summary>
    /// Passes frames of 0.1 s. The limit lies half a frame early so that rounding in the summed
    /// time cannot add a frame: Run(1) gives ten, Run(0.1f) one.
    /// </summary>
    private static void Run(float seconds)
    {
        for (var time = 0f; time < seconds - 0.05f; time += 0.1f) Engine.Frame(0.1f);
    }

    [Fact]
    public void ABarComesWithAHitAndGoesAWhileLater()
    {
        Run(1);
        Assert.False(isShown);
        unit.curHp = 32;
        Run(1);
        Assert.True(isShown);
        Assert.Equal((0.32f * 120, bar.riskColor), (bar.barHp.sceneObject.localScale.x, bar.barHp.color));
        // The bar is now 2.5 s past the hit and must be caught halfway through its fading.
        Run(1.5f);
        Assert.InRange(bar.barHp.color.a, 0.01f, 0.9f);
        Run(1);
        Assert.False(isShown);
    }

    [Fact]
    public void AUnitFromThePoolHasTheSameBarAndAllItsHitPoints()
    {
        unit.curHp = 10;
        Run(1);
        unit.sceneObject.SetActive(false);
        unit.curHp = unit.hp;
        unit.sceneObject.SetActive(true);
        Assert.Same(bar, Make("UnitHpBarSimple"));
        Run(1);
        Assert.False(isShown);
        unit.curHp = 90;
        Run(0.1f);
        // A full bar is 120 wide. One still holding the 10 hit points from before the pool would
        // start near 12, far below the 108 allowed here.
        Assert.InRange(bar.barHp.sceneObject.localScale.x, 0.9f * 120, 120);
    }

    [Theory]
    [InlineData("UnitHpBarSimple", false)]
    [InlineData("UnitHpBarNoShield", true)]
    public void TheBarOfABuildingShowsEveryScratchAndStaysWhenBarsAreSwitchedOff(string template, bool isOnBuilding)
    {
        EngineObject.Destroy(bar.sceneObject);
        bar = Make(template);
        (unit.hp, unit.curHp) = (100_000, 99_999);
        Run(1);
        Assert.Equal(isOnBuilding, isShown);
        unit.curHp = 50_000;
        Run(1);
        QXOption.battleShowHpBar.value = false;
        unit.sceneObject.localAngle = 30;
        Run(0.3f);
        Assert.Equal(isOnBuilding, isShown);
        Assert.Equal(0, bar.sceneObject.angles.z, 0.01f);
    }

    [Fact]
    public void TheBarOfATurningShipStaysLevelAndInItsPlace()
    {
        unit.curHp = 50;
        Run(1);
        var place = bar.sceneObject.position;
        unit.sceneObject.Add<Spin>();
        Run(0.3f);
        Assert.NotEqual(0, unit.sceneObject.angle);
        Assert.Equal(0, bar.sceneObject.angles.z, 0.01f);
        // The unit turns about its own centre, so a bar that merely kept its angle but circled
        // with the unit would fail here.
        Assert.True((bar.sceneObject.position - place).length < 0.1f);
    }

    [Fact]
    public void TheBarOfAMovingShipGoesInWholePixelsSoThatItsLinesKeepTheirWidth()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.halfHeight = 2150;
        unit.curHp = 50;
        Run(1);
        var from = camera.ToScreen(bar.sceneObject.position);
        unit.sceneObject.position += new Vector3(33, 101);
        Run(0.1f);
        // The move of 33 by 101 units must come out as whole pixels, 15 and 46.
        var pixels = (camera.ToScreen(bar.sceneObject.position) - from) * Screen.scale;
        Assert.Equal(15, pixels.x, 0.01f);
        Assert.Equal(46, pixels.y, 0.01f);
    }

    private sealed class Spin : Component
    {
        protected override void OnStep() => sceneObject.angle += 20;
    }

    [Fact]
    public void IconsBeyondThePlacesWaitForOne()
    {
        EngineObject.Destroy(bar.sceneObject);
        unit.armors = new Armor?[3];
        bar = Make("UnitHpBarAdvCustom");
        var custom = (UnitHpBarAdvCustom)bar;
        string[] names = ["ForbidMove", "ForbidSkill", "Unknown", "ForbidMedic", "ForbidWeapon", "MoveSpeedUp", "MoveSpeedDown"];
        foreach (var name in names) custom.IconShow(name, "");
        // Showing a name again changes its text and takes no second place. Hiding the first icon
        // then moves the others up, which leaves a place for MoveSpeedDown, the seventh name.
        custom.IconShow("ForbidSkill", "2");
        custom.IconHide("ForbidMove");
        var places = custom.tfIcons.children;
        Assert.Equal(
            ["ForbidSkill", "HpBarIconNone", "ForbidMedic", "ForbidWeapon", "MoveSpeedUp", "MoveSpeedDown"],
            places.Where(place => place.activeSelf).Select(place => place.Get<SpriteRenderer>()!.sprite!.name));
        Assert.Equal("2", places[0].children[0].Get<TextMesh>()!.text);
    }
}
