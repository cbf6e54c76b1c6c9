namespace Game;

/// <summary>The first object of the first scene: once in a run it settles where content comes from and what scripts can reach.</summary>
public sealed class LuaWrapBoot : Component
{
    static LuaWrapBoot() => Engine.OnReset(() => firstInit = false);

    public static bool firstInit { get; private set; }

    protected override void OnCreate()
    {
        if (firstInit) return;
        GameMainCfg.LoadRun();
        KestURConfig.SetTargetPlatfrom("Android");
        _ = new LuaBinder();
        firstInit = true;
    }
}
