/*
 * Shows the points of one stat, whose index is parsed from the object's name, and lets the child
 * button add to them. MC_Show writes the row through Count, which also sets curUnit; the button's
 * check and its click both work on that unit. A click adds the points, recalculates the unit and
 * then tells the editor.
 */
using KestUI;

namespace Game;

/// <summary>A ship's stat points of the kind that the name of its object numbers; its child Button spends free ones.</summary>
public class AssembleUnitInfo_StatPoint : CountingRow
{
    private const int manyPoints = 10;

    private KestNetButton? button;
    private int index;

    protected override void OnCreate()
    {
        index = Numbers.ParseInt(name);
        button = sceneObject.Find("Button")?.Get<KestNetButton>();
        button.Living()?.AddListener(OnClickAdd, OnCheckAdd, QXUIUtils.ButtonClickError);
    }

    public void MC_Show(AssembleUnit unit)
    {
        var (points, growth) = (unit.statPoint!, unit.statPointGrowth!);
        Count(unit, KestLocalization.Get("StatPointShort", $"i{index}"), points.statPoints[index]);
        TextOf("ValueAdd").text = growth.ToValueAddText(index);
        var title = AttributeValueFmt.Highlight2(KestLocalization.Get("StatPointName", $"i{index}"));
        info = $"{KestLocalization.Get("StatPoint")}\n{title}\n{growth.ToInfoText(index)}\n\n{points.GetGainTextTotal(index)}";
        // Must follow Count, as the button's check reads curUnit.
        button.Living()?.UpdateState();
    }

    public bool OnCheckAdd(KestButton button)
    {
        button.errorMsg = curUnit == null ? "" : KestLocalization.GetScene("Msg", "StatPointNoLeft");
        return curUnit != null && curUnit.statPointGrowth!.freeLeft > 0;
    }

    public void OnClickAdd(KestButton button)
    {
        if (!OnCheckAdd(button) || curUnit is not CustomUnit unit) return;
        // Caps the step at what is left: with 7 free points and the option on, 7 are added and not
        // 10.
        unit.AddStatPoint(index, Math.Min(unit.statPointGrowth!.freeLeft, QXOption.customUnitStatPointAdd10.value ? manyPoints : 1));
        unit.Recalc();
        QXUnitEditorUIEvent.UnitRecalc();
    }
}
