using System.Xml.Serialization;

namespace Game;

/// <summary>One value in the attribute "value", read as text, number or date.</summary>
public class KestXmlField
{
    [XmlAttribute] public string? value;

    /// <summary>The value as a whole number; 0 when it is none.</summary>
    [XmlIgnore]
    public int integer
    {
        get => Numbers.ReadInt(value);
        set => this.value = Numbers.Text(value);
    }

    /// <summary>The value as a number; 0 when it is none.</summary>
    [XmlIgnore]
    public float number
    {
        get => Numbers.ReadFloat(value);
        set => this.value = Numbers.Text(value);
    }

    [XmlIgnore]
    public DateTime dateTime
    {
        get => KestDateTime.StringToDateTime(value);
        set => this.value = KestDateTime.DateTimeToString(value);
    }
}

/// <summary>One typed value in the attribute "value"; it can be used as that value.</summary>
public class KestXmlField<T>
{
    [XmlAttribute] public T value = default!;

    public KestXmlField()
    {
    }

    public KestXmlField(T value) => this.value = value;

    public static implicit operator T(KestXmlField<T> field) => field.value;

    public override string? ToString() => value?.ToString();
}

/// <summary>A whole number in the attribute "value".</summary>
public class KestXmlFieldInt : KestXmlField<int>;

/// <summary>A number in the attribute "value".</summary>
public class KestXmlFieldFloat : KestXmlField<float>;

/// <summary>A text in the attribute "value".</summary>
public class KestXmlFieldString : KestXmlField<string>;
