namespace Game;

/// <summary>A widget that writes the text on its own object.</summary>
public abstract class InfoText : InfoWidget
{
    /// <summary>The value follows its name.</summary>
    [Authored] public bool showLabel;

    protected Text text => sceneObject.Get<Text>()!;

    protected string Labeled(string label, object value) => showLabel ? $"{label} {value}" : $"{value}";

    protected static string Stars(int star, bool inWords)
    {
        if (star < 1) return "";
        return inWords ? KestLocalization.FormatType("Default", "StarText", star) : $"+{star}";
    }
}
