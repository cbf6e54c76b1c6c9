namespace Game;

/// <summary>The screen of the start-up. It outlasts its scene, and covers the lobby until that has something to show.</summary>
public sealed class QXFirstLoadingUIPanel : Component
{
    /// <summary>Seen while files are downloaded.</summary>
    [Authored] public Text textDoNotQuitTips = null!;

    /// <summary>Holds the background and the panels.</summary>
    [Authored] public SceneObject uiRoot = null!;

    static QXFirstLoadingUIPanel() => Engine.OnReset(() => instance = null);

    public static QXFirstLoadingUIPanel? instance { get; private set; }
    public static bool isShown => instance != null;

    public static void Close()
    {
        QXFirstLoading.UserLoadCompleteDebug();
        if (instance != null) Destroy(instance.sceneObject);
        instance = null;
    }

    protected override void OnCreate()
    {
        textDoNotQuitTips.sceneObject.SetActive(false);
        if (instance != null)
        {
            Destroy(sceneObject);
            return;
        }
        instance = this;
        sceneObject.KeepAcrossScenes();
    }
}
