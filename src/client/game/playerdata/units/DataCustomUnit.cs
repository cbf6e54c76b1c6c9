namespace Game;

/// <summary>A unit that the player has designed.</summary>
public class DataCustomUnit : DataAssembleUnit
{
    public int id;
    public string nickName = "";

    /// <summary>False for one that is about to go, or whose hull has no definition.</summary>
    public bool isValid = true;

    /// <summary>What has changed since the server last heard of it.</summary>
    public bool dirtySubNickName, dirtySubRoot, dirtySubSlots, dirtySubSpAdds;

    public bool dirtyScore = true;

    /// <summary>The score when it was last worked out.</summary>
    public int scoreCache = -1;

    /// <summary>The score that the server last heard.</summary>
    public int scoreRemote = -1;

    public DataCustomUnit(DataPartList parts) : base(parts) { }

    public DataCustomUnit(DataPartList parts, Json record) : base(parts)
    {
        id = record.Int("id");
        rootId = record.Int("rootId");
        nickName = record.Text("nickName");
        foreach (var (place, add) in record.Ints("spAdds").Index()) spAdds[place] = add;
        slots.AddRange(record.Items("slots").Select(slot => new SSlot { name = slot.Text("n"), id = slot.Int("id") }));
    }

    public bool dirtySub => dirtySubNickName || dirtySubRoot || dirtySubSlots || dirtySubSpAdds;

    public override int GetScore() => scoreCache = base.GetScore();

    /// <summary>Whether the server knows another score; it is then sent with the next push.</summary>
    public bool CheckScoreChange()
    {
        var isChanged = GetScore() != scoreRemote;
        dirtyScore |= isChanged;
        return isChanged;
    }

    /// <summary>Works out the score anew if one of the changed parts is built in, and tells whether one is.</summary>
    public bool CheckScoreDirtyWhenPartChange(IEnumerable<DataPart> changed)
    {
        if (!changed.Any(part => part.installOn == id)) return false;
        dirtyScore = true;
        GetScore();
        return true;
    }

    /// <param name="updateState">The record goes to the server, which then knows everything.</param>
    public Json ToJsonObject(bool updateState)
    {
        GetScore();
        if (updateState)
        {
            scoreRemote = scoreCache;
            dirtyScore = false;
            ClearSubDirty();
        }
        return new()
        {
            { "id", id }, { "rootId", rootId }, { "nickName", nickName }, { "spAdds", spAdds.ToJson() }, { "slots", SlotsToJson() },
            { "score", scoreRemote },
        };
    }

    /// <summary>What has changed; it then counts as sent.</summary>
    public Json ToJsonObject_DirtySub()
    {
        var record = new Json { { "id", id } };
        if (dirtySubRoot) record.Add("rootId", rootId);
        if (dirtySubNickName) record.Add("nickName", nickName);
        if (dirtySubSpAdds) record.Add("spAdds", spAdds.ToJson());
        if (dirtySubSlots) record.Add("slots", SlotsToJson());
        ClearSubDirty();
        return record;
    }

    public Json ToJsonObject_DirtyScore()
    {
        scoreRemote = GetScore();
        dirtyScore = false;
        return new Json { { "id", id }, { "score", scoreRemote } };
    }

    private Json SlotsToJson() => Json.Array(slots.Select(slot => new Json { { "n", slot.name }, { "id", slot.id } }));

    public void DP_SaveSub(Json body)
    {
        if (dirtySub) body.Record("customUnitSubs", ToJsonObject_DirtySub());
    }

    public void DP_SaveScore(Json body)
    {
        if (dirtyScore) body.Record("customUnitScores", ToJsonObject_DirtyScore());
    }

    public void AS_ResetSPAdd(Json body)
    {
        Array.Clear(spAdds);
        body.Record("customUnitSubs", new Json { { "id", id }, { "spAdds", spAdds.ToJson() } });
        dirtySubSpAdds = false;
    }

    /// <summary>Whether the server's record has the same design; if not, the message shows both.</summary>
    public bool CheckData(Json record, out string message)
    {
        var theirSlots = record.Items("slots").Select(slot => (slot.Text("n"), slot.Int("id")));
        var isSame = rootId == record.Int("rootId") && spAdds.SequenceEqual(record.Ints("spAdds"))
            && slots.Select(slot => (slot.name, slot.id)).SequenceEqual(theirSlots);
        message = isSame ? "" : $"[check]: {record}\n[local]: {ToJsonObject(updateState: false)}";
        return isSame;
    }

    /// <summary>Has the slots sent with the next push.</summary>
    public void DP_DirtySlot()
    {
        dirtySubSlots = dirtyScore = true;
        UnsentEdits.Note();
        GetScore();
        QXWorldData.Call_QXWorldData2_OnCustomUnitChange([this]);
    }

    public void DP_DirtyName() => dirtySubNickName = true;

    public void DP_DirtySpAdd()
    {
        dirtySubSpAdds = true;
        UnsentEdits.Note();
    }

    public void ClearSubDirty() => dirtySubNickName = dirtySubRoot = dirtySubSlots = dirtySubSpAdds = false;
}
