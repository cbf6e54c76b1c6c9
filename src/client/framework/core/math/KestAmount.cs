namespace Game;

/// <summary>Builds the text of an amount: its setters return it, so that one expression says all.</summary>
public class KestAmount(int amount)
{
    public const int K = 1000;
    public const int M = 1000000;
    public const int B = 1000000000;
    public const int CW = 10000;
    public const int CY = 100000000;
    public const bool useChinese = false;

    /// <summary>The colour of amounts that can't be paid.</summary>
    public static string errorColorStr { get; set; } = "grey";

    public int amount { get; set; } = amount;
    public Format format { get; set; }
    public bool error { get; set; }
    public string prefix { get; set; } = "";
    public string postfix { get; set; } = "";
    public string textFormat { get; set; } = "";
    public string textFormatParam1 { get; set; } = "";

    /// <summary>How the number is written.</summary>
    public enum Format { None = 0, Abbreviated = 1, ThousandSeparated = 2 }

    /// <summary>The letters behind abbreviated numbers.</summary>
    public enum Unit { K = 0, M = 1, B = 2 }

    /// <summary>The Chinese units: ten thousand and a hundred million.</summary>
    public enum UnitChinese { CW = 0, CY = 1 }

    public static implicit operator int(KestAmount a) => a.amount;

    /// <summary>Writes 123456 as "123.5K".</summary>
    public KestAmount Abbreviate() { format = Format.Abbreviated; return this; }

    /// <summary>Writes 1234567 as "1,234,567".</summary>
    public KestAmount ThousandSeparate() { format = Format.ThousandSeparated; return this; }

    /// <summary>Writes all of it in the colour of amounts that can't be paid.</summary>
    public KestAmount ErrorCheck(bool e) { error = e; return this; }

    public KestAmount Prefix(string x) { prefix = x; return this; }
    public KestAmount Postfix(string x) { postfix = x; return this; }

    /// <summary>Puts the text so far into a format as argument 0, and the parameter as argument 1.</summary>
    public KestAmount TextFormat(string x, string param1 = "") { (textFormat, textFormatParam1) = (x, param1); return this; }

    public override string ToString() => Decorate(NumberText());

    /// <summary>The amount and what there is of it: "12/5".</summary>
    public string ToString(int balance) => Decorate($"{NumberText()}/{Numbers.Text(balance)}");

    private string NumberText() => format switch
    {
        Format.ThousandSeparated => Numbers.Format("{0:N0}", amount),
        Format.Abbreviated when amount >= 10 * M => Numbers.Format("{0:G4}", amount / (float)M) + Unit.M,
        Format.Abbreviated when amount >= 10 * K => Numbers.Format("{0:G4}", amount / (float)K) + Unit.K,
        _ => Numbers.Text(amount),
    };

    private string Decorate(string text)
    {
        text = prefix + text;
        if (postfix != "") text += " " + postfix;
        if (textFormat != "") text = Numbers.Format(textFormat, text, textFormatParam1);
        return error ? $"<color={errorColorStr}>{text}</color>" : text;
    }
}
