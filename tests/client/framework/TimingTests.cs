/*
 * Checks calendar helpers, cooldowns, repeated and delayed actions, gliding numbers, tree searches
 * and text checks. Actions under test add to one counter, and Take reads and clears it, so a check
 * counts only the runs since the last one. Time reaches the code in two ways: cooldowns and
 * numbers are handed their seconds, while the repeat executor and the coroutine host follow engine
 * frames.
 */
namespace ClientTests;

public class TimingTests
{
    private int runs;

    public TimingTests() => Engine.Restart();

    private int Take()
    {
        var count = runs;
        runs = 0;
        return count;
    }

    [Fact]
    public void DatesKeepToOneCalendar()
    {
        var time = new DateTime(2024, 2, 10, 10, 30, 5, 70, DateTimeKind.Local);
        Assert.Equal(time, KestDateTime.TimestampToDateTime(time.ToTimestamp()));
        Assert.Equal("2024-02-10 10:30:05", time.ToStdString());
        // The text form stops at seconds, so the 70 milliseconds are lost; the timestamp above
        // keeps them.
        Assert.Equal(time.AddMilliseconds(-70), KestDateTime.StringToDateTime(time.ToStdString()));
        // The last text is a number, but too large for a date. It ends in the same marker value as
        // empty, null or unreadable input, and the marker turns back into an empty text.
        foreach (var broken in new[] { "", null, "soon", "99999999999999999" })
            Assert.Equal((KestDateTime.NO_INIT_DATETIME, true),
                (KestDateTime.TimestampToDateTime(broken), KestDateTime.StringToDateTime(broken).IsNoInitTime()));
        Assert.Equal("", KestDateTime.NO_INIT_DATETIME.ToTimestamp());
        string[] days = [.. new[]
        {
            time.GetLastMondayDate(),
            time.GetNextWeekDayDate(7),
            time.GetNextWeekDayDate(6),
            time.GetLastWeekDayDate(0)
        }.Select(d => d.ToStdString()[5..13])];
        // 10 February 2024 is a Saturday. "Next" may be the day itself, as weekday 6 shows, and
        // Sunday is taken as 7 or 0. The slice [5..13] keeps month, day and hour, which shows that
        // the time of day survives.
        Assert.Equal(["02-05 10", "02-11 10", "02-10 10", "02-04 10"], days);
        Assert.Equal("2024-02-01 2024-02-29 2024-03-01 2024-01-31", string.Join(" ", new[]
        {
            time.GetCurrentMonthFirstDayDate(), time.GetCurrentMonthLastDayDate(), time.GetNextMonthFirstDayDate(),
            time.GetLastMonthLastDayDate(),
        }.Select(d => d.ToStdDateString())));
        Assert.Equal((7, 0), (time.AddDays(1).GetDayOfWeek(true), time.AddDays(1).GetDayOfWeek()));
    }

    [Fact]
    public void ACooldownLetsAnActionThroughOnceAPeriod()
    {
        var cooldown = new KestCooldown(2, () => runs++);
        cooldown.Do().Do();
        Assert.Equal(1, Take());
        cooldown.Update(2).Do();
        Assert.Equal(1, Take());
        var slots = new KestCooldownMulti();
        slots.Set(1, 2, () => runs++);
        slots.SetAuto(1, true);
        for (var i = 0; i < 9; i++) slots.OnUpdate(0.5f);
        // The updates add up to 4.5 seconds. The first run needs no wait and two periods of 2
        // seconds fit in after it, which makes three.
        Assert.Equal(3, Take());
    }

    /// <summary>
    /// The long frame makes three runs due. Simple runs once and drops the rest,
    /// OneExecuteInOneFrame makes them up one per frame, and LoopExcueteInOneFrame runs all three
    /// at once.
    /// </summary>
    [Theory]
    [InlineData(KestRepeatExecutor.CatchUpMode.Simple, 1, 0)]
    [InlineData(KestRepeatExecutor.CatchUpMode.OneExecuteInOneFrame, 1, 1)]
    [InlineData(KestRepeatExecutor.CatchUpMode.LoopExcueteInOneFrame, 3, 0)]
    public void MissedRunsAreMadeUpAsChosen(KestRepeatExecutor.CatchUpMode mode, int atOnce, int next)
    {
        // The executor is told to ignore the time scale, so runs must come although the scale is
        // 0.
        Time.scale = 0;
        var executor = new KestRepeatExecutor(true, mode);
        void Step(float seconds)
        {
            Engine.Frame(seconds);
            executor.Update(1, 2, () => runs++);
        }
        Step(1);
        Assert.Equal(0, Take());
        Step(3.5f);
        Assert.Equal(atOnce, Take());
        Step(0.25f);
        Assert.Equal(next, Take());
        // Touch puts the next run off by 2 seconds, so the following 1-second frame brings none.
        executor.Touch(2);
        Step(1);
        Assert.Equal(0, Take());
    }

    [Fact]
    public void ADelayedActionRunsAsOftenAsTold()
    {
        var host = new SceneObject("host").Add<KestRepeatBehaviour>();
        host.StartActionCoroutine(() => runs++, 0.2f);
        // Adding 100 keeps the two actions apart in one counter: 301 means three of these runs and
        // one of the single action.
        host.StartActionCoroutine(() => runs += 100, 0.1f, 0.1f, 3);
        for (var i = 0; i < 20; i++) Engine.Frame(0.06f);
        Assert.Equal(301, Take());
    }

    [Fact]
    public void NumbersGlideToTheirTarget()
    {
        var number = new KestGradientNumber(0, 10, 0.5f);
        number.Set(3, -1);
        number.Update(0.1f);
        Assert.Equal(1, number.Get());
        // At 10 a second the remaining 100 would take 10 seconds, but a glide may last 0.5 at
        // most. The speed rises to 200, so 0.25 seconds bring 1 to 51.
        number.Set(101, -1);
        number.Update(0.25f);
        Assert.Equal(51, number.Get(), 3);
        number.Update(0.25f);
        Assert.Equal((101f, 101f), (number.Get(), number.GetReal()));
        // Both numbers move by 600 * 0.06 = 36 an update. The trail waits at 100 until the value
        // has arrived at 40, then follows through 64.
        var bar = new KestTrailNumber(100, 600, 1, 600, 1);
        bar.Set(40);
        string Trail() => $"{bar.Value():0} {bar.Trail():0}";
        var seen = Enumerable.Range(0, 4).Select(_ => { bar.Update(0.06f); return Trail(); }).ToList();
        Assert.Equal(["64 100", "40 100", "40 64", "40 40"], seen);
    }

    [Fact]
    public void ObjectsAreFoundDepthFirst()
    {
        var root = new SceneObject("root");
        // This one lies a level deeper than the other "a" but in an earlier branch, so a search by
        // levels would find the wrong one.
        var first = new SceneObject("a", new SceneObject("x", root)) { tag = "Fix" };
        var second = new SceneObject("a", root) { tag = "Fix" };
        Assert.Same(first, KestTransformFind.FindChild(root, "a"));
        Assert.Same(first, KestTransformFind.FindChildWithTag(root, "Fix"));
        var found = new List<SceneObject>();
        KestTransformFind.FindChildrenWithTag(root, "Fix", found);
        Assert.Equal([first, second], found);
    }

    [Fact]
    public void TypedTextsAreChecked()
    {
        Assert.Equal([true, false, false], new[] { "a.b@c-d.org", "a@b", "a b@c.de" }.Select(KestStringTool.IsEmail));
        // Eight digits are enough and seven are not; a plus sign is refused.
        Assert.Equal([false, true, false], new[] { "1234567", "12345678", "+12345678" }.Select(KestStringTool.IsPhoneNumber));
        Assert.Equal("ab李", KestStringTool.RemoveSpecChar("a b！。李"));
        Assert.True(KestStringTool.HasSpecChar("a、") && !KestStringTool.HasSpecChar("a李9"));
    }
}
