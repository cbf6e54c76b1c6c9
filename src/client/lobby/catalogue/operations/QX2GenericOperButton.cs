using KestUI;

namespace Game;

/// <summary>An operation button of an info panel; it works on the entry that the panel shows.</summary>
public class QX2GenericOperButton : OperationButton
{
    public QX2GenericInfoMainPanel panelInfo = null!;

    protected override string iconFolder => "Generic/";

    /// <summary>The entry that a button of this kind works on.</summary>
    public static QX2GenericSource SourceOf(KestButton button) => ((QX2GenericOperButton)button).panelInfo.source!;

    public void Show(QX2GenericInfoMainPanel panel, OperButtonInfo info)
    {
        name = info.name;
        panelInfo = panel;
        ShowTips("");
        Take(info);
    }

    /// <summary>Writes the second line; without one the title takes the middle.</summary>
    public void ShowTips(string tips)
    {
        if (textTips == null) return;
        textTips.text = tips;
        textTips.sceneObject.SetActive(tips != "");
    }

    public override void RefreshWindowAndSource() => panelInfo.Living()?.sceneObject.Broadcast(refreshMessage);

    protected override string TitleOf(string operation) => KestLocalization.GetUI("GenericOperButton", operation);
}
