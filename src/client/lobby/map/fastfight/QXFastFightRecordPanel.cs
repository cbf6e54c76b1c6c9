/*
 * Shows one fight's rewards in a row that the window numbers once from 1, hides while it waits,
 * and turns on again when its turn comes.
 */
namespace Game;

/// <summary>The row of one fast fight.</summary>
public class QXFastFightRecordPanel : Component
{
    [Authored] public Text textTitle = null!;
    [Authored] public RewardGridListPanel panelRewardList = null!;

    public void Init(int idx) => textTitle.text = $"#{idx}";

    public void Show(List<IReward> list)
    {
        sceneObject.SetActive(true);
        panelRewardList.Show(list);
    }

    public void Hide() => sceneObject.SetActive(false);
}
