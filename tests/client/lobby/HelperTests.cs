/*
 * Checks the helpers of QXUtils against small tables: durations told and read, and mission numbers
 * placed in chapters. The engine is restarted for each case, as xUnit builds a new instance every
 * time.
 */
namespace ClientTests;

public class HelperTests
{
    public HelperTests() => Engine.Restart();

    [Theory]
    [InlineData(0, 0, 0, 0, "", "", "s0")]
    [InlineData(0, 0, 0, 5, "5s", "5s", "5s")]
    [InlineData(1, 0, 0, 5, "1d 0h 0m 5s", "1d 0h", "1d")]
    [InlineData(0, 2, 0, 0, "2h", "2h", "2h")]
    [InlineData(0, 2, 30, 9, "2h 30m 9s", "2h 30m", "2h")]
    [InlineData(0, -2, 0, 0, "", "", "d0")]
    public void DurationsAreTold(int day, int hour, int min, int sec, string all, string two, string largest)
    {
        // Zero has texts of its own, "s0" and "d0", so the expected value tells which was chosen:
        // a duration of nothing ends as s0, a negative one as d0.
        const string texts = "<Day>{0}d</Day><Hour>{0}h</Hour><Minute>{0}m</Minute><Second>{0}s</Second><Day0>d0</Day0><Second0>s0</Second0>" +
            "<DayShort>{0}d</DayShort><HourShort>{0}h</HourShort><MinuteShort>{0}m</MinuteShort><SecondShort>{0}s</SecondShort>";
        Content.Open(("Data/Lang/List.txt", "English,English,en,enVoice,En,System\n"), ("Data/Lang/en/Common.xml", $"<Lang><Default>{texts}</Default></Lang>"));
        KestLocalization.InitEnv("English", []);
        KestLocalization.LoadFromResources();
        Assert.Equal(all, QXUtils.Duration(day, hour, min, sec));
        Assert.Equal(two, QXUtils.DurationShort2Word(day, hour, min, sec));
        Assert.Equal(largest, QXUtils.DurationApproximate(day, hour, min, sec));
    }

    /// <summary>
    /// Units must run from large to small: "1M1m" is 31 days and a minute, while "1m1M" gives 0, as
    /// does a unit without a number.
    /// </summary>
    [Theory]
    [InlineData("1d2h", 93600)]
    [InlineData(" 2w ", 2 * 604800)]
    [InlineData("1M1m", 2678400 + 60)]
    [InlineData("1m1M", 0)]
    [InlineData("d", 0)]
    [InlineData("", 0)]
    public void DurationTextsAreRead(string text, int seconds) => Assert.Equal(seconds, QXUtils.CalcDurationStr(text));

    /// <summary>
    /// Chapters change after mission 60: 60 is still 1-60, and 61 becomes 2-1.
    /// </summary>
    [Theory]
    [InlineData(0, "1-0", "Chapter1")]
    [InlineData(60, "1-60", "Chapter1")]
    [InlineData(61, "2-1", "Chapter2")]
    public void MissionsLieInChapters(int mission, string place, string chapter) =>
        Assert.Equal((place, chapter), (QXUtils.GetMissionIdStr(mission), QXUtils.GetChapterName(mission)));
}
