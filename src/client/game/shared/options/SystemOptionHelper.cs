/*
 * Turns the chosen options into an effect level, a frame rate and the audio state. Init opens the
 * gate _init; until then level changes and registrations are ignored. After that
 * ApplyDisplayEffectLevel works out the level, stores it, tells the observers and applies sound
 * and frame rate again, since both depend on it. An engine reset closes the gate and drops the
 * observers, so they have to register anew after the next Init.
 */
namespace Game;

/// <summary>Brings the options of display and sound into force.</summary>
public static class SystemOptionHelper
{
    private const int lowFrameRate = 20;
    private const int middleFrameRate = 30;
    private const int highFrameRate = 60;

    private static readonly List<IDisplayEffectLevelChangeObserver> observers = [];
    private static bool _init;

    static SystemOptionHelper() => Engine.OnReset(Forget);

    public static DisplayEffectLevel displayEffectLevel { get; private set; }
    public static bool soundEnable => IsHeard(QXOption.soundEnable);
    public static bool musicEnable => IsHeard(QXOption.musicEnable);

    /// <summary>
    /// PowerSaving mutes sound and music even when the player has them switched on.
    /// </summary>
    private static bool IsHeard(bool option) => option && displayEffectLevel != DisplayEffectLevel.PowerSaving;

    private static void Forget()
    {
        // Observers are dropped without being told that the level is High again.
        _init = false;
        displayEffectLevel = DisplayEffectLevel.High;
        observers.Clear();
        DisplayEffectDetailOption.Apply(DisplayEffectLevel.High);
    }

    /// <summary>Once the options are loaded.</summary>
    public static void Init()
    {
        _init = true;
        ApplySettings();
        ApplyDisplayFrame();
        DisplayEffectDetailOption.Apply(DisplayEffectLevel.High);
    }

    private static void ApplySettings()
    {
        QXAudioPlayer.ApplyOption();
        DefineEffectStyle.Init(false);
    }

    /// <summary>Fast battles can show less than slow ones, and everything else shows all.</summary>
    public static void ApplyDisplayEffectLevel(bool isBattleQX)
    {
        // The level read below comes from QXOption, which has to be loaded first.
        if (!_init) return;
        var level = Common.isInBattle ? LevelInBattle(isBattleQX) : DisplayEffectLevel.High;
        if (level != displayEffectLevel)
        {
            // Stored before the observers run, because soundEnable, musicEnable and
            // ApplyDisplayFrame read the stored level.
            displayEffectLevel = level;
            // An observer may take itself out.
            foreach (var observer in observers.ToArray()) observer.OnLevelChange(level);
            ApplySettings();
        }
        // Runs for an unchanged level too, so that a new displayFrameLevel still takes effect.
        DisplayEffectDetailOption.Apply(level);
        ApplyDisplayFrame();
    }

    private static DisplayEffectLevel LevelInBattle(bool isBattleQX)
    {
        var playSpeed = isBattleQX ? QXOption.battlePlaySpeedBattleQX : QXOption.battlePlaySpeedCruise;
        // A speed of 0.5 takes the normal level; exactly 1 already counts as fast.
        return playSpeed.value < 1 ? QXOption.displayEffectLevelNormal : QXOption.displayEffectLevelFastSpeed;
    }

    public static void ApplyDisplayFrame()
    {
        var chosen = QXOption.displayFrameLevel == DisplayFrameLevel.Middle ? middleFrameRate : highFrameRate;
        // PowerSaving gives 20 whatever was chosen; otherwise Middle gives 30 and any other value
        // 60.
        GameWindow.frameRate = displayEffectLevel == DisplayEffectLevel.PowerSaving ? lowFrameRate : chosen;
    }

    public static void RegisterDisplayEffectLevelChangeObserver(IDisplayEffectLevelChangeObserver observer)
    {
        // A call before Init is not remembered.
        if (!_init) return;
        observers.Add(observer);
        // The newcomer gets the current level at once and need not wait for a change.
        observer.OnLevelChange(displayEffectLevel);
    }

    /// <summary>
    /// Takes out one entry, so an observer registered twice still hears changes once; an unknown
    /// one does nothing.
    /// </summary>
    public static void RemoveDisplayEffectLevelChangeObserver(IDisplayEffectLevelChangeObserver observer) => observers.Remove(observer);
}
