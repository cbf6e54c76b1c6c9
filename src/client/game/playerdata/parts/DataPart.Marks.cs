namespace Game;

/// <content>The marks that the player puts on a part. They change through the server, so the methods only work out the new text.</content>
public partial class DataPart
{
    public const int UserFlag_New = 0;
    public const int UserFlag_Lock = 1;
    public const int UserFlag_HalfLock = 2;

    private const char unset = '0';

    /// <summary>A character for each of the places above; those that are missing count as not set.</summary>
    public string userFlag = "";

    public bool isNew => FlagAt(UserFlag_New) == '1';
    public bool isLock => lockGroup != 0;

    /// <summary>From 1 to 9; 0 while it isn't locked.</summary>
    public int lockGroup => FlagAt(UserFlag_Lock) - unset;

    /// <summary>What parts are sorted by: the first group has the highest number.</summary>
    public int lockGroupOrder => isLock ? (10 - lockGroup) * 10 + 2 : 0;

    public string CalcUserFlag(int position, char flag) => CalcUserFlag(userFlag, position, flag);

    public string CalcUserFlag(string userFlag, int position, char flag)
    {
        var flags = userFlag.PadRight(position + 1, unset).ToCharArray();
        flags[position] = flag;
        return new string(flags);
    }

    /// <summary>A main frame is never marked as new.</summary>
    public string CalcUserFlag_New_Set() => CalcUserFlag(UserFlag_New, type == PartType.MainFrame ? unset : '1');

    public string CalcUserFlag_New_Unset() => CalcUserFlag(UserFlag_New, unset);
    public string CalcUserFlag_Lock_Unset() => CalcUserFlag(UserFlag_Lock, unset);

    /// <summary>A locked part is neither new nor half locked.</summary>
    public string CalcUserFlag_Lock_Set(int group) =>
        CalcUserFlag(CalcUserFlag(CalcUserFlag_New_Unset(), UserFlag_HalfLock, unset), UserFlag_Lock, Numbers.Text(group)[0]);

    public string CalcUserFlag_HalfLock_Set(int group) =>
        CalcUserFlag(CalcUserFlag_Lock_Unset(), UserFlag_HalfLock, Numbers.Text(group)[0]);

    private char FlagAt(int position) => position < userFlag.Length ? userFlag[position] : unset;
}
