using System.Xml.Serialization;

namespace Game;

/// <summary>Something that is drawn with a probability in percent.</summary>
public interface IKestXmlProb
{
    float prob { get; }
}

/// <summary>Something that is drawn with a probability in percent, and what is drawn with it.</summary>
public interface IKestXmlProb<out T> : IKestXmlProb
{
    T probType { get; }
}

/// <summary>An entry of a list of random choices. An entry below 0 or of 100 percent takes what the others leave.</summary>
public class KestXmlProb<T> : IKestXmlProb<T>
{
    private const float nothing = 0.00001f;
    private const float everything = 99.99999f;

    [XmlAttribute] public T type = default!;

    [XmlAttribute] public virtual float prob { get; set; }

    public T probType => type;

    public static KestWeightEvent<T> CreateWeightEvent(KestXmlProb<T>[] probs) => Create(probs, entry => entry.type);
    public static KestWeightEvent<IKestXmlProb> CreateWeightEvent(IKestXmlProb[] probs) => Create(probs, entry => entry);
    public static KestWeightEvent<T> CreateWeightEvent(IKestXmlProb<T>[] probs) => Create(probs, entry => entry.probType);

    private static KestWeightEvent<TId> Create<TEntry, TId>(TEntry[] probs, Func<TEntry, TId> idOf) where TEntry : IKestXmlProb
    {
        var events = KestWeightEvent<TId>.New();
        var rest = 100f;
        var remainder = -1;
        for (var i = 0; i < probs.Length; i++)
        {
            var prob = probs[i].prob;
            if (prob is < 0 or > everything)
            {
                remainder = i;
            }
            else if (prob > nothing)
            {
                events.AddEvent(idOf(probs[i]), prob);
                rest -= prob;
            }
        }
        if (remainder >= 0) events.AddEvent(idOf(probs[remainder]), rest);
        return events;
    }
}

/// <inheritdoc/>
public class KestTPXmlProb<T> : KestXmlProb<T>;

/// <summary>A category of a two-level random choice with its weighted items.</summary>
public class KestXmlProb2L<T, C> where T : IKestXmlProb<T>
{
    [XmlAttribute] public C catagory = default!;
    [XmlAttribute] public float prob;
    [XmlElement("Item")] public T[] items = [];

    public static KestWeightEvent2L<T, C> CreateWeightEvent2L(KestXmlProb2L<T, C>[] probs)
    {
        var events = KestWeightEvent2L<T, C>.New();
        foreach (var category in probs)
        {
            var added = events.AddCatagory(category.catagory, category.prob);
            foreach (var item in category.items) added.AddEvent(item.probType, item.prob);
        }
        return events;
    }
}
