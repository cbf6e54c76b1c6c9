namespace Game;

/// <summary>A piece of the player's data; it mirrors one field of the server's replies.</summary>
public abstract class DataMirror(string target)
{
    /// <summary>A reply has been read to its end.</summary>
    public bool init { get; protected set; }

    /// <summary>Takes over what a reply holds; one without the field changes nothing.</summary>
    public virtual void FillData(Json reply)
    {
        if (Take(reply, nameof(FillData), Read)) init = true;
    }

    /// <summary>Reads the value of the field.</summary>
    protected abstract void Read(Json data);

    /// <summary>Reads the field; a mistake in it becomes a client error, and what was read before stays.</summary>
    /// <returns>False when it isn't there or has a mistake.</returns>
    protected bool Take(Json reply, string operation, Action<Json> read)
    {
        if (reply[target] is not { } data) return false;
        QXWorldData.dataPullMessageCount++;
        try
        {
            read(data);
            return true;
        }
        catch (Exception error)
        {
            GameClient.SetRspDataParseError($"{GetType().Name}.{operation}", reply, error.Message, error.StackTrace);
            return false;
        }
    }
}
