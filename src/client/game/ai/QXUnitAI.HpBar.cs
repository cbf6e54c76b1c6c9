/*
 * Picks a bar template by the kind of unit and keeps the bar for later icon calls, which do
 * nothing once it is gone.
 */
namespace Game;

/// <content>The bar over its unit.</content>
public partial class QXUnitAI
{
    public void CreateHpBar()
    {
        // Assembly units come first, so a very large one still gets the custom bar.
        var template = unit.isAssemblyUnit ? "UnitHpBarAdvCustom" : unit.isVeryLarge ? "UnitHpBarAdv" : "UnitHpBarSimple";
        unitHpBar = UnitHpBars.Create(template, unit);
    }

    public virtual void HpBarIconShow(string name, string text) => unitHpBar.Living()?.IconShow(name, text);
    public virtual void HpBarIconHide(string name) => unitHpBar.Living()?.IconHide(name);
    public virtual void HpBarIconHideAll() => unitHpBar.Living()?.IconHideAll();
}
