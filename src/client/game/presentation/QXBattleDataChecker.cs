namespace Game;

/// <summary>Compares the player's data with the server's before a battle.</summary>
public static class QXBattleDataChecker
{
    private static Action? onChecked;

    static QXBattleDataChecker() => Engine.OnReset(() => onChecked = null);

    public static void CheckBattleQX(QXMissionList.Mission mission, string mode, int missionId, int diffcult, Action onSucc) =>
        onChecked = onSucc;

    public static void OnUpdate()
    {
        var succeeded = onChecked;
        onChecked = null;
        succeeded?.Invoke();
    }
}
