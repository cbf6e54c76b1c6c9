/*
 * Checks the helpers of QXUtils that turn durations, missions, names, fleets and rewards into
 * text, and the one that reads durations back. Helpers that need words look them up in
 * KestLocalization, so their tests load texts first: the durations bring a small language of their
 * own, the others call OpenTexts for the game's English. The constructor restarts the engine, so
 * no texts are left from the test before.
 */
namespace ClientTests;

public class HelperTests
{
    public HelperTests() => Engine.Restart();

    /// <summary>
    /// The full form runs from the largest unit to the last one that isn't zero: a day and five
    /// seconds keep the zeros between them, while two hours stay "2h". The second form cuts this
    /// after two units, the third after one. Nothing at all gives the Second0 text in the third
    /// form, and a negative time gives Day0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, "", "", "s0")]
    [InlineData(0, 0, 0, 5, "5s", "5s", "5s")]
    [InlineData(1, 0, 0, 5, "1d 0h 0m 5s", "1d 0h", "1d")]
    [InlineData(0, 2, 0, 0, "2h", "2h", "2h")]
    [InlineData(0, 2, 30, 9, "2h 30m 9s", "2h 30m", "2h")]
    [InlineData(0, -2, 0, 0, "", "", "d0")]
    public void DurationsAreTold(int day, int hour, int min, int sec, string all, string two, string largest)
    {
        // Long and short words are alike here, so the expected texts don't depend on which of them
        // a helper takes.
        const string texts =
            "<Day>{0}d</Day><Hour>{0}h</Hour><Minute>{0}m</Minute><Second>{0}s</Second><Day0>d0</Day0><Second0>s0</Second0>" +
            "<DayShort>{0}d</DayShort><HourShort>{0}h</HourShort><MinuteShort>{0}m</MinuteShort><SecondShort>{0}s</SecondShort>";
        Content.Open(("Data/Lang/List.txt", "English,English,en,enVoice,En,System\n"),
            ("Data/Lang/en/Common.xml", $"<Lang><Default>{texts}</Default></Lang>"));
        KestLocalization.InitEnv("English", []);
        KestLocalization.LoadFromResources();
        Assert.Equal(all, QXUtils.Duration(day, hour, min, sec));
        Assert.Equal(two, QXUtils.DurationShort2Word(day, hour, min, sec));
        Assert.Equal(largest, QXUtils.DurationApproximate(day, hour, min, sec));
    }

    /// <summary>
    /// Units must go from large to small. "M" is a month of 31 days and "m" a minute, so "1M1m" is
    /// 2678400 + 60, but "1m1M" counts as unreadable and gives 0, as does a unit without a number.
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
    /// A chapter has sixty missions, so 61 is the first of chapter 2. Mission 0 still belongs to
    /// chapter 1.
    /// </summary>
    [Theory]
    [InlineData(0, "1-0", "Chapter1")]
    [InlineData(60, "1-60", "Chapter1")]
    [InlineData(61, "2-1", "Chapter2")]
    public void MissionsLieInChapters(int mission, string place, string chapter) =>
        Assert.Equal((place, chapter), (QXUtils.GetMissionIdStr(mission), QXUtils.GetChapterName(mission)));

    /// <summary>
    /// Eighteen letters pass, but thirteen characters with a space are too long, and that is told
    /// before the space is. Bad words are found inside a name in any case, and they alone ask for
    /// cleaning. The last two names hold such words by chance and must pass.
    /// </summary>
    [Theory]
    [InlineData("Nova7", null, false)]
    [InlineData("AnEighteenLetterOn", null, false)]
    [InlineData("  ", "InputIsEmpty", false)]
    [InlineData("x", "NameIsShort", false)]
    [InlineData("thirteen long", "NameIsLong", false)]
    [InlineData("a b", "NameContainsSpecChar", false)]
    [InlineData("anADMINISTRATOR", "NameContainsBadWord", true)]
    [InlineData("x纳粹", "NameContainsBadWord", true)]
    [InlineData("Yoshitsune", null, false)]
    [InlineData("Badminton", null, false)]
    public void NamesAreChecked(string name, string? problem, bool isBad)
    {
        OpenTexts();
        ConfigMisc.Init();
        Assert.Equal(problem is null, QXUtils.NameInputCheck(name, out var message, out var needClean));
        Assert.Equal((KestLocalization.GetEmptyIfNull(KestLocalization.UI, "TextInputErrorMsg", problem ?? ""), isBad),
            (message, needClean));
    }

    /// <summary>
    /// The two-line form leaves out the owner when the fleet is the user's own. A computer's fleet
    /// isn't called after its ship: its name "S" is looked up and becomes "Swarm".
    /// </summary>
    [Theory]
    [InlineData(PlayerType.MainUser, "Fleet of the Lark", "Me Fleet of the Lark", "Fleet of the Lark")]
    [InlineData(PlayerType.RealPlayer, "<size=24>Ada</size>\nFleet of the Lark", "Ada Fleet of the Lark", "Fleet of the Lark")]
    [InlineData(PlayerType.Computer, "<size=24>Giant</size>\nSwarm", "Giant Swarm", "Giant Swarm")]
    public void FleetsAreCalledAfterTheirOwnerAndFirstShip(PlayerType type, string inTwoLines, string withOwner, string alone)
    {
        OpenTexts();
        // This adds to the texts already loaded, so it comes after OpenTexts.
        KestLocalization.LoadDocManaul(new()
        {
            InnerXml = "<Lang><CruiseFleetPVETypeName><S>Swarm</S></CruiseFleetPVETypeName></Lang>"
        }, 0);
        Assert.True(ConfigCruise.Init());
        QXWorldData.Init();
        QXWorldData.user.nickName = "Me";
        var player = new PlayerData { playerType = type, playerBase = new() { nickName = "Ada" }, customUnits = QXWorldData.customUnits };
        var ship = new DataCustomUnit(QXWorldData.parts) { nickName = "Lark" };
        player.customUnits.AddInList(ship);
        // The first place is empty, so the name must come from the ship in the second.
        var fleet = new DataCruiseFleet(1) { name = "S", fleetMode = QXCruiseMode.Boss, customUnits = [0, ship.id] };
        Assert.Equal(inTwoLines, QXUtils.GetCruiseFleetName2l(fleet, player));
        Assert.Equal(withOwner, QXUtils.GetCruiseFleetNameWithUserName(fleet, player));
        Assert.Equal(alone, QXUtils.GetCruiseFleetName_FleetNameOnly(fleet, player));
    }

    /// <summary>
    /// A single reward brings its own leading space, while a list starts bare. GetRewardGetText
    /// therefore puts the separator before a list, as in "You get|gold|gold", but not before one
    /// reward.
    /// </summary>
    [Fact]
    public void OneRewardFollowsInTheLineAndSeveralBeginAList()
    {
        const string shown = "<color=#FF0000FF>gold</color>";
        OpenTexts();
        IReward gold = new Gold();
        Assert.Equal($"{shown}|{shown}", QXUtils.GetRewardText(new List<IReward> { gold, gold }, "|"));
        Assert.Equal($" {shown}", QXUtils.GetRewardText(new[] { gold }, "|"));
        Assert.Equal($"You get {shown}", QXUtils.GetRewardGetText(gold));
        Assert.Equal($"You get|{shown}|{shown}", QXUtils.GetRewardGetText([gold, gold], "|"));
    }

    private static void OpenTexts()
    {
        Content.OpenGame();
        KestResourceManager.Create_Resources(null);
        KestLocalization.InitEnv("English");
        KestLocalization.LoadFromResources();
    }

    private sealed class Gold : RewardAccount
    {
        public override string desc => "gold";
        public override Color qualityColor => Color.red;
    }
}
