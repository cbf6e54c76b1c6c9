namespace Game;

/// <summary>Whatever keeps its state in one of the server's slots.</summary>
public abstract class DtrlSaveSlot(DataSaveSlot dataSlot)
{
    public readonly DataSaveSlot dataSlot = dataSlot;

    public abstract string GetCheck();
    public abstract Json GetData();

    /// <summary>Sends nothing by itself; a document goes out with the request of whoever changes it.</summary>
    public void Save() { }
}
