/*
 * Keeps a local copy of the documents by slot number: a reply replaces them all, Get creates what
 * is missing, and AS_Set changes a slot at once while writing the request for it.
 */
namespace Game;

/// <summary>The numbered documents that the server keeps for the client.</summary>
public class DataSaveSlotList() : DataMirror(dataTarget)
{
    public const string dataTarget = "dataSlots";

    private readonly Dictionary<int, DataSaveSlot> slots = [];

    public void FillDataFromRsp(IKestRequest request) => FillData(request);

    /// <summary>Begins an empty one where there is none.</summary>
    public DataSaveSlot Get(int id)
    {
        if (!slots.TryGetValue(id, out var slot)) slots[id] = slot = new DataSaveSlot { slotId = id, data = new Json() };
        return slot;
    }

    public void AS_Set(DataSaveSlot slot, Json data, string check, Json body)
    {
        // Built before the slot changes, because oldCheck has to carry the check of the document
        // being replaced.
        body.Set("dataSlotSet", new Json { { "slotId", slot.slotId }, { "oldCheck", slot.check }, { "data", data }, { "check", check } });
        (slot.data, slot.check) = (data, check);
    }

    protected override bool isCounted => false;
    protected override string fillName => nameof(FillDataFromRsp);

    protected override void Read(Json data)
    {
        slots.Clear();
        data.Each(record =>
        {
            var slot = new DataSaveSlot { slotId = record.Int("slotId"), data = record["data"], check = record.Text("check") };
            // Where a number occurs twice the last record wins; slots handed out before this reply
            // are no longer in the list.
            slots[slot.slotId] = slot;
        });
    }
}
