using KestUI;

namespace Game;

/// <summary>Base of what a <see cref="PartInfoOperButton"/> does with the part of its panel.</summary>
public abstract class PartOperation : OperButtonInfo
{
    /// <summary>Messages about a part stand so many half heights above the middle of a button or its row.</summary>
    protected const float messageHeight = 1.25f;

    protected static readonly Color gainColor = new(0, 1, 0);

    protected PartOperation(string name, QXAudio sound = QXAudio.UIButtonClick)
    {
        this.name = name;
        audioClick = sound;
        onClick = OnClick;
        onCheck = OnCheck;
    }

    /// <summary>The name under which the tutorial can lock it; null if it can't.</summary>
    protected virtual string? lockName => name;

    public void OnClick(KestButton button)
    {
        if (lockName is not null && GlobalTutorial.TestWindowDisable($"PartOperButton.{lockName}", button.sceneObject.uiRect!)) return;
        if (button is PartInfoOperButton own && own.panelPartInfo.part != null) Run(own, own.panelPartInfo.part);
    }

    // A button asks once more after its click, which may have closed the panel.
    public bool OnCheck(KestButton button) =>
        button is not PartInfoOperButton own || own.panelPartInfo.part == null || Check(own, own.panelPartInfo.part);

    protected abstract void Run(PartInfoOperButton button, Part part);

    protected virtual bool Check(PartInfoOperButton button, Part part) => true;

    /// <summary>Works out the values of a part anew, with those of its ship.</summary>
    internal static void Recalc(Part part)
    {
        if (part.unit != null) part.unit.Recalc();
        else part.RecalcSinglePartForShow();
    }

    protected static string Message(string key) => KestLocalization.GetScene("Msg", key);

    protected static UIRect RowOf(PartInfoOperButton button) =>
        (button.panelPartInfo.buttonList.Living()?.sceneObject.Living() ?? button.sceneObject).uiRect!;

    /// <summary>Refuses beside the button, towards the middle of the screen.</summary>
    protected static void RefuseAt(KestButton button, string message)
    {
        var rect = button.sceneObject.uiRect!;
        QXUIUtils.Refuse(Message(message), rect, KestPopupWindowHelper.IsUpperOrLower(rect) ? -1 : 1);
    }

    /// <summary>Whether the player is far enough for stars and dismantling; tells him if not.</summary>
    protected static bool IsWorkshopOpen(KestButton button)
    {
        var isOpen = QXWorldData.playerBase.level >= ConfigMisc._.StarUpOpenLevelCondition;
        if (!isOpen) RefuseAt(button, "GrowthQuestDisable");
        return isOpen;
    }
}
