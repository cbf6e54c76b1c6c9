namespace Game;

/// <summary>A linked list that can be changed while it is walked and sorted without moving values between nodes.</summary>
public class KestLinkedList<T> : LinkedList<T>
{
    public void RemoveIf(Predicate<T> match)
    {
        for (var node = First; node is not null;)
        {
            var next = node.Next;
            if (match(node.Value)) Remove(node);
            node = next;
        }
    }

    /// <summary>Visits elements that the action adds behind the current one; ends when the action removes that one.</summary>
    public void ForEach(Action<T> action)
    {
        for (var node = First; node is not null; node = node.Next) action(node.Value);
    }

    /// <summary>Sorts in place; equal elements keep their order.</summary>
    public void Sort(Comparison<T> comp)
    {
        for (var place = First; place is not null && place != Last; place = place.Next!)
        {
            var least = place;
            for (var node = place.Next; node is not null; node = node.Next)
                if (comp(least.Value, node.Value) > 0) least = node;
            if (least == place) continue;
            Remove(least);
            AddBefore(place, least);
            place = least;
        }
    }
}
