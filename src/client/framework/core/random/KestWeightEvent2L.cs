namespace Game;

/// <summary>Weighted categories, each with weighted events of its own.</summary>
public class KestWeightEvent2L<T, C>
{
    public readonly KestWeightEvent<KestWeightEventCataInfo> weCatagory = new();

    /// <summary>One category with its events.</summary>
    public class KestWeightEventCataInfo(C catagory)
    {
        public readonly C catagory = catagory;
        public readonly KestWeightEvent<T> events = new();

        public KestWeightEventCataInfo AddEvent(T eventId, float weight)
        {
            events.AddEvent(eventId, weight);
            return this;
        }
    }

    public static KestWeightEvent2L<T, C> New() => new();

    /// <summary>Adds an empty category and returns it to be filled.</summary>
    public KestWeightEventCataInfo AddCatagory(C catagory, float catagoryWeight)
    {
        var added = new KestWeightEventCataInfo(catagory);
        weCatagory.AddEvent(added, catagoryWeight);
        return added;
    }

    /// <summary>Draws a category; draw from its events for the event.</summary>
    public KestWeightEventCataInfo? GetCataInfo() => weCatagory.Get();

    public C? GetCatagory() => GetCataInfo() is { } drawn ? drawn.catagory : default;

    /// <summary>Draws an event within the named category.</summary>
    public T? GetInCatagory(C catagory) =>
        weCatagory.Find_(info => EqualityComparer<C>.Default.Equals(info.catagory, catagory)) is { } found ? found.events.Get() : default;

    public void Clear() => weCatagory.Clear();
}
