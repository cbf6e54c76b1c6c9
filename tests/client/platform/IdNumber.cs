namespace ClientTests;

/// <summary>Makes up identity numbers of the right form.</summary>
internal static class IdNumber
{
    internal static string OfAge(int years) => BornOn($"{DateTime.Today.AddYears(-years).AddDays(-9):yyyyMMdd}");

    internal static string BornOn(string day) => "0123456789X".Select(check => $"110105{day}002{check}").Single(IDCardUtils.CheckIDCard);
}
