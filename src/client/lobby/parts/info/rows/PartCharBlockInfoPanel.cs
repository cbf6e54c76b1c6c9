namespace Game;

/// <summary>The characteristics of one source, beside a bar in its colour.</summary>
public class PartCharBlockInfoPanel : Component
{
    [Authored] public Text textInfo = null!;
    [Authored] public Image? imageBgSide;

    public void Init(CharInfoBlock charInfoBlock)
    {
        if (imageBgSide != null) imageBgSide.color = charInfoBlock.color.WithAlpha(imageBgSide.color.a);
        textInfo.text = charInfoBlock.GetAllText(true);
        sceneObject.uiRect!.LayOut();
    }
}
