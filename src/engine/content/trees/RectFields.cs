namespace Orrery;

/// <summary>The fields that place an object on the user interface, written so that the common cases are short.</summary>
internal static class RectFields
{
    // In the order in which they count, whatever their order on the line: anchors decide what the others mean.
    private static readonly (string name, Action<ValueReader, FieldText, UIRect> set)[] all =
    [
        ("anchor", (values, field, rect) => { if (values.TryRead(field, out Anchor anchor)) HoldAt(rect, anchor); }),
        ("fill", (values, field, rect) => Stretch(values, field, rect, sideways: true, upwards: true)),
        ("wide", (values, field, rect) => Stretch(values, field, rect, sideways: true, upwards: false)),
        ("tall", (values, field, rect) => Stretch(values, field, rect, sideways: false, upwards: true)),
        ("pivot", (values, field, rect) => { if (values.TryRead(field, out Vector2 pivot)) rect.pivot = pivot; }),
        ("size", (values, field, rect) => { if (values.TryRead(field, out Vector2 size)) rect.sizeDelta = size; }),
        ("width", (values, field, rect) => { if (values.TryRead(field, out float width)) rect.sizeDelta = rect.sizeDelta.With(0, width); }),
        ("height", (values, field, rect) => { if (values.TryRead(field, out float height))
            rect.sizeDelta = rect.sizeDelta.With(1, height); }),
    ];

    internal static bool Has(string name) => Array.Exists(all, entry => entry.name == name);

    internal static void Apply(ValueReader values, List<FieldText> fields, SceneObject target)
    {
        if (fields.Exists(field => Has(field.name))) target.AddSilently(typeof(UIRect));
        if (target.uiRect is not { } rect) return;
        foreach (var (name, set) in all)
            if (fields.Find(field => field.name == name) is { } field) set(values, field, rect);
        if (fields.Find(field => field.name == "at") is { } place && values.TryRead(place, out Vector2 at)) rect.anchoredPosition = at;
    }

    /// <summary>Ties a point of the rectangle to the same point of its parent.</summary>
    private static void HoldAt(UIRect rect, Anchor anchor) =>
        rect.anchorMin = rect.anchorMax = rect.pivot = new Vector2((int)anchor % 3 / 2f, 1 - (int)anchor / 3 / 2f);

    /// <summary>Lets it grow with its parent; the field's value is the margin that stays.</summary>
    private static void Stretch(ValueReader values, FieldText field, UIRect rect, bool sideways, bool upwards)
    {
        var margins = default(Border);
        if (field.value is not null && !values.TryRead(field, out margins)) return;
        Vector2 Along(Vector2 old, float x, float y) => new(sideways ? x : old.x, upwards ? y : old.y);
        rect.anchorMin = Along(rect.anchorMin, 0, 0);
        rect.anchorMax = Along(rect.anchorMax, 1, 1);
        rect.pivot = Along(rect.pivot, 0.5f, 0.5f);
        rect.sizeDelta = Along(rect.sizeDelta, -margins.left - margins.right, -margins.bottom - margins.top);
        rect.anchoredPosition = Along(rect.anchoredPosition, (margins.left - margins.right) / 2, (margins.bottom - margins.top) / 2);
    }
}
