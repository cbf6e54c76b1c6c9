/*
 * Covers the planners that raise a fleet or a single design as far as level, money and power
 * allow. Do works out the plan and tells whether it is complete, what limits it and what to ask
 * the player; nothing is paid until Commit, whose answer the tests await. CanUpgrade then tells
 * whether more is possible and whether the base level is what stands in the way.
 */
namespace ClientTests;

public class UpgradePlanTests
{
    private static int money => QXWorldData.account.money;

    /// <summary>
    /// The extra step runs after Recruit.Prepare, so it can overwrite what that has set.
    /// </summary>
    private static void SignIn(int level, int money, Action<Json>? more = null) => Session.SignIn(role =>
    {
        Recruit.Prepare(role, level, money);
        more?.Invoke(role);
    });

    [Fact]
    public void TheWholeFleetRisesToTheBaseOnBothSidesAndInItsModels()
    {
        SignIn(level: 4, money: 100_000);
        // The price is kept from before the plan, since it is 0 once everything has been raised.
        var (planner, price) = (new CoreFleetSuggestUpgrade(), CoreFleetSuggestUpgrade.CalcUpgradeAllCost());

        Assert.True(planner.Do(out var complete, out _, out var question));
        Assert.True(complete);
        Assert.Equal($"Raise the whole fleet to level 4 for {ConfigInlineIcon.Get("Money")}{price}?", question);
        Assert.Equal(100_000, money);

        Assert.True(Session.Await(planner.Commit()).isRspOK);
        Assert.All(Recruit.design.allParts, part => Assert.Equal(4, part.level));
        Assert.Equal(4, Admiral.catalogue.GetTurretInUse()!.level);
        Assert.False(planner.CanUpgrade(out _, out var byLevel));
        Assert.True(byLevel);

        Session.Relogin();
        Assert.Equal((100_000 - price, 0), (money, CoreFleetSuggestUpgrade.CalcUpgradeAllCost()));
        // The medic stays at level 1, so the upgrade doesn't reach every unit the player has.
        Assert.Equal(1, QXWorldData.units.Get("Human_Medic")!.level);
    }

    [Fact]
    public void TheLabelButtonAsksFirstAndIsGreyUntilTheBaseRises()
    {
        Lobby.Open(prepare: role => Recruit.Prepare(role, level: 15, money: 10_000_000));
        // Marks the dialog of this page as shown, so that it doesn't come between the test and the
        // button.
        QXProgressSetting.instance.endlessDialogShown = true;
        Lobby.Show("Endless");

        Finger.Click("Bars/FleetUpgrade");
        Finger.Click("MessageBoxYesNo/No");
        Assert.Equal(10_000_000, money);
        Finger.Click("Bars/FleetUpgrade");
        Finger.Click("MessageBoxYesNo/Yes");

        Assert.Equal(15, QXWorldData.units.Get("Human_Fighter")!.level);
        Assert.StartsWith("<color=grey>", Finger.Read("Bars/FleetUpgrade"));

        // One level more for the base makes upgrades possible again, and the short run gives the
        // label time to change.
        DataAPI.PlayerBase_LevelUp(1, exp: 0);
        Finger.Run(0.1f);
        Assert.DoesNotContain("grey", Finger.Read("Bars/FleetUpgrade"));
    }

    [Fact]
    public void TheHullHasTheFirstClaimOnShortMoney()
    {
        SignIn(level: 12, money: 500);
        var planner = new CoreFleetSuggestUpgrade();

        // Do returns true for a plan that covers just a part of the fleet; the shortage shows in
        // complete and result.
        Assert.True(planner.Do(out var complete, out var result, out _));
        Session.Await(planner.Commit());

        Assert.False(complete);
        Assert.Contains("need more credits", result);
        // Part 1 has to end above part 2, so money that is short is not spread evenly.
        Assert.True(QXWorldData.parts.Get(1)!.level > QXWorldData.parts.Get(2)!.level);
        Assert.False(planner.CanUpgrade(out var whyNot, out var byLevel));
        Assert.Equal((KestLocalization.GetScene("Msg", "NoEnoughMoney"), false), (whyNot, byLevel));
    }

    [Fact]
    public void PartsStopWhereThePowerEndsAndLockedOnesStayAsTheyAre()
    {
        // So much money and so high a base leave power as the limit. The lock is set on the
        // reactor after Recruit.Prepare.
        SignIn(level: 60, money: 1_000_000_000, role => Recruit.Part(role, Recruit.reactor).Set("f", Recruit.isLocked));
        var planner = new CoreFleetSuggestUpgradeCustomUnit(Recruit.design);

        Assert.True(planner.Do(out var complete, out var result, out _));
        Session.Await(planner.Commit());

        Assert.False(complete);
        Assert.Contains("need more power", result);
        Assert.True(Recruit.design.leftPower >= 0);
        Assert.Equal(1, QXWorldData.parts.Get(Recruit.reactor)!.level);
    }

    [Fact]
    public void APlanEndsAtTheHighestLevelThoughTheBaseIsHigher()
    {
        SignIn(level: 5, money: 100_000);
        // Both limits lie below the base level of 5, so parts must stop at 2 and units at 3. They
        // are set after the sign-in and before the plan is made.
        ConfigCommon._.PartMaxLevel.value = 2;
        ConfigCommon._.GenericUnitMaxLevel.value = 3;
        var planner = new CoreFleetSuggestUpgrade();

        planner.Do(out _, out _, out _);

        Assert.True(Session.Await(planner.Commit()).isRspOK);
        Assert.Equal((2, 3), (QXWorldData.parts.Get(1)!.level, QXWorldData.units.Get("Human_Fighter")!.level));
    }
}
