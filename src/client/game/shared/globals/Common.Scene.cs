namespace Game;

/// <content>Prepares a scene.</content>
public static partial class Common
{
    /// <summary>Begins a state of the game in the active scene: its texts, fresh managers, and time that runs.</summary>
    public static void InitScene(string gs, string sceneName)
    {
        gameState = gs;
        KestLocalization.sceneName = sceneName == "" ? Scenes.active.name : sceneName;
        if (gs != GameState.Loading) InitManagers();
        KestTimeScaleManager.Clear(1);
        KestPauseManager.Clear(false);
    }

    /// <summary>Lets go of what the scene before has left behind.</summary>
    internal static void ReleaseMemory()
    {
        // First the scripts, whose tables hold objects of the game.
        KestLuaClient.LuaGC();
        Memory.Release();
    }

    /// <summary>For moments in which the screen is covered though the scene goes on.</summary>
    internal static void ReleaseMemoryIfGrown()
    {
        if (!Memory.hasGrown) return;
        KestLuaClient.LuaGC();
        Memory.ReleaseUnused();
    }

    private static void InitManagers()
    {
        LayerManager.Init();
        BulletManager.Init();
        EffectManager.Init();
        UnitManager.Init();
        BuffManager.Init();
        KestGameObjectPool.Init(null);
        QualityEffectManager.Init(null);
    }
}
