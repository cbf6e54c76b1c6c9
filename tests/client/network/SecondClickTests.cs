namespace ClientTests;

/// <summary>A player who goes on clicking while a battle is being paid for.</summary>
public class SecondClickTests
{
    [Theory]
    [InlineData("Endless.Running", "Endless/Start", false)]
    [InlineData("Endless.Running", "Endless/Start", true)]
    [InlineData("Map.MissionBox", "Buttons/Battle", true)]
    public void HePaysOnce(string screen, string path, bool anotherBlockEnds)
    {
        Sample.all.Single(sample => sample.name == screen).Open(Language.English);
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
