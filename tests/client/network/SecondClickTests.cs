namespace ClientTests;

/// <summary>A player who goes on clicking while a battle is being paid for.</summary>
public class SecondClickTests
{
    [Theory]
    [InlineData("Endless/Start", false)]
    [InlineData("Endless/Start", true)]
    [InlineData("Buttons/Battle", true)]
    public void HePaysOnce(string path, bool anotherBlockEnds)
    {
        if (path == "Endless/Start") Sample.all.Single(sample => sample.name == "Endless.Running").Open(Language.English);
        else Sample.all.Single(sample => sample.name == "Map.MissionBox").Open(Language.English);
        Session.Settle();
        var place = Finger.On(Finger.Find(path));
        Tap(place);
        var left = QXWorldData.playerInfo.fuel;
        if (anotherBlockEnds) FullScreenBlockController.instance!.inputBlock.Hide();
        Finger.WaitUntil(() =>
        {
            Tap(place);
            return QX2BattleMain.instance != null;
        });
        Assert.Equal(left, QXWorldData.playerInfo.fuel);
    }

    private static void Tap(Vector2 place)
    {
        InputQueue.Add(new InputEvent(InputKind.PointerDown, place));
        InputQueue.Add(new InputEvent(InputKind.PointerUp, place));
        Engine.Frame(0);
    }
}
