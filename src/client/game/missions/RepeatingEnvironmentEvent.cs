namespace Game;

/// <summary>Weather that strikes again and again; its line gives interval, delay and count.</summary>
public abstract class RepeatingEnvironmentEvent(string skillName) : EnvironmentEvent(skillName)
{
    private readonly string warningKey = $"{skillName}_Start";

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        EventRounds.Read(paramStr.Split(','), 1).Start(Cast);
        KestMsgScrollManager.ShowSceneMsgWithKey(warningKey);
    }
}
