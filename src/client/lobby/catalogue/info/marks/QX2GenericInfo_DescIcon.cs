namespace Game;

/// <summary>A button that tells the story of a unit.</summary>
public class QX2GenericInfo_DescIcon : InfoWidget
{
    private string infoStr = "";

    protected override void OnCreate() => OnClick(() =>
    {
        if (infoStr != "") ExplainAbove(infoStr);
    });

    public void MC_Show(QX2GenericSource source) =>
        infoStr = source.type == GenericType.BaseSkill ? "" : QX2GenericSource.OptionalText("UnitDesc", source.name);
}
