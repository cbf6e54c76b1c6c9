namespace ClientTests;

public class BattleTextTests
{
    public BattleTextTests()
    {
        Engine.Restart(1);
        BattleRules.Load();
        PartTables.Load(ConfigSystem.Init, ("Data/Config/System.xml", """
            <System><NetworkTimeUpdateCircle value="1"/><RecycleRemoveTime value="1"/><MaxAudioSourceCount value="1"/>
            <BattleTextPopGridP1 value="3"/><BattleTextPopGridP2 value="0.8"/><BattleTextPopGridP3 value="1.5"/><BattleTextPopGridP4 value="6"/></System>
            """));
        Content.OpenGame();
        QXOption.battleShowPopMode.value = 1;
        BattleTextPopManager.Init();
    }

    private static string[] shown => [.. SceneObject.FindActive(nameof(BattleTextPopManager))!.GetAllInChildren<TextMesh>().Select(text => text.text)];

    private static void Run(float seconds)
    {
        for (var time = 0f; time < seconds - 0.05f; time += 0.1f) Engine.Frame(0.1f);
    }

    private static void Damage(params int[] numbers)
    {
        foreach (var number in numbers) BattleTextPopManager.DrawDamageUnit(number, 0, new Vector3(50, 50), false, 100);
    }

    [Fact]
    public void ACrowdOfNumbersKeepsTheFirstOnesAndThoseThatStandOut()
    {
        Damage(10, 20, 12, 15, 16, 17, 30, 25, 29);
        // 15 is no more than 0.8 of the largest nor than 1.5 of the average; 30 is the largest so far, 25 and 29 come near it.
        Assert.Equal(["10", "20", "12", "17", "30", "25"], shown);
        Run(7);
        Assert.Empty(shown);
        // Now the 30 counts for 7 only.
        Damage(2, 2, 2, 2, 2, 2, 7, 8);
        Assert.Equal(["2", "2", "2", "2", "2", "2", "8"], shown);
    }
}
