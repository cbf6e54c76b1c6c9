/*
 * Checks the numbers drawn over the field and the flight of a picked item, each by passing single
 * frames and reading positions.
 */
namespace ClientTests;

public class PickupTests
{
    public PickupTests()
    {
        Engine.Restart();
        Content.OpenGame();
    }

    [Fact]
    public void DigitsStandCentredFlyAwayAndComeBackForTheNextNumber()
    {
        var drawer = NumberDraw.instance;
        drawer.DrawNumberRed(-15, new Vector3(100, 100), crit: true);
        // Finished digits are told by their missing sprite, so the renderers themselves may stay
        // under the drawer.
        SpriteRenderer[] Shown() => [.. drawer.sceneObject.GetAllInChildren<SpriteRenderer>().Where(digit => digit.sprite != null)];
        var digits = Shown();
        // The minus sign is not drawn, and a third sprite follows the 1 and the 5.
        Assert.Equal(["number3_1", "number3_5", "number3_9"], digits.Select(digit => digit.sprite!.name));
        Assert.Equal(100, digits.Average(digit => digit.bounds.center.x), 0.01f);
        Engine.Frame(0.05f);
        Assert.Equal(80, digits[0].sceneObject.position.y, 0.01f);
        for (var i = 0; i < 8; i++) Engine.Frame(0.1f);
        Assert.Empty(Shown());
    }

    [Fact]
    public void APickupFliesIntoTheUnitThatPicksIt()
    {
        var place = new SceneObject("item") { localPosition = new Vector3(300, 0) };
        new SceneObject("Icon", place).Add<SpriteRenderer>();
        var item = place.Add<Item>();
        Engine.Frame(0.1f);
        Assert.Equal(300, place.position.x);
        item.pick(TestUnit.Make(0, radius: 100));
        for (var i = 0; i < 3; i++) Engine.Frame(0.1f);
        // After 0.3 s the item is still outside the unit's radius of 100; two frames later it is
        // destroyed.
        Assert.InRange(place.position.x, 110, 170);
        for (var i = 0; i < 2; i++) Engine.Frame(0.1f);
        Assert.False(Alive(place));
    }
}
