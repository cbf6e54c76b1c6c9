using System.Globalization;

namespace Orrery;

/// <summary>The colours and styles that scene and template files call by name; a game has one, in the file "Theme.styles".</summary>
public sealed class Theme : EngineObject
{
    private const string path = "Theme";

    private readonly string file;
    private readonly Dictionary<string, Color> colors = [];
    private readonly Dictionary<(string className, string name), List<FieldText>> styles = [];

    internal Theme(TreeText text)
    {
        file = text.file;
        var builder = new TreeBuilder(text);
        foreach (var line in text.roots)
            if (!TryAdd(builder, line)) builder.Report(line.place, "expected a new name with color=… or with one component");
        builder.LogMistakes();
    }

    internal static Theme? current => Assets.Resolve(typeof(Theme), path) as Theme;

    /// <summary>A colour as files write it, such as "gold", "gold@50" or "#FC0"; anything else is an error, and white.</summary>
    public static Color ColorOf(string text)
    {
        if (ReadColor(text) is { } color) return color;
        EngineLog.Error($"{path} has no colour \"{text}\"");
        return Color.white;
    }

    /// <summary>The theme's names go before the usual ones; behind "@" stands how much of its alpha the colour keeps, in percent.</summary>
    internal static Color? ReadColor(string text)
    {
        if (text.Split('@') is [var whole, var part])
            return ReadColor(whole) is { } full && float.TryParse(part, CultureInfo.InvariantCulture, out var percent)
                ? full.WithAlpha(full.a * percent / 100)
                : null;
        if (!text.StartsWith('#') && current is { } theme && theme.colors.TryGetValue(text, out var named)) return named;
        return Color.TryParse(text, out var color) ? color : null;
    }

    /// <summary>Sets the fields of a style; false when the target's class has none of this name.</summary>
    internal bool TryApply(string style, object target)
    {
        for (var type = target.GetType(); type is not null; type = type.BaseType)
        {
            if (!styles.TryGetValue((type.Name, style), out var fields)) continue;
            var builder = new TreeBuilder(new TreeText(file, [], []));
            builder.SetFields(fields, target, owner: null);
            builder.LogMistakes();
            return true;
        }
        return false;
    }

    private bool TryAdd(TreeBuilder builder, ObjectText line) => line switch
    {
        { fields: [{ name: "color" } field], components: [] } =>
            !new ValueReader(builder, null).TryRead(field, out Color color) || colors.TryAdd(line.name, color),
        { fields: [], components: [var component] } => styles.TryAdd((component.className, line.name), component.fields),
        _ => false,
    };
}
