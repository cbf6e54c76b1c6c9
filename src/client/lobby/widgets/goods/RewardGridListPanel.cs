/*
 * Empties itself, then makes one cell per reward from the template; null gives an empty list.
 */
namespace Game;

/// <summary>A list of rewards.</summary>
public class RewardGridListPanel : GoodsGridList<RewardGridPanel>
{
    public void Show(IReadOnlyList<IReward>? rewards)
    {
        Clear();
        foreach (var reward in rewards ?? []) Add(reward);
    }

    public void Add(IReward r) => AddGrid(prefabGrid).Show(r);
}
