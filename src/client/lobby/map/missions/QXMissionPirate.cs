namespace Game;

/// <summary>Pirates on the map of a chapter; two sets of them take turns from visit to visit.</summary>
public sealed class QXMissionPirate : Component
{
    /// <summary>The story has told of them since the game was started.</summary>
    public static bool showMB;

    /// <summary>The mission that has to be passed before the pirates come; 0 for none.</summary>
    [Authored] public int conditionMission;

    /// <summary>The pirates' set, 0 or 1.</summary>
    [Authored] public int showSub;

    static QXMissionPirate() => Engine.OnReset(() => showMB = false);

    protected override void OnStart() => Reload();

    public void Reload()
    {
        var isEarly = conditionMission > 0 && !QXWorldData.missionPass.IsPassNormal(conditionMission);
        if (isEarly || showSub != QXWorldMapMain.RandomMissionShowSub)
        {
            sceneObject.SetActive(false);
            return;
        }
        if (conditionMission > 0) sceneObject.SetActive(true);
        if (!showMB && !QXSetting.isHard) showMB = QXWorldMapMain.Tell(QXDialogCondition.WorldMapPirateAppear, -1, null);
    }
}
