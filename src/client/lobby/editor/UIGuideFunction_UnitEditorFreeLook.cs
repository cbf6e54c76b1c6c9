namespace Game;

/// <summary>Lets a new player look around the editor until he leaves it, and says a word on each layer that he opens.</summary>
public sealed class UIGuideFunction_UnitEditorFreeLook : KestUIGuideFunction
{
    private const float briefTime = 15;

    private static readonly string[] openWindows =
    [
        "GoBack", "Close", "PartOperButton.LevelUp10", "PartOperButton.LevelUp",
        "SlotLayerButton_None", "SlotLayerButton_Weapon", "SlotLayerButton_Armor", "SlotLayerButton_Module", "SlotLayerButton_ModuleSkill",
    ];

    private SlotLayer explained = SlotLayer.None;

    public override bool LeaveCondition() => QXLobbyMain.pageManager.curPageName != QXUnitEditorPage.pageName;

    public override void Show(KestUIGuideFocus[] focus)
    {
        base.Show(focus);
        GlobalTutorial.disableAllWindows = true;
        GlobalTutorial.enableWindowNames.UnionWith(openWindows);
    }

    public override void Hide()
    {
        base.Hide();
        GlobalTutorial.Reset();
    }

    protected override void OnStep()
    {
        // What the word asks him to click may lie below it.
        if (Taps.begun is not null) KestUIGuide.instance!.HideText();
        if (explained == QXUnitEditorUIEvent.curSlotLayer) return;
        explained = QXUnitEditorUIEvent.curSlotLayer;
        var guide = KestUIGuide.instance!;
        Tweens.Kill(this);
        guide.ShowText($"UnitEditorFreeLook{explained}Brief", KestUIGuideInfoMask.TextPosition.Lower, 0, 0, null);
        Tweens.Call(briefTime, guide.HideText).Unscaled().Id(this);
    }

    protected override void OnDisable() => Tweens.Kill(this);
}
