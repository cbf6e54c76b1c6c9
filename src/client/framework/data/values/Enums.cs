namespace Game;

/// <summary>Reads members of enumerations. Unlike the class library it refuses a number that stands for no member.</summary>
internal static class Enums
{
    internal static T Parse<T>(string text) where T : struct, Enum => (T)Parse(typeof(T), text);

    internal static object Parse(Type type, string text)
    {
        var value = Enum.Parse(type, text);
        var isNoFlag = type.IsDefined(typeof(FlagsAttribute), inherit: false) && Convert.ToInt64(value, Numbers.culture) == 0;
        // A value that neither a member nor a set of flags stands for is written as its number.
        var isNamed = !long.TryParse(value.ToString(), out _);
        return isNamed || isNoFlag || IsListOfNames(text) ? value : throw new ArgumentException($"{text} names no {type.Name}");
    }

    private static bool IsListOfNames(string text) => text.Contains(',') && char.IsLetter(text.TrimStart()[0]);
}
