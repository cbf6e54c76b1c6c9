namespace Game;

/// <summary>Tells whether the map shows the normal or the hard missions.</summary>
public sealed class QXWorldMapMode : Component
{
    [Authored] public Text textMode = null!;

    private bool? shownHard;

    protected override void OnStep()
    {
        if (shownHard == QXSetting.isHard) return;
        shownHard = QXSetting.isHard;
        textMode.text = QXSetting.isHard ? KestLocalization.GetUI("HardMode") : KestLocalization.GetUI("NormalMode");
    }
}
