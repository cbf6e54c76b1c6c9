/*
 * The checks are independent of each other and keep no state; HasSpecChar and RemoveSpecChar read
 * the same character set, so a cleaned string passes the former.
 */
using System.Buffers;
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Checks what players type: names, addresses, numbers.</summary>
public static partial class KestStringTool
{
    private static readonly SearchValues<char> specialChars =
        SearchValues.Create(" \n\t`~!@#$%^&*()_-+<>?:{},.\\/;\"'[]|·！￥（—）：；“”‘、，《。》？【】");

    [GeneratedRegex(@"^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*$")]
    private static partial Regex Email();

    public static bool IsEmail(string email) => Email().IsMatch(email);
    /// <summary>
    /// At least 8 characters, ASCII digits only, so a leading plus or a space fails.
    /// </summary>
    public static bool IsPhoneNumber(string number) => number.Length > 7 && number.All(char.IsAsciiDigit);
    /// <summary>
    /// An empty string passes, since no character fails the test.
    /// </summary>
    public static bool IsAlnum(string str) => str.All(char.IsAsciiLetterOrDigit);
    public static bool HasSpecChar(string str) => str.AsSpan().ContainsAny(specialChars);
    public static string RemoveSpecChar(string str) => string.Concat(str.Where(c => !specialChars.Contains(c)));
}
