namespace Game;

/// <summary>Shows that there are enough blueprints to unlock an entry.</summary>
public class QX2GenericInfo_UnlockTips : InfoWidget
{
    [Authored] public SceneObject tips = null!;

    public void MC_Show(QX2GenericSource source) => tips.SetActive(source.isReadyForUnlock);
}
