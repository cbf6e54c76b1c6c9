using KestLua;

namespace Game;

/// <summary>A mission event that is an object of a script class; what the script doesn't tell, doesn't happen.</summary>
public sealed class MELua : MissionEvent
{
    private readonly LuaFunction? funcOnStart, funcOnUpdate, funcQuestCompleteTest, funcGetBossCount;

    /// <summary>None when the class is missing.</summary>
    private readonly LuaTable? tableObject;

    /// <summary>Quests are judged after the battle has stopped; nothing else reaches the script then.</summary>
    private bool isStopped;

    public MELua(string clazz)
    {
        KestLuaClient.DoFile("MissionEvent/" + clazz);
        tableObject = KestLuaClient.CreateLuaObject(clazz);
        if (tableObject is null) return;
        funcOnStart = tableObject.GetFunction(nameof(OnStart));
        funcOnUpdate = tableObject.GetFunction(nameof(OnUpdate));
        funcQuestCompleteTest = tableObject.GetFunction(nameof(QuestCompleteTest));
        funcGetBossCount = tableObject.GetFunction(nameof(GetBossCount));
    }

    private LuaTable? running => isStopped ? null : tableObject;

    public override void OnStart(QXMissionList.Mission mission, string paramStr) => Begin(funcOnStart).With(mission, paramStr).Run();
    public override void OnUpdate() => Begin(funcOnUpdate).Run();
    public override bool QuestCompleteTest(MissionQuestType type, int param) =>
        funcQuestCompleteTest?.With(tableObject, type, param).Result<bool>() ?? false;
    public override int GetBossCount() => Begin(funcGetBossCount).Result<int>();
    public override void OnGamePause(bool pause) => running?.Begin(nameof(OnGamePause)).With(pause).Run();

    public override void OnGameStop()
    {
        var last = running;
        isStopped = true;
        last?.Begin(nameof(OnGameStop)).Run();
    }

    private LuaCall Begin(LuaFunction? hook) => running is null || hook is null ? default : hook.With(running);
}
