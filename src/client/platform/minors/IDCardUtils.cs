using System.Globalization;

namespace Game;

/// <summary>Checks the form of resident identity numbers, which have 18 characters or, in their old form, 15.</summary>
public static class IDCardUtils
{
    private const string checkCharacters = "10x98765432";

    /// <summary>Two-digit years below this one lie in this century.</summary>
    private const int firstOldYear = 30;

    private static readonly int[] weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

    private static readonly int[] regions =
    [
        11, 12, 13, 14, 15, 21, 22, 23, 31, 32, 33, 34, 35, 36, 37, 41, 42, 43, 44, 45, 46, 50, 51, 52, 53, 54, 61, 62, 63, 64,
        65, 71, 81, 82, 91,
    ];

    public static bool CheckIDCard(string idNumber) => CheckIDCard18(idNumber) || CheckIDCard15(idNumber);

    public static bool CheckIDCard18(string idNumber)
    {
        if (idNumber.Length != 18 || !IsNumberOfARegion(idNumber[..17])) return false;
        return Birthday(idNumber) is not null && char.ToLowerInvariant(idNumber[17]) == CheckCharacterOf(idNumber);
    }

    public static bool CheckIDCard15(string idNumber)
    {
        if (idNumber.Length != 15 || !IsNumberOfARegion(idNumber)) return false;
        var century = Numbers.ReadInt(idNumber.AsSpan(6, 2)) < firstOldYear ? "20" : "19";
        return Date(century + idNumber[6..12]) is not null;
    }

    /// <summary>The age as this year less the year of birth; 0 for a number of another length.</summary>
    public static int GetAge(string idNumber) =>
        BirthText(idNumber) is { } birth ? DateTime.Now.Year - Numbers.ReadInt(birth.AsSpan(0, 4)) : 0;

    /// <summary>Null where the number holds no date.</summary>
    public static DateOnly? Birthday(string idNumber) => Date(BirthText(idNumber));

    private static string? BirthText(string idNumber) => idNumber.Length switch
    {
        15 => "19" + idNumber[6..12],
        18 => idNumber[6..14],
        _ => null,
    };

    private static bool IsNumberOfARegion(string digits) =>
        digits.All(char.IsAsciiDigit) && regions.Contains(Numbers.ReadInt(digits.AsSpan(0, 2)));

    private static char CheckCharacterOf(string idNumber)
    {
        var sum = weights.Zip(idNumber, (weight, digit) => weight * (digit - '0')).Sum();
        return checkCharacters[sum % checkCharacters.Length];
    }

    private static DateOnly? Date(string? text) =>
        DateOnly.TryParseExact(text, "yyyyMMdd", Numbers.culture, DateTimeStyles.None, out var date) ? date : null;
}
