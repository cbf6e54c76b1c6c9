namespace Game;

/// <summary>The token of one place's wish for the speed of the game.</summary>
public class KestTimeScaleSetting(float timeScale) : StackedSetting<float>(timeScale)
{
    public float timeScale => value;
}

/// <summary>Settles the speed of the game when play speed, dialogs and effects all have a say.</summary>
public static class KestTimeScaleManager
{
    private static readonly SettingStack<float, KestTimeScaleSetting> stack = new(1, scale => Time.scale = scale);

    static KestTimeScaleManager() => Engine.OnReset(() => Clear(1));

    /// <summary>Holds when no setting is in force.</summary>
    public static float gameTimeScale { get => stack.baseValue; set => stack.baseValue = value; }

    public static KestTimeScaleSetting Set(float timeScale) => stack.Push(new(timeScale));
    public static KestTimeScaleSetting Pause() => Set(0);
    public static bool Unset(KestTimeScaleSetting setting) => stack.Withdraw(setting);
    public static bool Resume(KestTimeScaleSetting setting) => Unset(setting);

    /// <summary>Drops all settings.</summary>
    public static void Clear(float gameTimeScale) => stack.Clear(gameTimeScale);
}
