/*
 * Follows mails from the server's gift or stored role to the player's item counts. Each test signs
 * in a prepared role, lets the server create or deliver mails, acts through DataAPI and then
 * checks the game's list, the stored role or both. Session.Settle and Session.Await stand between
 * the steps because the answers arrive later than the calls.
 */
namespace ClientTests;

/// <summary>The mails that the server really sends.</summary>
public class MailTests
{
    private static DataMailList mails => QXWorldData.mails;

    [Theory]
    [InlineData(Language.English, "Welcome to the fleet")]
    [InlineData(Language.ChineseSimplified, "欢迎加入舰队")]
    public void ABeginnersGiftsArriveUnaskedAndAreClaimedForGood(Language language, string firstTitle)
    {
        // The language is changed only around the sign-in, so the titles have to follow the
        // language in which the role signed in.
        TestGame.language = language;
        Session.SignIn(role => role["playerBase"]!.Set("level", 18));
        TestGame.language = Language.English;
        while (new DtrlPlayerStateNewMailGift().Require() is not null) Session.Settle();
        // Asks once more after the loop found nothing left to require; the count of 6 must hold
        // regardless.
        DataAPI.NewUserMailGift_Require(new());
        Session.Settle();
        Assert.Equal(6, mails.list.Count(mail => mail.canClaim));
        Assert.Contains(mails.list, mail => mail.title == firstTitle);

        var fuelBoxes = QXWorldData.items[PlayerItemName.FuelBox];
        DataAPI.Mail_ClaimAll();
        DataAPI.Mail_Delete(mails.list[0]);
        Session.Relogin();
        Session.Await(mails.DTRL_MailGet());
        // Six mails less the deleted one leave 5, read afresh after a new login.
        Assert.Equal((5, false, false), (mails.list.Count, mails.HasCanClaim(), QXWorldData.HasNewMail()));
        Assert.True(QXWorldData.items[PlayerItemName.FuelBox] > fuelBoxes);
    }

    [Fact]
    public void AFetchThatOvertakesAClaimDoesNotOfferItAgain()
    {
        Session.SignIn();
        Session.Await(new DtrlPlayerStateNewMailGift().Require());
        Session.Settle();
        // The fetch starts before the claim and is awaited after it, so its answer may still
        // describe the mail as unclaimed.
        var fetch = mails.DTRL_MailGet();
        DataAPI.Mail_Claim(mails.list[0]);
        Session.Await(fetch);
        Assert.False(mails.HasCanClaim());
    }

    [Fact]
    public void AnExpiredMailIsHiddenButKept()
    {
        // A timestamp of 1000 lies in 1970, long past.
        var mail = """{"id": "old", "letter": "Gift1", "expirationTimeTS": "1000", "open": false}""";
        Session.SignIn(role => role.Set("mails", Json.Parse($"[{mail}]")));
        Session.Await(mails.DTRL_MailGet());
        Assert.Equal((0, false, 1), (mails.list.Count, QXWorldData.HasNewMail(), Session.stored["mails"]!.count));
    }

    [Fact]
    public void TheMaterialInASpecialPartsStarsComesBackByMail()
    {
        Veteran.Start(role =>
        {
            role["parts"]![1].Set("q", 5);
            role["account"]!.Set("billStr", "999");
        });
        var part = QXWorldData.parts.Get(2)!;
        // The promise is read first, because resolving uses up the part.
        part.GetResolveStarUp_SpecialQuality(out _, out var promised);
        part.DTRL_ResolveStarUp();
        Session.Settle();
        Session.Await(DataAPI.Mail_Claim(mails.list.Single()));
        Assert.Equal(promised!.amount, QXWorldData.items[promised.name]);
    }
}
