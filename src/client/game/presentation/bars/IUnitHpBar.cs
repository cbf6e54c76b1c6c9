namespace Game;

/// <summary>The status icons on a unit's hit-point bar.</summary>
public interface IUnitHpBar
{
    void IconShow(string name, string text);
    void IconHide(string name);
    void IconHideAll();
}
