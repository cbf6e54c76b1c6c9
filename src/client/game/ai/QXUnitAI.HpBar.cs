namespace Game;

public partial class QXUnitAI
{
    public void CreateHpBar() => throw new NotImplementedException();
    public virtual void HpBarIconShow(string name, string text) => unitHpBar?.IconShow(name, text);
    public virtual void HpBarIconHide(string name) => unitHpBar?.IconHide(name);
    public virtual void HpBarIconHideAll() => unitHpBar?.IconHideAll();
}
