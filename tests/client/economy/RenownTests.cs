/*
 * Checks that renown levels give their rewards when the player claims them, and what the page says
 * about the next level. Earn writes points and level into the role document before the lobby
 * opens, so the client loads them like stored progress. The renown property looks its entry up on
 * each access and so stays current after a new login.
 */
namespace ClientTests.Economy;

public class RenownTests
{
    private static DataPlayerRenown renown => QXWorldData.renowns.Get("Navy")!;

    /// <summary>Two levels, of which the second opens affixes.</summary>
    internal static void Earn(Json role)
    {
        var renown = role["playerRenowns"]![0];
        renown.Set("a", 20);
        renown.Set("l", 2);
    }

    [Fact]
    public void ItsLevelsOpenAffixesAndTheirRewardsAreClaimedOnceInTheHold()
    {
        Lobby.Open("Item", prepare: Earn);
        var (money, chests) = (QXWorldData.account.money, QXWorldData.items["PartChest"]);
        Finger.Click("List/Navy");
        Assert.Equal("Level 2. The next comes with more than 30 and brings: Bonds ×20.", Finger.Read("Chosen/About"));
        for (var level = 1; level <= 2; level++)
        {
            Finger.Click("Chosen/Use");
            Finger.Run(1);
            Finger.Click("MessageBoxRewards/OK");
        }
        Assert.False(Finger.Sees("Chosen/Use"));

        // After a new login the claims come from what the server has stored, not from the client's
        // memory.
        Session.Relogin();
        Assert.True(renown.IsClaim(1) && renown.IsClaim(2) && QXWorldData.permissions.HasAffixPackage("1"));
        Assert.Equal((money + 1000, chests + 1), (QXWorldData.account.money, QXWorldData.items["PartChest"]));
    }

    [Fact]
    public void ALevelWhosePointsAreThereIsPromisedForTheNextGain()
    {
        Lobby.Open("Item", prepare: role =>
        {
            Earn(role);
            // The 20 points from Earn already suffice for level 2, yet the level rises only with
            // the next gain.
            role["playerRenowns"]![0].Set("l", 1);
        });
        Finger.Click("List/Navy");
        Assert.Equal("Level 1. Your next gain of renown raises it and brings: Part chest ×1, Clearance I.", Finger.Read("Chosen/About"));
    }
}
