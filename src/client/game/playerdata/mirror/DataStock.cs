namespace Game;

/// <summary>
/// A single thing in the player's store. His marks on it change through the server, so the methods only work out their new text.
/// </summary>
public abstract class DataStock
{
    public const int UserFlag_New = 0;
    public const int UserFlag_Lock = 1;

    protected const char unset = '0', set = '1';

    /// <summary>0 while it is in no list.</summary>
    public int id;

    public string name = "";

    /// <summary>What the server keeps with it.</summary>
    public string state = "";

    /// <summary>A character for each kind of mark; those that are missing count as not set.</summary>
    public string userFlag = "";

    /// <summary>False when its definition is unknown.</summary>
    public bool isValid = true;

    public bool isInList => id > 0;
    public bool isNew => _CheckUserFlag(UserFlag_New) == set;

    public abstract Json ToJsonObject();

    public char _CheckUserFlag(int position) => position < userFlag.Length ? userFlag[position] : unset;

    public string CalcUserFlag(int position, char flag) => CalcUserFlag(userFlag, position, flag);

    public string CalcUserFlag(string userFlag, int position, char flag)
    {
        var flags = userFlag.PadRight(position + 1, unset).ToCharArray();
        flags[position] = flag;
        return new string(flags);
    }

    public virtual string CalcUserFlag_New_Set() => CalcUserFlag(UserFlag_New, set);
    public string CalcUserFlag_New_Unset() => CalcUserFlag(UserFlag_New, unset);
    public string CalcUserFlag_Lock_Unset() => CalcUserFlag(UserFlag_Lock, unset);

    /// <summary>Reads a number of the short form, where it may be left out.</summary>
    protected static int Number(string field) => field == "" ? 0 : Numbers.ParseInt(field);
}
