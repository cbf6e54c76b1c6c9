namespace Game;

/// <content>The groups in which the player locks his parts.</content>
public partial class DataPart
{
    public const int UserFlag_HalfLock = 2;

    public bool isLock => lockGroup != 0;

    /// <summary>From 1 to 9; 0 while it isn't locked.</summary>
    public int lockGroup => _CheckUserFlag(UserFlag_Lock) - unset;

    /// <summary>What parts are sorted by: the first group has the highest number.</summary>
    public int lockGroupOrder => isLock ? (10 - lockGroup) * 10 + 2 : 0;

    /// <summary>A main frame is never marked as new.</summary>
    public override string CalcUserFlag_New_Set() => CalcUserFlag(UserFlag_New, type == PartType.MainFrame ? unset : set);

    /// <summary>A locked part is neither new nor half locked.</summary>
    public string CalcUserFlag_Lock_Set(int group)
    {
        var cleared = CalcUserFlag(CalcUserFlag_New_Unset(), UserFlag_HalfLock, unset);
        return CalcUserFlag(cleared, UserFlag_Lock, Numbers.Text(group)[0]);
    }

    public string CalcUserFlag_HalfLock_Set(int group) =>
        CalcUserFlag(CalcUserFlag_Lock_Unset(), UserFlag_HalfLock, Numbers.Text(group)[0]);

    public KestRequest? DTRL_UnsetUserFlag_New() => DataAPI.Parts_UserFlagSet(this, CalcUserFlag_New_Unset());
    public KestRequest? DTRL_UnsetUserFlag_Lock() => DataAPI.Parts_UserFlagSet(this, CalcUserFlag_Lock_Unset());
    public KestRequest? DTRL_SetUserFlag_Lock(int group) => DataAPI.Parts_UserFlagSet(this, CalcUserFlag_Lock_Set(group));
}
