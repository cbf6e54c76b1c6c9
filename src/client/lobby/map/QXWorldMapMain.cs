namespace Game;

/// <summary>The galaxy or the map of a chapter; it greets the player with the conversations that are due.</summary>
public sealed class QXWorldMapMain : Component
{
    /// <summary>Conversations on the map belong to the missions up to this one.</summary>
    public const int misssionCount = 40;

    private const int music = 5;
    private const string dialogBox = "MessageBoxQXDialog";

    /// <summary>Which of the two sets of pirates is shown; they take turns.</summary>
    public static int RandomMissionShowSub;

    [Authored] public QXWorldMapUI ui = null!;

    /// <summary>Is handed to the conversations.</summary>
    [Authored] public SceneObject? tutorialShowPanel;

    [Authored] public List<QXMissionIcon> missionIcons = [];
    [Authored] public List<QXMissionPirate> missionPirate = [];

    static QXWorldMapMain() => Engine.OnReset(() =>
    {
        instance = null;
        RandomMissionShowSub = 0;
    });

    public static QXWorldMapMain? instance { get; private set; }

    protected override void OnCreate() => instance = this;

    // The galaxy lies between two visits of a chapter, and has no pirates.
    protected override void OnDestroy()
    {
        if (missionPirate.Count > 0) RandomMissionShowSub = 1 - RandomMissionShowSub;
    }

    protected override void OnStart()
    {
        QXAudioPlayer.PlayBGM(music, true);
        if (!QXSetting.isHard && !Tell(QXDialogCondition.WorldMapFirst, -1, tutorialShowPanel)) _ShowDialog();
    }

    /// <summary>Opens the first conversation about a locked mission, or else about a passed one.</summary>
    public void _ShowDialog()
    {
        QXAudioPlayer.PlayBGM(music, true);
        if (!TellOfMission(QXDialogCondition.WorldMapMissionUnlock, stars => stars < 0))
            TellOfMission(QXDialogCondition.WorldMapMissionPass, stars => stars > 0);
    }

    private bool TellOfMission(QXDialogCondition condition, Func<int, bool> fits) => Enumerable.Range(0, misssionCount + 1)
        .Any(id => fits(QXWorldData.missionPass.GetStarCount(id, 0)) && Tell(condition, id, tutorialShowPanel));

    /// <summary>Opens a conversation if one is due, unless another or the guide has the word.</summary>
    internal static bool Tell(QXDialogCondition condition, int param, SceneObject? panel)
    {
        if (KestUIGuide.isShown || KestModalDialogManager.IsWindowInShown(dialogBox)) return false;
        if (QXDialog.Find(condition, param) is not { } stage) return false;
        KestModalDialogManager.ShowWindow(dialogBox)?.sceneObject.Get<QXMsgBoxDialog>()!.Init(stage, panel);
        return true;
    }

    public void Reload()
    {
        QXMissionDefine.missionList.SetRandomLevel(QXWorldData.playerBase.level, 0);
        foreach (var icon in missionIcons) icon.Reload();
        foreach (var pirates in missionPirate) pirates.Reload();
    }
}
