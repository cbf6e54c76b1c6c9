namespace Game;

/// <summary>Changes the speed of the battle.</summary>
public sealed class QX2BattlePlaySpeedButton : Component
{
    /// <summary>Players choose between the first two.</summary>
    private const int levelsToChoose = 2;

    private const float hintTime = 3;

    public static readonly float[] timeSpeed = [1, 1.5f, 2];

    /// <summary>On the screen of the standard battle; off on that of cruise battles, which have a speed of their own.</summary>
    [Authored] public bool isBattleVS = true;

    [Authored] public Text text = null!;
    [Authored] public Image icon = null!;

    /// <summary>The player's base is large enough for it.</summary>
    public bool privilege;

    static QX2BattlePlaySpeedButton() => Engine.OnReset(() => instance = null);

    public static QX2BattlePlaySpeedButton? instance { get; private set; }

    private KestPerfInt level => isBattleVS ? QXOption.battlePlaySpeedBattleQX : QXOption.battlePlaySpeedCruise;

    protected override void OnCreate()
    {
        instance = this;
        sceneObject.Get<Button>()!.clicked.Add(OnClick);
    }

    protected override void OnDisable() => Tweens.Kill(text);

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    /// <summary>Sets the speed that the player chose; false without a button.</summary>
    public static bool LoadState()
    {
        if (instance == null) return false;
        instance.Refresh();
        return true;
    }

    /// <summary>Speeds up the rest of this battle.</summary>
    public static void SetTempSpeedUp(int speed)
    {
        const float tolerance = 0.001f;
        if (instance == null || instance.level >= speed || KestTimeScaleManager.gameTimeScale >= timeSpeed[speed] - tolerance) return;
        instance.Apply(speed);
    }

    private void Refresh()
    {
        privilege = QXWorldData.playerBase.level >= ConfigMisc._.BattlePlaySpeedLevel;
        if (!privilege)
        {
            icon.color = text.color = Color.grey;
            foreach (var speed in new[] { QXOption.battlePlaySpeedBattleQX, QXOption.battlePlaySpeedCruise })
                if (speed != 0) speed.value = 0;
        }
        Apply(level);
    }

    private void Apply(int speed)
    {
        KestTimeScaleManager.gameTimeScale = timeSpeed[speed];
        text.text = $"x{timeSpeed[speed].ToString("f1", Numbers.culture)}";
    }

    public void OnClick()
    {
        if (!privilege)
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIError, 1);
            var hint = KestLocalization.FormatSceneType("Msg", "BattlePlaySpeedLevelRequire", ConfigMisc._.BattlePlaySpeedLevel);
            KestPopupTextWindow.ShowMsg(hint, KestPopupWindowHelper.GetPopupScreenPoint(sceneObject.uiRect!, Vector2.zero, 0), hintTime);
            return;
        }
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick, 1);
        level.value = (level + 1) % levelsToChoose;
        Apply(level);
        SystemOptionHelper.ApplyDisplayEffectLevel(isBattleVS);
    }
}
