namespace Server;

/// <summary>Reads from an identity number all that the rules for minors need to know.</summary>
public static class AgeBand
{
    private static readonly (int fromAge, int band)[] bands =
    [
        (18, SimpleAntiAddictionTool.AgeLimit_Adult),
        (16, SimpleAntiAddictionTool.AgeLimit_Senior),
        (8, SimpleAntiAddictionTool.AgeLimit_Junior),
        (0, SimpleAntiAddictionTool.AgeLimit_Child),
    ];

    /// <returns>Null for a number that is malformed, or of somebody who isn't born yet.</returns>
    public static int? Of(string idNumber, DateOnly today)
    {
        if (!IDCardUtils.CheckIDCard(idNumber) || IDCardUtils.Birthday(idNumber) is not { } birthday) return null;
        foreach (var (fromAge, band) in bands)
            if (birthday <= today.AddYears(-fromAge)) return band;
        return null;
    }
}
