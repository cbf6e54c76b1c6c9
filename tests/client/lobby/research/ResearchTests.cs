/*
 * Tries the research tree: learning, refusals, the paid reset and the marker that glows while
 * points are left. Open prepares a role whose techs have given levels and goes to the tree from
 * the base or the fleet view. Press then touches a node, where the first touch opens its
 * description and the later ones each try to learn a level.
 */
using static Game.QXTalentTechType;

namespace ClientTests;

public class ResearchTests
{
    private static DataTalentTechList techs => QXWorldData.talentTech;

    /// <summary>Opens the tree, with 20 points in all.</summary>
    /// <param name="levels">A digit for each tech, in the order of the table.</param>
    internal static void Open(string levels, string page = "Base")
    {
        Lobby.Open(page, prepare: role =>
        {
            Admiral.Prepare(role, level: 20, money: 0);
            role.Field("account").Set("billStr", "60");
            role.Set("talentTech", levels);
        });
        Finger.Click(page == "FleetView" ? "TalentTech" : "Research");
        Lobby.Settle();
    }

    /// <summary>
    /// The pause comes after the last press, so the presses themselves follow each other directly.
    /// </summary>
    private static void Press(QXTalentTechType tech, int times)
    {
        for (var i = 0; i < times; i++) Finger.Click($"Nodes/{tech}");
        Finger.Run(0.3f);
    }

    [Theory]
    [InlineData("FleetInUse", "Ship1")]
    [InlineData("FleetView", "Bars/SimpleUnit")]
    public void TheFirstPressTellsFurtherOnesLearnAndTheServerHearsOfItAtTheClose(string page, string seenAfterwards)
    {
        Open("", page);
        Assert.Equal(Enum.GetNames<QXTalentTechType>().Order(), Finger.Find("Nodes").children.Select(node => node.name).Order());

        // A single press only tells about the tech, so its digit is still 0 in the stored text.
        Press(HeavyAttackAdd, 1);
        // Three presses make two levels, which leaves 18 of the 20 points.
        Press(LightAttackAdd, 3);
        Assert.Equal(("2/5", "2/5", "18"), (Finger.Read("LightAttackAdd/Text"), Finger.Read("Tooltip/Level"), Finger.Read("Points/Left")));
        Finger.Click("Points");
        Assert.False(QXPopupTechInfoWindow.isInShown);

        Finger.Click("Bars/Close");
        Lobby.Settle();
        Assert.True(Finger.Sees(seenAfterwards));
        Assert.Equal("20000000000000000000000000", Session.stored.Text("talentTech"));
    }

    /// <summary>
    /// The reasons in turn: the tech before it is not reached, level 5 is the highest, and four
    /// techs at 5 have used all 20 points.
    /// </summary>
    [Theory]
    [InlineData("", LightDodge, "NoReachFront")]
    [InlineData("5", LightAttackAdd, "MaxLevelLimit")]
    [InlineData("5555", HeavyAttackAdd, "NoEnoughTalentTechPoint")]
    public void ARefusedLevelSaysWhy(string levels, QXTalentTechType tech, string reason)
    {
        Open(levels);
        var left = techs.techPointLeft;

        Press(tech, 2);

        Assert.Equal(KestLocalization.GetScene("Msg", reason), Finger.Read("TextWindow/Text"));
        Assert.Equal((left, false), (techs.techPointLeft, QXPopupTechInfoWindow.isInShown));
    }

    /// <summary>
    /// The reset takes 50 of the 60 in the Bill account and gives back the 8 points of "53". Two
    /// presses then learn one level, so 19 are left, and the second press on Reset opens no
    /// question.
    /// </summary>
    [Fact]
    public void AResetIsPaidOnceAndTheTreeCanBeUsedAgain()
    {
        Open("53");

        Finger.Click("Reset");
        Finger.Click("MessageBoxYesNo/Yes");
        Press(MiddleAttackAdd, 2);
        Finger.Click("Reset");
        Assert.False(KestModalDialogManager.inModel);

        // Leaving for another page closes the tree without its callbacks.
        Lobby.Show("Shop");
        Session.Settle();
        Session.Relogin();
        Assert.Equal((10, 19, 1), (QXWorldData.account[AccountType.Bill], techs.techPointLeft, techs.GetTech(MiddleAttackAdd)));
    }

    [Fact]
    public void AMarkerChangesOnlyWhenItIsTold()
    {
        Stage.Begin();
        var marker = Stage.Show("GUI/Research/ToDo").Add<QXTechToDo>().sceneObject;
        Finger.Run(0.1f);
        // The glow must outlast this change until MC_Renew is broadcast: the marker does not watch
        // the points by itself.
        techs.techPointLeft = 0;
        Finger.Run(0.1f);
        Assert.True(Finger.Sees("ToDo/Glow"));

        marker.Broadcast("MC_Renew");
        Finger.Run(0.1f);

        Assert.False(Finger.Sees("ToDo/Glow"));
    }
}
