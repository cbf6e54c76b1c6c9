/*
 * Checks which battle texts BattleTextPopManager lets appear and how they move. The constructor
 * loads the rules and the system table, opens the game and chooses mode 1 before it calls Init.
 * The tests then draw through the static manager and read back the TextMesh objects that are
 * active below its scene object. Run lets time pass so that old texts disappear.
 */
namespace ClientTests;

public class BattleTextTests
{
    public BattleTextTests()
    {
        Engine.Restart(1);
        BattleRules.Load();
        PartTables.Load(ConfigSystem.Init, ("Data/Config/System.xml", """
            <System><NetworkTimeUpdateCircle value="1"/><RecycleRemoveTime value="1"/><MaxAudioSourceCount value="1"/>
            <BattleTextPopGridP1 value="3"/><BattleTextPopGridP2 value="0.8"/>
              <BattleTextPopGridP3 value="1.5"/><BattleTextPopGridP4 value="6"/></System>
            """));
        Content.OpenGame();
        QXOption.battleShowPopMode.value = 1;
        BattleTextPopManager.Init();
    }

    private static string[] shown =>
        [.. SceneObject.FindActive(nameof(BattleTextPopManager))!.GetAllInChildren<TextMesh>().Select(text => text.text)];

    private static void Run(float seconds)
    {
        // Half a step is taken off the limit so that rounding in the sum can't add a frame: 7
        // seconds are 70 frames.
        for (var time = 0f; time < seconds - 0.05f; time += 0.1f) Engine.Frame(0.1f);
    }

    private static void Damage(params int[] numbers)
    {
        // All numbers land on the same spot, so they compete with each other for room.
        foreach (var number in numbers) BattleTextPopManager.DrawDamageUnit(number, 0, new Vector3(50, 50), false, 100);
    }

    [Fact]
    public void ACrowdOfNumbersKeepsTheFirstOnesAndThoseThatStandOut()
    {
        // 16 is exactly 0.8 of 20 and not enough, while 17 is. 29 passes 0.8 of 30, which is 24,
        // but six texts are already up by then and it stays out.
        Damage(10, 20, 12, 15, 16, 17, 30, 25, 29);
        // 15 is no more than 0.8 of the largest nor than 1.5 of the average; 30 is the largest so far, 25 and 29 come near it.
        Assert.Equal(["10", "20", "12", "17", "30", "25"], shown);
        Run(7);
        Assert.Empty(shown);
        // Now the 30 counts for 7 only.
        Damage(2, 2, 2, 2, 2, 2, 7, 8);
        Assert.Equal(["2", "2", "2", "2", "2", "2", "8"], shown);
    }

    /// <summary>
    /// Mode 0 leaves only the punch text, mode 1 drops the negative number and the fifth healing,
    /// mode 2 shows them all. Shortening begins above the limit: 10,000,000 is still written in K,
    /// and one more turns it into 10M.
    /// </summary>
    [Theory]
    [InlineData(0, "Boss")]
    [InlineData(1, "Boss 10K 10000K 10M +1 +2 +3 +4")]
    [InlineData(2, "Boss 10K 10000K 10M -20000 +1 +2 +3 +4 +5")]
    public void ThePlayerChoosesHowManyTextsAppear(int mode, string texts)
    {
        QXOption.battleShowPopMode.value = mode;
        // Init ran under mode 1 in the constructor, so the new choice has to be passed on.
        BattleTextPopManager.UpdateMode();
        var place = new Vector3(50, 50);
        BattleTextPopManager.DrawPunch("Boss", Color.white, place, 100);
        Damage(10_001, 10_000_000, 10_000_001, -20_000);
        for (var i = 1; i <= 5; i++) BattleTextPopManager.DrawAddHp(i, 1, place, false, 100);
        // Nobody's, and beyond the field.
        BattleTextPopManager.DrawDamageUnit(7, -1, place, false, 100);
        BattleTextPopManager.DrawDamageUnit(8, 0, new Vector3(0, 20_000), false, 100);
        // Both sides are sorted, as only the set of texts matters and not the order of the
        // objects.
        Assert.Equal(texts.Split(' ').Order(), shown.Order());
        BattleTextPopManager.FreeAll();
        Assert.Empty(shown);
    }

    /// <summary>
    /// At 1000 the text starts 30 higher and climbs 75, to 1105. At 1500 there is no room above, so
    /// it sinks 75 to 1425.
    /// </summary>
    [Theory]
    [InlineData(1000, 1030 + 75)]
    [InlineData(1500, 1500 - 75)]
    public void TextsRiseWhereThereIsRoomAndSinkAtTheTop(float y, float end)
    {
        BattleTextPopManager.DrawBadState("Slow", 0, new Vector3(50, y), false, 100);
        // Steps of 2 milliseconds keep the end of the path within the tolerance of 3.
        Finger.Run(0.5f, 0.002f);
        Assert.Equal(end, SceneObject.FindActive(nameof(BattleTextPopManager))!.GetInChildren<TextMesh>()!.sceneObject.position.y, 3f);
    }
}
