namespace ClientTests;

public class BattleDialogTests
{
    private static SceneObject Dialog(string name) => KestModalDialogManager.instance!.Find(name)!.sceneObject;

    [Fact]
    public void TheBriefTellsTheMissionAndThePauseLetsThePlayerGoOnOrLeave()
    {
        MissionBattle.Begin(1, auto: false);
        Finger.Run(0.3f);

        var pause = SceneObject.FindActive("ButtonQuit")!;
        Finger.Click(pause);
        Assert.Equal((true, 0f), (QXBattle.isGamePause, Time.scale));
        Finger.Run(0.3f);
        Finger.Click(Dialog("MessageBoxQuitBattle").FindDeep("GoOn")!);
        Assert.Equal((false, 1f), (QXBattle.isGamePause, Time.scale));

        Finger.Click(pause);
        Finger.Run(0.3f);
        Finger.Click(Dialog("MessageBoxQuitBattle").FindDeep("Leave")!);
        Finger.Run(2);
        // Without a lobby the same battle begins again, with its brief.
        var brief = Dialog("MessageBoxQXQuest");
        var texts = brief.GetAllInChildren<Text>().Select(text => text.text);
        Assert.Subset(texts.ToHashSet(), new HashSet<string>
        {
            "Mission 1-1: First contact",
            "Destroy the enemy's base",
            "Keep 2 turrets",
            "Win within 3:30"
        });
        Finger.Click(brief.FindDeep("Start")!.FindDeep("Start")!);
        Assert.False(KestModalDialogManager.inModel);
    }
}
