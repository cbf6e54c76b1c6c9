/*
 * Ties a part to a server id and a user id and carries both through JSON: ToJsonObject adds them
 * to the base record under the keys that the record constructor reads.
 */
using static Game.KestJSONObjectReader;

namespace Game;

/// <summary>A part that its owner shows to other players.</summary>
public class DataPartUser : DataPart
{
    public int serverId;
    public string userId = "";

    public DataPartUser() { }

    public DataPartUser(Json record) : base(ReadInt(record, "id"), record, InfoAffix.SplitIds(record.Text(PartField.affixes)))
    {
        serverId = ReadInt(record, "sid");
        userId = ReadStr(record, "uid");
    }

    /// <summary>Becomes one of the signed-in player's parts.</summary>
    public DataPartUser CopyMine(DataPart mine)
    {
        // Without a signed-in user the id becomes empty rather than null.
        userId = DataUser.instance?.id ?? "";
        Copy(mine.id, mine);
        return this;
    }

    public override Json ToJsonObject()
    {
        var record = base.ToJsonObject();
        record.Add("sid", serverId);
        record.Add("uid", userId);
        return record;
    }
}
