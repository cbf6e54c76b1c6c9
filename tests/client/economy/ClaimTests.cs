/*
 * Checks that rewards are claimed once and that refused requests leave the player's holdings
 * alone. Mails are fed to the DataMailList as server answers built from JSON text, then claimed or
 * deleted through the list itself or through DataAPI. The remaining tests cover refused exchanges
 * and claims, and the gifts that a beginner receives by level.
 */
namespace ClientTests.Economy;

public class ClaimTests
{
    private const string money = """{"c": "Account", "n": "Money", "a": 100}""";

    public ClaimTests() => TestGame.Start();

    /// <summary>
    /// Looked up anew on each use, because a login puts another list in its place.
    /// </summary>
    private static DataMailList mails => QXWorldData.mails;
    private static string mailIds => string.Concat(mails.list.Select(mail => mail.id));

    /// <summary>
    /// Takes the time in seconds and appends three zeros for milliseconds. The cast to Json writes
    /// the flag as JSON's lower-case true or false, and isDone sets both claim and open.
    /// </summary>
    private static string Mail(string id, int sent, bool isDone, params string[] attachments) => $$"""
        {"id": "{{id}}", "title": "", "text": "", "type": 0, "sendTimeTS": "{{sent}}000", "expirationTimeTS": "", "sender": "",
         "senderId": "", "claim": {{(Json)isDone}}, "open": {{(Json)isDone}}, "attachments": [{{string.Join(',', attachments)}}]}
        """;

    private static void Deliver(params string[] records) =>
        mails.FilData(Answered.With($$"""{"rspCode": 0, "mails": [{{string.Join(',', records)}}]}"""));

    [Fact]
    public void MailsThatWaitComeFirstAndAreClaimedOnce()
    {
        Deliver(Mail("B", 11, true), Mail("A", 10, false, money, """{"c": "Driver"}""", money), Mail("D", 12, true, money),
            Mail("C", 9, false));
        // A and C still wait and so precede D and B, and within both pairs the later mail leads.
        Assert.Equal("ACDB", mailIds);

        var held = QXWorldData.account.money;
        var body = new Json();
        Assert.True(mails.AS_DeleteAll(body));
        // C goes too although it was never opened, as it holds nothing to claim. A stays because
        // its money is unclaimed.
        Assert.Equal(["B", "D", "C"], body.Texts("mailIds"));
        Assert.Null(DataAPI.Mail_DeleteAll());
        Assert.NotNull(DataAPI.Mail_ClaimAll());
        Assert.Null(DataAPI.Mail_ClaimAll());
        // A paid its two money entries of 100 while the Driver attachment was passed over, and
        // being claimed it may now be deleted.
        Assert.Equal((held + 200, "A", true), (QXWorldData.account.money, mailIds, mails.HasCanDelete()));
    }

    [Fact]
    public void AMailThatAScreenKeptOverAFetchIsNotClaimedTwice()
    {
        Deliver(Mail("A", 1, false, money));
        var kept = mails.list[0];
        Deliver(Mail("A", 1, false, money));
        // The second fetch brought a new record of the same mail, so a claim through the old one
        // must also count for the new one.
        Assert.True(mails.AS_Claim(kept, new Json()));
        Assert.False(mails.AS_Claim(mails.list[0], new Json()));
        TestLog.Expect("DataMailList.Claim");
    }

    [Fact]
    public void OnlyTheMailboxOfTheLatestLoginListensForNewMail()
    {
        var earlier = mails;
        Session.Relogin();
        Assert.False(GameClient.IOClient.HasRegisterEvent("mail.new", earlier.OnMailAdd));
        Assert.True(GameClient.IOClient.HasRegisterEvent("mail.new", mails.OnMailAdd));
        Assert.Equal("english", Session.Await(mails.DTRL_MailGet()).dataReq!.Text("langFile"), ignoreCase: true);
    }

    [Theory]
    [InlineData("exchange")]
    [InlineData("tokens")]
    [InlineData("vip")]
    [InlineData("fund")]
    public void WhatIsRefusedBringsNothing(string what)
    {
        List<IReward> prize = [new RewardAccount("Money", 5)];
        // Claims the fund reward once beforehand, so that the fund case below is a repeat. The
        // holdings are noted only afterwards, as this claim may change them.
        DataAPI.Fund_LevelRewardClaim(0, 5, prize);
        var before = Samples.Holdings();
        Assert.Null(what switch
        {
            "exchange" => DataAPI.Account_MoneyToToken(new(AccountType.Money, int.MaxValue), new(PlayerItemName.FuelBox, 1)),
            "tokens" => DataAPI.Account_TokenToMoney(new(AccountType.Money, 1000), new(PlayerItemName.MoneyToken, 99)),
            "vip" => DataAPI.TopUp_VipLevelRewardClaim(99),
            _ => DataAPI.Fund_LevelRewardClaim(0, 5, prize),
        });
        Assert.Equal(before, Samples.Holdings());
        TestLog.TakeErrors();
    }

    /// <summary>
    /// A gift comes only when the count rises, and by one at a time. Level 2 is too low for the
    /// first, and a player who has none at level 21 gets none any more.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 0)]
    [InlineData(0, 3, 1)]
    [InlineData(2, 9, 2)]
    [InlineData(2, 11, 3)]
    [InlineData(6, 19, 6)]
    [InlineData(0, 21, 0)]
    public void ABeginnerGetsEachGiftAtItsLevel(int had, int level, int hasThen)
    {
        QXWorldData.states.AS_SetIntOne(DtrlPlayerStateNewMailGift.stateName, had, new Json());
        QXWorldData.playerBase.level = level;
        var request = new DtrlPlayerStateNewMailGift().Require();
        Assert.Equal((hasThen > had, hasThen), (request is not null, DtrlPlayerStateNewMailGift.curLevel));
    }
}
