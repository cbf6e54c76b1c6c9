namespace Game;

/// <summary>Hands a part to whoever shares things with other players.</summary>
public class PartInfoOperButtonInfoAddShare() : PartOperation("AddShare", QXAudio.UIRight)
{
    protected override void Run(PartInfoOperButton button, Part part)
    {
        KestFacade.Init().SendMessageCommand(InformationShareManager.addPart, new DataPartUser().CopyMine(part.dataPart!));
        QXUIUtils.ShowText(Message("InformationShareAdded"), RowOf(button), messageHeight);
    }
}
