namespace Game;

/// <summary>Reads members of enumerations. Unlike the class library it refuses a number that stands for no member.</summary>
internal static class Enums
{
    /// <summary>The longest enumeration whose members an error lists.</summary>
    private const int mostListed = 30;

    internal static T Parse<T>(string text) where T : struct, Enum => (T)Parse(typeof(T), text);

    internal static object Parse(Type type, string text)
    {
        if (!Enum.TryParse(type, text, out var value)) throw Misnamed(type, text);
        var isNoFlag = type.IsDefined(typeof(FlagsAttribute), inherit: false) && Convert.ToInt64(value, Numbers.culture) == 0;
        // A value that neither a member nor a set of flags stands for is written as its number.
        var isNamed = !long.TryParse(value.ToString(), out _);
        return isNamed || isNoFlag || IsListOfNames(text) ? value : throw Misnamed(type, text);
    }

    /// <summary>The members of an enumeration in brackets, for an error; nothing for other types and where they are too many.</summary>
    internal static string Choice(Type type) =>
        type.IsEnum && Enum.GetNames(type) is { Length: <= mostListed } names ? $" ({string.Join(", ", names)})" : "";

    private static ArgumentException Misnamed(Type type, string text) => new($"{text} names no {type.Name}{Choice(type)}");

    private static bool IsListOfNames(string text) => text.Contains(',') && char.IsLetter(text.TrimStart()[0]);
}
