namespace Game;

/// <summary>Beside a reward's cell: a tap tells in a few words what it is.</summary>
public sealed class RewardInfoShowHolder : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        var reward = sceneObject.Get<RewardGridPanel>()?.reward;
        if (reward is RewardPart { dataPart: { } part }) RewardGridPanel.ShowPart(part, sceneObject.uiRect!, [], PartInfoShowFlag.None);
        if (reward is null or RewardPart) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        QXUIUtils.ShowText(reward.desc, sceneObject.uiRect, height: 1.1f);
    }
}
