namespace Game;

/// <summary>Hides the cover of entries that the tutorial holds back; it holds none back.</summary>
public class QX2GenericInfo_TutorialStateLock : InfoWidget
{
    [Authored] public SceneObject panel = null!;

    public static bool IsLock(QX2GenericSource source) => false;

    public void MC_Show(QX2GenericSource source) => panel.SetActive(IsLock(source));
}
