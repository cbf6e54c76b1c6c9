namespace Game;

/// <summary>The lock on what can't be unlocked yet.</summary>
public class QX2GenericInfo_StateLock : InfoWidget
{
    public void MC_Show(QX2GenericSource source) =>
        sceneObject.Get<Image>()!.enabled = source is { isEmpty: false, isInFleet: false, isReadyForUnlock: false };
}
