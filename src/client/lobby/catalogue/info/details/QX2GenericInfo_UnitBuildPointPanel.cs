/*
 * Shows a cost in one of two forms, and Show sets both the words and the pips, so that one form
 * replaces the other. A unit whose config asks more skill points than build points gets words; one
 * that asks fewer gets as many pips as build points.
 */
namespace Game;

/// <summary>The cost of a unit as up to three pips, or in words when it is paid with skill points.</summary>
public class QX2GenericInfo_UnitBuildPointPanel : InfoWidget
{
    private const int pipCount = 3;

    [Authored] public Text textBuildSkillPoint = null!;

    public void MC_Show(QX2GenericSource source)
    {
        if (source is { isEmpty: false, type: GenericType.Unit }) _Show(source.name);
        else Show("", pips: 0);
    }

    public void _Show(string unitName)
    {
        if (QXUnitConfigDefine.Get(unitName) is not { } config || config.buildSkillPoint == config.buildPoint) return;
        if (config.buildSkillPoint > config.buildPoint)
        {
            Show($"{config.buildSkillPoint}辐能", pips: 0);
            return;
        }
        textBuildSkillPoint.text = "";
        // Pips need exactly three children and a cost from 1 to 3; anything else is only logged.
        if (sceneObject.children.Count != pipCount) KestLog.Error("QXUnitBuildPointPanel childCount != 3");
        else if (config.buildPoint is < 1 or > pipCount) KestLog.Error("unit buidPoint not in [1,3]");
        else Show("", config.buildPoint);
    }

    private void Show(string words, int pips)
    {
        textBuildSkillPoint.text = words;
        // A cost of 2 turns on places 0 and 1 and turns off place 2; 0 turns off all.
        foreach (var (place, pip) in sceneObject.children.Index()) pip.SetActive(place < pips);
    }
}
