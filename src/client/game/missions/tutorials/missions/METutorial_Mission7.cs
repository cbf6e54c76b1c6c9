/*
 * Fills in HelpFleetTutorial with one ship for both roles, so each fleet brings four level 8
 * fortresses per lane.
 */
namespace Game;

/// <summary>Presents fortresses.</summary>
public sealed class METutorial_Mission7() : HelpFleetTutorial("M7T", "Quest_7_1", presentAfter: 18)
{
    protected override (string name, int level) leader => ("Human_Fortress", 8);
    protected override (string name, int level) follower => leader;
}
