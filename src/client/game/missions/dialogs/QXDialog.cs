using System.Xml.Serialization;

namespace Game;

/// <summary>The story dialogs, and the moments to which they belong.</summary>
[XmlRoot("QXDialog")]
public sealed class QXDialog
{
    [XmlElement("Stage")] public List<QXDialogStage> stages = [];

    static QXDialog() => Engine.OnReset(() => instance = null);

    public static QXDialog? instance { get; private set; }

    /// <summary>Reads them in the language of an open bundle.</summary>
    public static bool Load(KestAssetBundleInfo bundle) =>
        Use(KestResourceManager.instance!.abLoader!.LoadXmlData<QXDialog>(bundle, "Dialog"));

    /// <summary>Reads those that came with the game.</summary>
    public static bool LoadFromResources() =>
        Use(KestResourceLoad.LoadXmlData<QXDialog>($"{KestLocalization.langRootDir}/{KestLocalization.langFileName}/Dialog"));

    internal static bool Use(QXDialog? loaded)
    {
        instance = loaded;
        if (loaded is null)
        {
            KestLog.Error("QXDialog Init fail(null)");
            return false;
        }
        foreach (var stage in loaded.stages)
            if (!Prepare(stage)) break;
        return true;
    }

    private static bool Prepare(QXDialogStage stage)
    {
        if (stage.dialogItems.Count == 0) KestLog.Error($"QXDialog Init:{stage.name} has no dialog");
        try
        {
            foreach (var item in stage.dialogItems)
            {
                item.name = Written(item.name);
                item.content = Written(item.content);
            }
            return true;
        }
        catch (Exception error)
        {
            KestLog.Error($"QXDialog Init fail:{stage.name}:{error.Message}:{error.StackTrace}");
            return false;
        }
    }

    private static string Written(string text) => KestLocalization.SelfRefTrans(KestLocalization.RichTextTransHyper(text));

    /// <summary>The first stage for a moment; none when the player has seen it and it is shown only once.</summary>
    public static QXDialogStage? Find(QXDialogCondition condition, int param)
    {
        var found = instance?.stages.Find(stage => stage.condition == condition && stage.conditionParam == param);
        var isSpent = found is { oneTimeOnly: true } && QXWorldData.userState.dialog.Contains(found.name);
        return isSpent ? null : found;
    }
}
