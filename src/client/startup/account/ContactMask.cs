namespace Game;

/// <summary>Hides the middle of a phone number or an address from those who look over the player's shoulder.</summary>
internal static class ContactMask
{
    private const int longNumber = 9;
    private const int longName = 7;

    /// <summary>"138****5678", or "12***67" for a short one.</summary>
    internal static string PhoneNumber(string number)
    {
        var end = number.Length;
        return end >= longNumber ? Hide(number, from: end - 8, end - 4) : Hide(number, from: 2, end - 2);
    }

    /// <summary>"com****er@host", or "p***t@host" for a short name.</summary>
    internal static string Email(string address)
    {
        var nameEnd = address.Split('@')[0].Length;
        return nameEnd >= longName ? Hide(address, from: 3, nameEnd - 2) : Hide(address, from: 1, nameEnd - 1);
    }

    private static string Hide(string text, int from, int end) =>
        end > from ? text[..from] + new string('*', end - from) + text[end..] : text;
}
