using KestLua;

namespace Game;

/// <summary>A mission event that is an object of a script class; what the script doesn't tell, doesn't happen.</summary>
public sealed class MELua : MissionEvent
{
    private readonly LuaFunction? funcOnStart, funcOnUpdate, funcQuestCompleteTest, funcGetBossCount;

    /// <summary>None when the class is missing, and once the battle has stopped.</summary>
    private LuaTable? tableObject;

    public MELua(string clazz)
    {
        KestLuaClient.DoFile("MissionEvent/" + clazz);
        if ((tableObject = KestLuaClient.CreateLuaObject(clazz)) is null) return;
        (funcOnStart, funcOnUpdate) = (tableObject.GetFunction(nameof(OnStart)), tableObject.GetFunction(nameof(OnUpdate)));
        funcQuestCompleteTest = tableObject.GetFunction(nameof(QuestCompleteTest));
        funcGetBossCount = tableObject.GetFunction(nameof(GetBossCount));
    }

    public override void OnStart(QXMissionList.Mission mission, string paramStr) => Begin(funcOnStart).With(mission, paramStr).Run();
    public override void OnUpdate() => Begin(funcOnUpdate).Run();
    public override bool QuestCompleteTest(MissionQuestType type, int param) =>
        Begin(funcQuestCompleteTest).With(type, param).Result<bool>();
    public override int GetBossCount() => Begin(funcGetBossCount).Result<int>();
    public override void OnGamePause(bool pause) => tableObject?.Begin(nameof(OnGamePause)).With(pause).Run();

    public override void OnGameStop()
    {
        using var last = tableObject;
        tableObject = null;
        last?.Begin(nameof(OnGameStop)).Run();
    }

    private LuaCall Begin(LuaFunction? hook) => tableObject is null || hook is null ? default : hook.With(tableObject);
}
