/*
 * Builds a fresh cell from the template for each cost; Show clears the old cells first, so null or
 * an empty list leaves none.
 */
namespace Game;

/// <summary>A list of costs.</summary>
public class ConsumeGridListPanel : GoodsGridList<ConsumeGridPanel>
{
    public virtual void Show(IReadOnlyList<IConsume>? consumes, Action<ConsumeGridPanel>? refreshCallback)
    {
        Clear();
        foreach (var consume in consumes ?? []) Add(consume, refreshCallback);
    }

    public virtual void Add(IConsume consume, Action<ConsumeGridPanel>? refreshCallback) =>
        AddGrid(prefabGrid).Show(consume, refreshCallback);
}
