/*
 * Holds a name and a value that is a text, a long or a double. The public constructor used decides
 * the type, and the other two value fields keep their initial "" or 0, so readers should go by
 * type.
 */
namespace Game;

/// <summary>One named value of an analytics event.</summary>
public class KestAnalyticsParameter
{
    /// <summary>Which of the three values counts.</summary>
    public enum ValueType
    {
        String, Long, Double,
    }

    public string name;
    public string valueString = "";
    public double valueDouble;
    public long valueLong;
    public ValueType type;

    public KestAnalyticsParameter(string name, string value) : this(name, ValueType.String) => valueString = value;
    public KestAnalyticsParameter(string name, long value) : this(name, ValueType.Long) => valueLong = value;
    public KestAnalyticsParameter(string name, double value) : this(name, ValueType.Double) => valueDouble = value;

    private KestAnalyticsParameter(string name, ValueType type)
    {
        this.name = name;
        this.type = type;
    }

    /// <summary>
    /// Doubles are cut to two decimals, so 2.345678 goes out as "2.35".
    /// </summary>
    public string ToValueString() => type switch
    {
        ValueType.String => valueString,
        ValueType.Long => Numbers.Text(valueLong),
        ValueType.Double => valueDouble.ToString("F2", Numbers.culture),
        _ => "",
    };

    /// <summary>
    /// Doubles skip the two-decimal form here, so the log isn't bound to the rounded value that
    /// ToValueString gives.
    /// </summary>
    public override string ToString() => $"{name}({type})={(type == ValueType.Double ? Numbers.Text(valueDouble) : ToValueString())}";
}
