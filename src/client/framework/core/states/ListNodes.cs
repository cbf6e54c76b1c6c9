namespace Game;

/// <summary>The nodes by which one value stands in linked lists, kept so that joining a list again leaves no garbage.</summary>
internal sealed class ListNodes<T>(T value)
{
    private readonly List<LinkedListNode<T>> nodes = [];

    /// <summary>One that is in no list at the moment.</summary>
    internal LinkedListNode<T> Take()
    {
        foreach (var node in nodes)
            if (node.List is null) return node;
        nodes.Add(new LinkedListNode<T>(value));
        return nodes[^1];
    }
}
