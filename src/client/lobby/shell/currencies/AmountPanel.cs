namespace Game;

/// <summary>Base of the amounts in the currency bar that explain themselves and can lead to where there is more.</summary>
public abstract class AmountPanel : Component
{
    private const float hintDistance = 50;

    [Authored] public Button infoButton = null!;
    [Authored] public Button enterButton = null!;

    /// <summary>The class and the type by which scripts know the amount.</summary>
    private protected abstract (string clazz, string type) scriptName { get; }

    private protected abstract string description { get; }

    protected override void OnCreate()
    {
        infoButton.clicked.Add(Explain);
        enterButton.clicked.Add(() => KestLuaClient.Call("AccountItemAddGoto.Do", scriptName.clazz, scriptName.type));
    }

    private protected void OfferMore() => enterButton.sceneObject.SetActive(
        KestLuaClient.Invoke<string, string, bool>("AccountItemAddGoto.IsShow", scriptName.clazz, scriptName.type));

    private void Explain()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        var point = KestPopupWindowHelper.GetPopupScreenPoint(sceneObject.uiRect!, new Vector2(0, -2), hintDistance);
        KestPopupFixWidthWindow.ShowMsg(description, point);
    }
}
