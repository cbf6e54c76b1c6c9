namespace Game;

/// <summary>Attribute values as texts: how many decimals they show, and how the part that was added to a base stands out.</summary>
public static class AttributeValueFmt
{
    private const float sameValue = 0.00001f;

    public static float F(float v) => Numbers.Round(v, 1);
    public static float F2(float v) => Numbers.Round(v, 2);
    public static float F3(float v) => Numbers.Round(v, 3);
    public static int I(float v) => Numbers.Truncate(v);

    public static string Int(float v) => Numbers.Text(I(v));
    public static string Int(int v) => Numbers.Text(v);
    public static string Float(float v) => Rounded(v, 1);
    public static string Float2(float v) => Rounded(v, 2);
    public static string Float3(float v) => Rounded(v, 3);
    public static string Percent(float v) => Rounded(v, 1) + "%";

    /// <summary>Only the added part, such as "(+5)"; empty for 0.</summary>
    public static string IntAddOnly(int add) => add == 0 ? "" : Signed(add > 0, Int(Math.Abs(add)));

    public static string FloatAddOnly(float add) => AddOnly(add, Float);
    public static string Float2AddOnly(float add) => AddOnly(add, Float2);
    public static string Float3AddOnly(float add) => AddOnly(add, Float3);

    /// <summary>Unlike the others it shows no losses.</summary>
    public static string PercentAddOnly(float add) => add > 0 ? AddOnly(add, Percent) : "";

    /// <summary>A total, and behind it what of it was added; a total that is all addition stands out as a whole.</summary>
    public static string Int(int total, int add)
    {
        if (total == 0) return "0";
        return total == add ? Highlight(Int(total)) : Int(total) + IntAddOnly(add);
    }

    public static string Int(float total, float add) => add is > 0 and < 1 && !IsAllAdded(total, add) ? Int(total) : Total(total, add, Int);
    public static string Float(float total, float add) => Total(total, add, Float);
    public static string Float2(float total, float add) => Total(total, add, Float2);
    public static string Float3(float total, float add) => Total(total, add, Float3);
    public static string Percent(float total, float add) => Total(total, add, Percent);

    /// <summary>A total, and behind it by how much it was reduced.</summary>
    public static string FloatSub(float total, float add) => Float(total) + (add > 0 ? Highlight($"(-{Float(add)})") : "");

    /// <summary>Green, for what was added.</summary>
    public static string Highlight(string text) => $"<color=#00DA00FF>{text}</color>";

    /// <summary>Pale blue, for skills.</summary>
    public static string Highlight2(string text) => $"<color=#D1F4FF>{text}</color>";

    /// <summary>Pale yellow, for rewards.</summary>
    public static string Highlight3(string text) => $"<color=#E7E780FF>{text}</color>";

    public static string Highlight_Bright3(string text) => $"<color=#FFFF00FF>{text}</color>";

    // Adding 0 takes the sign off a value that was rounded to nothing.
    private static string Rounded(float v, int decimals) => Numbers.Text(Math.Round((double)v, decimals) + 0.0);

    private static bool IsAllAdded(float total, float add) => MathF.Abs(total - add) < sameValue;

    private static string AddOnly(float add, Func<float, string> text) => add == 0 ? "" : Signed(add > 0, text(MathF.Abs(add)));

    private static string Signed(bool isGain, string amount) => Highlight(isGain ? $"(+{amount})" : $"(-{amount})");

    private static string Total(float total, float add, Func<float, string> text)
    {
        if (total == 0) return text(0);
        return IsAllAdded(total, add) ? Highlight(text(add)) : text(total) + AddOnly(add, text);
    }
}
