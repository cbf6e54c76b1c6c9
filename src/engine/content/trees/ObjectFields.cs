/*
 * Carries the fields on an object's own line over to the SceneObject. Apply sets the general ones
 * in the order of the line and leaves those that RectFields knows to RectFields.Apply, which runs
 * last and follows an order of its own. Unknown names and layers are reported to the builder, and
 * the remaining fields still count.
 */
namespace Orrery;

/// <summary>What stands on the line of an object before its components: its place, its tag and so on.</summary>
internal static class ObjectFields
{
    /// <summary>
    /// Serves only the message for an unknown field, so a field added to Set or to RectFields has
    /// to be added here by hand.
    /// </summary>
    private const string known =
        "use, tag, layer, active, at, angle, scale; on the user interface also anchor, fill, wide, tall, pivot, size, width, height";

    internal static void Apply(TreeBuilder builder, ObjectText line, SceneObject target)
    {
        var values = new ValueReader(builder, target);
        foreach (var field in line.fields)
            if (!RectFields.Has(field.name)) Set(builder, values, field, target);
        RectFields.Apply(values, line.fields, target);
    }

    private static void Set(TreeBuilder builder, ValueReader values, FieldText field, SceneObject target)
    {
        switch (field.name)
        {
            // Sets nothing here, but needs its case so that it isn't reported as unknown.
            case "use":
                break;
            case "tag":
                if (values.TryRead(field, out string tag)) target.tag = tag;
                break;
            case "layer":
                if (!values.TryRead(field, out string layer)) break;
                if (Layers.Find(layer) is >= 0 and var number) target.layer = number;
                else builder.Report(field.place, $"no layer \"{layer}\"");
                break;
            case "active":
                if (values.TryRead(field, out bool active)) target.SetActive(active);
                break;
            case "at":
                // On an object that already has a UIRect, RectFields.Apply reads "at" as the
                // anchored position instead.
                if (target.uiRect is null && values.TryRead(field, out Vector3 at)) target.localPosition = at;
                break;
            case "angle":
                // "90" sets the single angle, "0,90,0" all three.
                if (IsOneNumber(field) && values.TryRead(field, out float angle)) target.localAngle = angle;
                else if (!IsOneNumber(field) && values.TryRead(field, out Vector3 angles)) target.localAngles = angles;
                break;
            case "scale":
                // "2" scales all three axes by 2, while "2,3" gives (2, 3, 1).
                if (IsOneNumber(field) && values.TryRead(field, out float factor)) target.localScale = Vector3.one * factor;
                else if (!IsOneNumber(field) && values.TryRead(field, out Vector2 scale))
                    target.localScale = new Vector3(scale.x, scale.y, 1);
                break;
            default:
                builder.Report(field.place, $"an object has no field \"{field.name}\"; it has {known}");
                break;
        }
    }

    /// <summary>
    /// A field without a value, or with one that isn't a plain word, is not one number and so is
    /// read as a vector.
    /// </summary>
    private static bool IsOneNumber(FieldText field) => field.value is WordText word && !word.text.Contains(',');
}
