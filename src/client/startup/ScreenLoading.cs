namespace Game;

/// <summary>Changes between lobby and battles.</summary>
[OpenToRules("Leaving a battle and losing the login both load another scene")]
public static class ScreenLoading
{
    public static void LoadBattle(string battleSceneName) => Scenes.Load(battleSceneName);

    /// <summary>Stand-in: there is no first menu yet, so the player is signed in again.</summary>
    public static void GotoFirstLoading(bool async) => Boot.BeginAnew();

    /// <summary>There is no lobby yet, so the same battle begins again.</summary>
    public static void UnloadBattle() => LoadBattle(QXLobbyMain.battleScene);
}
