/*
 * Converts parsed field values to objects, with the target type deciding how the text is read.
 * TreeBuilder.SetFields calls TryRead for its fields; words, lists and records then go to a method
 * of their own. List items come back to TryRead, and a record's fields do so by way of SetFields.
 * References are passed on to ReferenceReader, which searches from the owner. A failure is
 * reported to the builder where it is found, and only false travels up, so callers add no message.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Orrery;

/// <summary>Turns the written value of a field into one of the field's type.</summary>
internal readonly struct ValueReader(TreeBuilder builder, SceneObject? owner)
{
    private static readonly CultureInfo culture = CultureInfo.InvariantCulture;

    internal bool TryRead<T>(FieldText field, out T value)
    {
        var isRead = TryRead(typeof(T), field, out var read);
        value = isRead ? (T)read! : default!;
        return isRead;
    }

    /// <summary>Reads a field; what doesn't fit is reported, and the field keeps its value.</summary>
    internal bool TryRead(Type type, FieldText field, out object? value)
    {
        if (field.value is not null) return TryRead(type, field.value, out value);
        // A name alone, such as "visible", means true and fits only a bool.
        value = true;
        return type == typeof(bool) || Expected($"{field.name}=", "a value", field.place);
    }

    private bool TryRead(Type type, ValueText text, out object? value)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        value = null;
        return text switch
        {
            ListText list => TryReadList(type, list, out value),
            RecordText record => TryReadRecord(type, record, out value),
            WordText { isQuoted: true } word when !MayBeQuoted(type) => Expected(word.text, NameOf(type), text.place),
            WordText word => TryReadWord(type, word, out value),
            _ => false,
        };
    }

    /// <summary>
    /// Numbers pass too, as int and float have a public Parse of this form: "5" in quotes fits an
    /// int, while the name of an enum must stay bare.
    /// </summary>
    private static bool MayBeQuoted(Type type) => type == typeof(string) || IsReference(type) || ParserOf(type) is not null;

    private bool TryReadWord(Type type, WordText word, out object? value)
    {
        // The order below matters: primitives come before ParserOf, which would take numbers too,
        // so that ReadNumber can refuse infinity; a struct with its own Parse goes there rather
        // than to its constructor. References and parsers return directly, because they report for
        // themselves and null is a valid reference. In the other branches null means that the text
        // didn't fit. An enum refuses a word that begins with a digit, though Enum.TryParse would
        // accept it.
        value = null;
        if (type == typeof(string)) value = word.text;
        else if (IsReference(type)) return new ReferenceReader(builder, owner).TryRead(type, word, out value);
        else if (type == typeof(bool)) value = word.text switch { "true" => true, "false" => false, _ => null };
        else if (type.IsEnum) value = Enum.TryParse(type, word.text, out var named) && !char.IsDigit(word.text[0]) ? named : null;
        else if (type == typeof(Color)) value = Theme.ReadColor(word.text);
        else if (type.IsPrimitive) value = ReadNumber(type, word.text);
        else if (ParserOf(type) is { } parser) return TryParse(parser, word, out value);
        else if (type.IsValueType) value = ReadNumbers(type, word.text);
        return value is not null || Expected(word.text, NameOf(type), word.place);
    }

    /// <summary>A type can have a written form of its own, as <see cref="IParsable{T}"/>.</summary>
    private static MethodInfo? ParserOf(Type type) =>
        type.GetInterfaces().Any(each => each.IsGenericType && each.GetGenericTypeDefinition() == typeof(IParsable<>))
            ? type.GetMethod(nameof(int.Parse), [typeof(string), typeof(IFormatProvider)])
            : null;

    private bool TryParse(MethodInfo parser, WordText word, out object? value)
    {
        value = null;
        try
        {
            // Unwrapped, a FormatException from the parser reaches the catch below; by default
            // Invoke would hide it in a TargetInvocationException.
            value = parser.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [word.text, culture], null);
            return true;
        }
        catch (FormatException error)
        {
            builder.Report(word.place, error.Message);
            return false;
        }
    }

    /// <summary>
    /// Gives null for what the type can't hold: "300" overflows a byte, "1.5" has the wrong format
    /// for an int, and "1e50" as a float becomes infinity.
    /// </summary>
    private static object? ReadNumber(Type type, string text)
    {
        try
        {
            var number = Convert.ChangeType(text, type, culture);
            return double.IsFinite(Convert.ToDouble(number, culture)) ? number : null;
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            return null;
        }
    }

    /// <summary>A struct such as a vector is written as the numbers that its constructor takes.</summary>
    private static object? ReadNumbers(Type type, string text)
    {
        // The longest constructor decides. With (x, y, z = 0), "1,2" gives 1, 2, 0; "1" fails
        // because y has no default, and "1,2,3,4" because it has too many parts.
        var maker = type.GetConstructors().MaxBy(constructor => constructor.GetParameters().Length);
        var wanted = maker?.GetParameters() ?? [];
        var parts = text.Split(',');
        // One width stands for all four sides.
        if (type == typeof(Border) && parts.Length == 1) parts = [text, text, text, text];
        if (wanted.Length == 0 || parts.Length > wanted.Length) return null;
        var values = new object?[wanted.Length];
        for (var i = 0; i < values.Length; i++)
        {
            var otherwise = wanted[i].HasDefaultValue ? wanted[i].DefaultValue : null;
            values[i] = i < parts.Length ? ReadNumber(wanted[i].ParameterType, parts[i]) : otherwise;
            if (values[i] is null) return null;
        }
        return maker!.Invoke(values);
    }

    private bool TryReadList(Type type, ListText list, out object? value)
    {
        value = null;
        if (!type.IsAssignableTo(typeof(IList))) return Expected("a list", NameOf(type), list.place);
        var element = type.GetElementType() ?? type.GenericTypeArguments[0];
        var items = Array.CreateInstance(element, list.items.Count);
        for (var i = 0; i < items.Length; i++)
        {
            // One bad item spoils the whole list, so the field keeps its old value rather than a
            // shortened list.
            if (!TryRead(element, list.items[i], out var item)) return false;
            items.SetValue(item, i);
        }
        // A list class other than an array needs a constructor that takes a collection.
        value = type.IsArray ? items : Activator.CreateInstance(type, items);
        return true;
    }

    private bool TryReadRecord(Type type, RecordText record, out object? value)
    {
        value = null;
        if (!type.IsClass || AuthoredMembers.Of(type).names.Length == 0) return Expected("a record", NameOf(type), record.place);
        value = Activator.CreateInstance(type)!;
        // Unlike in a list, a mistake in one field is only reported, and the record is used with
        // its other fields. The owner stays the same, so a "&" path inside is still searched from
        // the component's object.
        builder.SetFields(record.fields, value, owner);
        return true;
    }

    private bool Expected(string found, string wanted, Place place)
    {
        builder.Report(place, $"expected {wanted}, found \"{found}\"");
        return false;
    }

    private static bool IsReference(Type type) => type.IsInterface || type.IsAssignableTo(typeof(EngineObject));

    private static string NameOf(Type type)
    {
        if (type == typeof(string)) return "a text";
        if (type == typeof(bool)) return "true or false";
        if (type == typeof(Color)) return "a colour such as #FFCC00 or a name of the theme";
        if (type.IsEnum) return (type.IsDefined(typeof(FlagsAttribute)) ? "some of " : "one of ") + string.Join(", ", Enum.GetNames(type));
        if (type == typeof(float) || type == typeof(double)) return "a number";
        if (type.IsPrimitive) return "a whole number";
        if (type.IsAssignableTo(typeof(IList))) return "a list in [ ]";
        // Picks the constructor by the same rule as ReadNumbers, so the message names the parts
        // that it takes, such as "x,y".
        if (type.IsValueType && type.GetConstructors().MaxBy(maker => maker.GetParameters().Length) is { } maker)
            return $"{type.Name} as {string.Join(',', maker.GetParameters().Select(part => part.Name))}";
        return AuthoredMembers.Of(type).names.Length > 0 ? "a record in { }" : $"{type.Name}, which can't be written";
    }
}
