/*
 * Tests the rules for minors: the check of identity numbers, the form for name and number, the
 * limits on payment and play time, and the notices a channel asks for. Begin sets up a stage,
 * picks the test channel and logs in, which brings up the form; Commit fills it in and sends it.
 * SimpleAntiAddictionTool and DataUser.instance are static, so a test sets up the state it needs
 * before it asserts.
 */
namespace ClientTests;

public sealed class MinorsTests
{
    /// <summary>
    /// A bad row breaks one thing at a time: the check character, 30 February, the region 19, or 29
    /// February in 1985. The 15-character form has no check character and a two-digit year; 000229
    /// passes, which fits 2000 but not 1900. The row after it differs in its last character alone,
    /// an Arabic-Indic two, so a digit outside 0 to 9 must not count.
    /// </summary>
    [Theory]
    [InlineData("11010519491231002X", true)]
    [InlineData("11010519491231002x", true)]
    [InlineData("110105194912310021", false)]
    [InlineData("110105194902300020", false)]
    [InlineData("190105491231002", false)]
    [InlineData("110105850229002", false)]
    [InlineData("110105000229002", true)]
    [InlineData("11010500022900٢", false)]
    [InlineData("", false)]
    public void AnIdentityNumberHasARegionADateAndACheck(string number, bool isValid) =>
        Assert.Equal(isValid, IDCardUtils.CheckIDCard(number));

    [Fact]
    public void WithoutTheRulesNobodyIsHeldUp()
    {
        Engine.Restart();
        DataUser.instance = new DataUser { rnAgeLimit = SimpleAntiAddictionTool.AgeLimit_Child };
        SimpleAntiAddictionTool.Login();
        // A child may pay nothing while the rules are on, so a passed check shows that the age
        // band is ignored when they are off.
        Assert.True(!SimpleAntiAddictionTool.isOpen && SimpleAntiAddictionTool.PayLimitCheck(6));

        Channel.UseTestChannel();
        SimpleAntiAddictionTool.Login();
        Assert.False(SimpleAntiAddictionTool.isOpen);
        TestLog.Expect("so the rules are off");
    }

    [Fact]
    public void TheNameIsCheckedHereAndThenByTheServer()
    {
        Begin();
        Assert.False(Finger.Sees("RealName/Quit") || Finger.Find("RealName/Commit").Get<Button>()!.interactable);
        Commit("Ann", IdNumber.OfAge(30));
        Assert.Equal("请输入正确的姓名", Finger.Read("RealName/Error"));
        Commit("张三", "123");
        Assert.Equal("请输入正确的身份证号码", Finger.Read("RealName/Error"));
        // A birthday almost a year ahead still has a right check character and passes the form's
        // own test, so this refusal has to come from the server.
        Commit("张三", IdNumber.OfAge(-1));
        Session.Until(() => Finger.Read("RealName/Error").Contains("原因:"));
        Assert.False(SimpleAntiAddictionTool.isRealnameAuthenticateSucc);

        Commit("张三", IdNumber.OfAge(30));
        Session.Until(() => SimpleAntiAddictionTool.isRealnameAuthenticateSucc);
        Assert.Equal(("实名认证成功", true), (Finger.Read("SystemMessage"), DataUser.Load().rnPass));
        Finger.Run(0.3f);
        SimpleAntiAddictionTool.Logout();
        // The second login finds the pass already stored and must not show the form again.
        SimpleAntiAddictionTool.Login();
        Assert.True(SimpleAntiAddictionTool.isRealnameAuthenticateSucc && !Finger.Sees("RealName"));
    }

    [Fact]
    public void TheKeyboardIsEnoughAndAServiceThatIsDownLetsThePlayerIn()
    {
        Begin();
        UserGlobalServer.Create("no address");
        Finger.Type("RealName/Name", "张三");
        var inputs = Finger.Find("RealName").GetAllInChildren<InputField>();
        // Typing the name leaves the focus in field 0. Tab goes to 1, the next Tab wraps round to
        // 0, and Return moves on to 1; Return in that last field then sends the form.
        foreach (var (key, next) in new[] { (Key.Tab, 1), (Key.Tab, 0), (Key.Return, 1) })
        {
            Finger.Press(key);
            Assert.True(inputs[next].isFocused, $"{key} to {next}");
        }
        inputs[1].text = IdNumber.OfAge(30);
        Finger.Press(Key.Return);
        Session.Until(() => SimpleAntiAddictionTool.isRealnameAuthenticateSucc);
        Assert.Contains("pending", Finger.Read("SystemMessage"));
        // The player gets in, but the pass is not recorded, because nobody has confirmed the name.
        Assert.False(DataUser.instance!.rnPass);
    }

    [Theory]
    [InlineData(SimpleAntiAddictionTool.AgeLimit_Senior, 179.9f, true, false)]
    [InlineData(SimpleAntiAddictionTool.AgeLimit_Child, 180, true, true)]
    [InlineData(SimpleAntiAddictionTool.AgeLimit_Adult, 500, false, false)]
    [InlineData(SimpleAntiAddictionTool.AgeLimit_Error, 500, false, false)]
    public void MinorsPayNothingAndPlayThreeHours(int band, float minutes, bool isBanned, bool ends)
    {
        Begin();
        DataUser.instance!.rnAgeLimit = band;
        Assert.Equal(!isBanned, SimpleAntiAddictionTool.PayLimitCheck(6));
        // The second beat comes 7 seconds after the first and must not restart the countdown: the
        // game still runs at 14 seconds and has ended at 15.1, where a restart would put the end
        // near 22.
        for (var beats = 0; beats < 2; beats++)
        {
            SimpleAntiAddictionTool.GameTimeCheck(minutes);
            Finger.Run(7);
        }
        Assert.Null(Engine.exitCode);
        Finger.Run(1.1f);
        Assert.Equal(ends, Engine.exitCode is not null);
    }

    [Fact]
    public void TheServersCountOfMinutesEndsTheDay()
    {
        Begin();
        Commit("张三", IdNumber.OfAge(12));
        Session.Until(() => SimpleAntiAddictionTool.isRealnameAuthenticateSucc);
        var role = Session.server.roles.Find(DataUser.instance!.id)!;
        // 180 * 60 seconds are the full three hours. They are put into the role on the server, so
        // the client learns of them through the sync and not from its own count.
        role.data.Set("playTime", new Json { { "seen", DateTime.Now.ToTimestamp() }, { "seconds", 180 * 60 } });
        Session.server.roles.Save(role);
        KestNetworkTime.SyncAtOnce();
        Assert.Equal("未成年用户今日游戏时间用尽", Finger.Read("TimeLimit/Message"));
    }

    [Fact]
    public void NoticesFollowTheChannel()
    {
        Stage.Begin();
        Channel.Use("");
        var badge = Stage.Show("Platform/AgeAppropriateTipsButton").Get<Image>()!;
        Stage.Show("Platform/HealthGameAdvice");
        // Within six seconds the advice has gone and the badge has faded to half; without a
        // channel a click on the badge opens no dialog.
        Finger.Run(6);
        Assert.Equal(0.5f, badge.color.a, 0.05f);
        Finger.Click("AgeAppropriateTipsButton");
        Assert.False(KestModalDialogManager.inModel || Finger.Sees("HealthGameAdvice"));

        Channel.Use($"<AppConfig>{Channel.Param("ChHealthGameAdvice", "1")}{Channel.Param("PublisherName", "Other")}</AppConfig>");
        Stage.Show("Platform/HealthGameAdvice");
        Finger.Run(0.1f);
        Assert.True(Finger.Sees("HealthGameAdvice/Default"));
    }

    private static void Begin()
    {
        Stage.Begin();
        Channel.UseTestChannel();
        SimpleAntiAddictionTool.Login();
        Finger.Run(0.3f);
    }

    private static void Commit(string name, string number)
    {
        Finger.Type("RealName/Name", name);
        Finger.Type("RealName/Number", number);
        Finger.Click("RealName/Commit");
    }
}
