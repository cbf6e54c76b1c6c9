/*
 * Fills in HelpFleetTutorial: each fleet puts one level 5 factory and three level 1 medics on
 * every lane.
 */
namespace Game;

/// <summary>Presents factories, with medics behind them.</summary>
public sealed class METutorial_Mission5() : HelpFleetTutorial("M5T", "Quest_5_1", presentAfter: 20)
{
    protected override (string name, int level) leader => ("Human_Factory", 5);
    protected override (string name, int level) follower => ("Human_Medic", 1);
}
