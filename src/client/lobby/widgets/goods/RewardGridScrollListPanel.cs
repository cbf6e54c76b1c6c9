/*
 * Keeps its cells under gridsNode; ShowOneByOne is a coroutine that adds them with a sound and a
 * pause after each, so three rewards take about 0.05 + 3 × 0.1 = 0.35 seconds.
 */
namespace Game;

/// <summary>A list of rewards that scrolls, and can hand them out one by one.</summary>
public class RewardGridScrollListPanel : RewardGridListPanel
{
    private const float firstPause = 0.05f;
    private const float pause = 0.1f;

    [Authored] public SceneObject gridsNode = null!;
    [Authored] public ScrollView scrollRect = null!;

    private protected override SceneObject holder => gridsNode;

    public override void Clear()
    {
        // Goes first, as it returns the cells' glows to the pool before the remaining children are
        // destroyed.
        base.Clear();
        gridsNode.DestroyChildren();
    }

    public IEnumerator<Wait> ShowOneByOne(IReadOnlyList<IReward> rewards)
    {
        Clear();
        yield return Wait.RealSeconds(firstPause);
        foreach (var reward in rewards)
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIGetItem);
            Add(reward);
            scrollRect.normalizedPosition = Vector2.zero;
            yield return Wait.RealSeconds(pause);
        }
        scrollRect.normalizedPosition = Vector2.zero;
    }
}
