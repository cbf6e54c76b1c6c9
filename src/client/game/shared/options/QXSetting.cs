namespace Game;

/// <summary>The battle that comes next, and what the player has selected on the map.</summary>
public static class QXSetting
{
    private static readonly KestPerfBool _isHard = new("QXSetting_isHard");
    private static readonly KestPerfInt _missionSelect = new("QXSetting_missionSelect");

    static QXSetting() => Engine.OnReset(() =>
    {
        missionId = 0;
        gameMode = "";
        diffcult = 0;
    });

    public static int missionId { get; set; }
    public static string gameMode { get; set; } = "";
    public static int diffcult { get; set; }

    /// <summary>The map shows the hard missions; the computer opponent plays harder.</summary>
    public static bool isHard => _isHard;

    public static int missionSelect
    {
        get => _missionSelect;
        set => _missionSelect.value = value;
    }

    public static void Load()
    {
        _isHard.Load(false);
        _missionSelect.Load(1);
    }

    public static void SetHardMode(bool isHardMode) => _isHard.value = isHardMode;
}
