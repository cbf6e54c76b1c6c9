namespace Game;

/// <summary>A document that the server keeps for the client.</summary>
public class DataSaveSlot
{
    public int slotId;
    public Json? data;

    /// <summary>What the client has worked out from the document to recognise it.</summary>
    public string check = "";
}
