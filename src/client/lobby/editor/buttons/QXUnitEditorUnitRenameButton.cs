namespace Game;

/// <summary>Puts an input field in the place of the ship's name, and takes over what the player writes there.</summary>
public class QXUnitEditorUnitRenameButton : UnitEditorButton
{
    /// <summary>The click that has ended an edit must not begin the next one.</summary>
    private const float restTime = 0.25f;

    private const string dropped = "\"'<>\n\r\t";

    [Authored] public InputField inputField = null!;
    [Authored] public AssembleUnitInfo_NickName infoName = null!;

    private CustomUnit? unit;

    public bool inInput
    {
        get;
        private set
        {
            field = value;
            inputField.isReadOnly = !value;
            sceneObject.GetOrAdd<Button>().interactable = !value;
        }
    }

    // An edit that was left open would show its text as the name of another ship.
    public override void SceneInit() => QXUnitEditorUIEvent.onUnitChange += _ => Close();

    public void OnEndEdit(string written)
    {
        if (!inInput || unit == null) return;
        var text = string.Concat(written.Where(letter => !dropped.Contains(letter)));
        if (text == unit.nickName || string.IsNullOrWhiteSpace(text)) inputField.text = unit.nickName;
        else if (QXUtils.NameInputCheck(text, out var refusal, out var needClean)) Rename(unit, text);
        else
        {
            QXUIUtils.ShowText(refusal, rect);
            inputField.text = unit.nickName;
            // After Return he goes on writing; a click elsewhere gives it up.
            if (!needClean && PointerEvents.selected == inputField.sceneObject)
            {
                inputField.Focus();
                // Only now, so that Escape brings the old name back.
                inputField.text = written;
                return;
            }
        }
        Tweens.Call(restTime, () => inInput = false).Unscaled().Id(this);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        inputField.ended.Add(OnEndEdit);
        Close();
    }

    protected override void OnDestroy() => Tweens.Kill(this);

    protected override void Act(CustomUnit ship)
    {
        if (inInput) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        unit = ship;
        inInput = true;
        ShowInput(true);
        inputField.text = ship.nickName;
        inputField.Focus();
    }

    private void Rename(CustomUnit ship, string text)
    {
        ship.SetNickName(text);
        QXWorldData.customUnits.LazyPush();
        ShowInput(false);
        infoName.MC_Show(ship);
    }

    private void Close()
    {
        Tweens.Kill(this);
        inInput = false;
        ShowInput(false);
    }

    private void ShowInput(bool isShown)
    {
        inputField.sceneObject.SetActive(isShown);
        infoName.sceneObject.SetActive(!isShown);
    }
}
