/*
 * Repaints the button from the settlement data only when asked: Renew sets a flag, and the next
 * OnStep clears it and does the work once, however many calls came before. Enabling the object
 * asks as well, but a change of the data while it is enabled shows only after a call of Renew.
 */
namespace Game;

/// <summary>The button that leads from a map to the settlements: grey without any, golden when money waits.</summary>
public sealed class QXSettlementButton : Component
{
    private const float spinTime = 4;
    private static readonly Color gold = new(0.9f, 0.82941175f, 0.014117648f, 0.9f);

    [Authored] public Text? text;

    /// <summary>An image whose first child spins.</summary>
    [Authored] public SceneObject goTodo = null!;

    private Color _colorOldText;
    private bool renew;

    protected override void OnCreate()
    {
        if (text != null) _colorOldText = text.color;
    }

    protected override void OnEnable() => Renew();

    public void Renew() => renew = true;
    public void OnClick() => QXLobbyMain.pageManager.Show("Settlement");

    protected override void OnStep()
    {
        if (!renew) return;
        renew = false;
        var hasAny = QXWorldData.settlement!.HasSettlement();
        var hasMoney = QXWorldData.settlement.HasMoneyAmount();
        sceneObject.Get<Button>()!.interactable = hasAny;
        var plainColor = hasAny ? _colorOldText : Color.grey;
        if (text != null) text.color = hasMoney ? gold : plainColor;
        goTodo.SetActive(hasAny);
        goTodo.Get<Image>()!.enabled = hasMoney;
        var spinner = goTodo.children[0];
        spinner.SetActive(hasMoney);
        // The turn loops without end, so one is started only if none is playing; otherwise each
        // Renew would add another to the same spinner.
        if (hasMoney && !Tweens.IsPlaying(spinner)) Tweens.Turn(spinner, 360, spinTime).By().Ease(Ease.Linear).Loops(-1).Unscaled();
    }
}
