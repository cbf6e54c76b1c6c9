/*
 * Checks the text format of templates: values, references, building on another template and
 * messages for mistakes. Load opens the given files as the only content and loads one by name. The
 * constructor makes Hero known to the format and collects log messages, so an empty list means
 * that a file was read without complaint.
 */
namespace EngineTests;

public enum Mood { Calm, Angry }

[Flags]
public enum Gear { None = 0, Sword = 1, Shield = 2 }

/// <summary>
/// A record inside a component, written in braces. Its value may be any engine object, so a
/// reference has to say whether it means an object or one of its components.
/// </summary>
public sealed class Bind
{
    [Authored] public string name = "";
    [Authored] public EngineObject? value;
}

/// <summary>
/// Has a field for each kind of value that the tests write. Only fields marked Authored can be set
/// from a file, which is why hidden is refused.
/// </summary>
public sealed class Hero : Component
{
    [Authored] public int level;
    [Authored] public float speed = 1;
    [Authored] public float? limit;
    [Authored] public string title = "";
    [Authored] public bool brave;
    [Authored] public Mood mood;
    [Authored] public Gear gear;
    [Authored] public Color color;
    [Authored] public Vector3 home;
    [Authored] public Rect area;
    [Authored] public FloatRange luck;
    [Authored] public Hero? friend;
    [Authored] public SceneObject? place;
    [Authored] public TextAsset? story;
    [Authored] public string[] words = [];
    [Authored] public List<Vector2> way = [];
    [Authored] public List<Bind> binds = [];
    public int hidden;
}

public class TreeFileTests
{
    private readonly List<string> mistakes = [];

    public TreeFileTests()
    {
        Engine.Restart();
        ComponentClasses.Add(typeof(Hero).Assembly);
        EngineLog.received += (message, _, _) => mistakes.Add(message);
    }

    private static SceneObject Load(string name, params (string, string)[] files)
    {
        Assets.Open(new TextSource(files));
        // The result is null when the template cannot be loaded. The tests of mistakes ignore it
        // and look at the log.
        return Assets.Load<SceneObject>(name)!;
    }

    [Fact]
    public void EveryKindOfValueCanBeWritten()
    {
        // A line that starts with a bar goes on with the object above: without a class name it
        // adds fields to the last component, with one it adds another. References may point to
        // objects written further down, as &Fire does. A # starts a remark only outside quotes and
        // values.
        var root = Load("Camp",
            ("Story.txt", "Once"),
            ("Camp.template", """
                # A camp
                Camp tag=Place at=1,2,3 angle=30 scale=2
                    Leader active=false | Hero level=-3 speed=2.5 limit=4 title="a | \"b\"\n#" brave mood=Angry
                                        | gear=Sword,Shield
                                        | Hero color=#FF0000 home=1,2 area=1,2,3,4 luck=2..5 words=[a "b c"] way=[1,2 3,4]  # the second one
                        "My Tent" | Hero friend=&Leader place=&Fire story=Story binds=[
                            {name=hero value=&Leader:Hero}
                            {name=fire value=&Fire}
                        ]
                    Fire
                """));

        Assert.Empty(mistakes);
        // One number for the scale counts for each axis.
        Assert.Equal(("Place", new Vector3(1, 2, 3), 30f, 2f), (root.tag, root.localPosition, root.localAngle, root.localScale.y));
        var leader = root.Find("Leader")!;
        var (first, second) = ((Hero)leader.components[0], (Hero)leader.components[1]);
        Assert.False(leader.activeSelf);
        Assert.Equal((-3, 2.5f, 4f, "a | \"b\"\n#", true), (first.level, first.speed, first.limit, first.title, first.brave));
        Assert.Equal((Mood.Angry, Gear.Sword | Gear.Shield), (first.mood, first.gear));
        // The third number of home is left out and becomes 0.
        Assert.Equal((Color.red, new Vector3(1, 2, 0), new Rect(1, 2, 3, 4)), (second.color, second.home, second.area));
        Assert.Equal(new FloatRange(2, 5), second.luck);
        Assert.Equal(["a", "b c"], second.words);
        Assert.Equal([new Vector2(1, 2), new Vector2(3, 4)], second.way);

        // A copy refers to its own objects, records included.
        var copy = SceneObject.Instantiate(root);
        var tent = copy.Find("Leader/My Tent")!.Get<Hero>()!;
        Assert.Same(copy.Find("Leader")!.Get<Hero>(), tent.friend);
        Assert.Same(copy.Find("Fire"), tent.place);
        Assert.Equal("Once", tent.story!.text);
        // &Leader:Hero gives the component and &Fire the object itself, in the order in which the
        // records were written.
        Assert.Equal([tent.friend, tent.place], tent.binds.Select(bind => bind.value));
    }

    [Fact]
    public void ATemplateStartsFromAnotherAndOverridesIt()
    {
        // Lines under a template in use change what is there: Gun/Tip leads to an existing object,
        // and + adds a new one. The first Hero on Tip changes the one it has, and the second, with
        // none left to change, is added.
        var root = Load("Unit/Boss",
            ("Unit/Ship.template", """
                Ship | Hero level=1 speed=5
                    Gun
                        Tip | Hero level=2 friend=&Ship
                """),
            ("Unit/Boss.template", """
                Boss use=Unit/Ship | Hero level=9
                    Gun/Tip at=0,5 | Hero speed=3 | Hero title=new
                    +Shield use=Unit/Ship
                """));

        Assert.Empty(mistakes);
        var (hero, tip) = (root.Get<Hero>()!, root.Find("Gun/Tip")!);
        // Level is overridden, while speed still comes from Ship.
        Assert.Equal((9, 5f), (hero.level, hero.speed));
        Assert.Equal((2, 3f, 5f), (tip.Get<Hero>()!.level, tip.Get<Hero>()!.speed, tip.localPosition.y));
        Assert.Equal("new", ((Hero)tip.components[1]).title);
        // The reference was written as &Ship but follows the root, which is now the boss.
        Assert.Same(hero, tip.Get<Hero>()!.friend);
        Assert.NotNull(root.Find("Shield/Gun/Tip"));
        // The overrides went into the boss alone; the ship keeps its level 1.
        Assert.Equal(1, Assets.Load<SceneObject>("unit/ship")!.Get<Hero>()!.level);
    }

    /// <summary>
    /// Places are line and column, counted from 1. In the first case x is the 16th character. An
    /// open list is told where the text ends, one past its last character, and an ambiguous name
    /// lists all that it fits.
    /// </summary>
    [Theory]
    [InlineData("T | Hero level=x", "1:16: expected a whole number, found \"x\"")]
    [InlineData("T | Hero mood=Sad", "1:15: expected one of Calm, Angry, found \"Sad\"")]
    [InlineData("T | Hero gear=7", "expected some of None, Sword, Shield")]
    [InlineData("T | Hero home=1,2,3,4", "expected Vector3 as x,y,z")]
    [InlineData("T | Hero luck=2-5", "1:15: '2-5' is no number or range")]
    [InlineData("T | Hero level", "expected a value")]
    [InlineData("T | Hero hidden=1", "Hero has no field \"hidden\"; it has area, binds, brave")]
    [InlineData("T | Hera", "1:5: no component class \"Hera\"")]
    [InlineData("T colour=1", "an object has no field \"colour\"")]
    [InlineData("T layer=Nowhere", "no layer \"Nowhere\"")]
    [InlineData("T use=Unit/None", "no template \"Unit/None\"")]
    [InlineData("T use=T", "no template \"T\" (or it uses itself)")]
    [InlineData("T\n    U\n    U\n    V | Hero place=&U", "4:20: \"&U\" fits T/U and T/U")]
    [InlineData("T | Hero friend=&T/U", "no object \"T/U\"")]
    [InlineData("T\n    U | Hero friend=&T:Camera", "no Camera")]
    [InlineData("T | Hero story=Gone", "no TextAsset \"Gone\"")]
    [InlineData("T | Hero words=[a", "1:18: the list that begins in line 1 has no end")]
    [InlineData("T | Hero title=\"a", "the text has no closing quote")]
    [InlineData("T\n\tU", "without tabs")]
    [InlineData("T\nU", "exactly one object")]
    [InlineData("U", "named like its file, \"T\"")]
    public void AMistakeIsToldInOneLineWithItsPlace(string text, string expected)
    {
        Load("T", ("T.template", text));
        // One mistake gives one message, with no others in its wake.
        Assert.StartsWith("T.template:", Assert.Single(mistakes));
        Assert.Contains(expected, mistakes[0]);
    }
}
