namespace Game;

/// <summary>Hides the middle of a phone number or an address from those who look over the player's shoulder.</summary>
internal static class ContactMask
{
    internal static string PhoneNumber(string number) =>
        number.Length >= 9 ? Hide(number, number.Length - 8, number.Length - 4) : Hide(number, 2, number.Length - 2);

    internal static string Email(string address)
    {
        var name = address.Split('@')[0].Length;
        return name >= 7 ? Hide(address, 3, name - 2) : Hide(address, 1, name - 1);
    }

    private static string Hide(string text, int from, int end) =>
        end > from ? text[..from] + new string('*', end - from) + text[end..] : text;
}
