namespace Game;

/// <summary>The token of one place's wish to pause the game or to let it run.</summary>
public class KestPauseSetting(bool pause) : StackedSetting<bool>(pause)
{
    public bool pause => value;
}

/// <summary>Settles whether the game is paused when dialogs, guides and battles all have a say.</summary>
public static class KestPauseManager
{
    private static readonly SettingStack<bool, KestPauseSetting> stack = new(false, pause => KestGlobal.pause = pause);

    static KestPauseManager() => Engine.OnReset(() => Clear(false));

    /// <summary>Holds when no setting is in force.</summary>
    public static bool gamePause { get => stack.baseValue; set => stack.baseValue = value; }

    public static KestPauseSetting Set(bool pause) => stack.Push(new(pause));
    public static KestPauseSetting Pause() => Set(true);
    public static bool Unset(KestPauseSetting setting) => stack.Withdraw(setting);
    public static bool Resume(KestPauseSetting setting) => Unset(setting);

    /// <summary>Drops all settings.</summary>
    public static void Clear(bool pause) => stack.Clear(pause);
}
