namespace Game;

/// <summary>Keeps the text that it was made with when the language has none for its key.</summary>
public class KestTextLocalizeKN : KestTextLocalize
{
    private string _orignText = "";

    protected override void OnCreate()
    {
        // The base may take the text away to use it as the key.
        _orignText = sceneObject.Get<Text>()!.text;
        base.OnCreate();
    }

    protected override void _TransferText()
    {
        if (disableTextTransfer || KestLocalization.GetNullIfNull(file, place, key) is not null) base._TransferText();
        else shownText = _orignText;
    }
}
