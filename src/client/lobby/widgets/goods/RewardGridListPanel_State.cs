namespace Game;

/// <summary>A list of rewards with a second look, such as for those that were missed.</summary>
public class RewardGridListPanel_State : RewardGridListPanel
{
    [Authored] public SceneObject prefabGridStateOff = null!;

    public void Show(IReadOnlyList<IReward> rewards, bool state)
    {
        Clear();
        foreach (var reward in rewards) Add(reward, state);
    }

    public void Add(IReward r, bool state) => AddGrid(state ? prefabGrid : prefabGridStateOff).Show(r);
}
