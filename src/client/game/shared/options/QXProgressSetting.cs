namespace Game;

/// <summary>What the player has seen once and is not shown again; kept in the save slot of the account.</summary>
public sealed class QXProgressSetting
{
    private const string fileName = nameof(QXProgressSetting);

    public bool firstPlay = true;
    public bool getFirstReward;
    public bool driverGiveupMsgShown;
    public bool talentTechResetMsgShown;
    public bool customUnitSPResetMsgShown;
    public bool endlessDialogShown;
    public bool partResolveConfirmNormalDisable;

    static QXProgressSetting() => Engine.OnReset(() => instance = new());

    public static QXProgressSetting instance { get; private set; } = new();

    /// <summary>Without a file that can be read the player has seen nothing.</summary>
    public static void Load()
    {
        var saved = KestXmlSavingFile.Exists(fileName) ? KestXmlSavingFile.LoadData<QXProgressSetting>(fileName) : null;
        instance = saved ?? new();
    }

    public static void Save() => KestXmlSavingFile.SaveIfPossible(instance, fileName);
}
