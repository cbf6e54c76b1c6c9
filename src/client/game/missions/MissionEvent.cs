namespace Game;

/// <summary>One scripted piece of a mission, made from a line of its event list.</summary>
public abstract class MissionEvent
{
    /// <summary>Reads the event's line, whose first field is the name of its class.</summary>
    public virtual void OnStart(QXMissionList.Mission mission, string paramStr) { }

    public virtual void OnUpdate() { }
    public virtual bool QuestCompleteTest(MissionQuestType type, int param) => false;

    /// <summary>How many enemy bosses it will send in the whole battle.</summary>
    public virtual int GetBossCount() => 0;

    public virtual void OnGameStop() { }
    public virtual void OnGamePause(bool pause) { }
}
