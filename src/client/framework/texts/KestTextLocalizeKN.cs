namespace Game;

/// <summary>Keeps the text that it was made with when the language has none for its key.</summary>
public class KestTextLocalizeKN : KestTextLocalize
{
    private string _orignText = "";

    protected override void OnCreate()
    {
        base.OnCreate();
        _orignText = shownText;
    }

    protected override void _TransferText()
    {
        if (disableTextTransfer || KestLocalization.GetNullIfNull(file, place, key) is not null) base._TransferText();
        else shownText = _orignText;
    }
}
