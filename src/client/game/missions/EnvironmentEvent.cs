namespace Game;

/// <summary>Weather in space: when the battle begins it casts one skill, which then touches the units that come.</summary>
/// <param name="skillName">Also the key of its notice.</param>
public abstract class EnvironmentEvent(string skillName, bool isAnnounced = true) : MissionEvent
{
    public Skill? eventSkill;

    public override void OnStart(QXMissionList.Mission mission, string paramStr) => Cast();

    protected void Cast()
    {
        eventSkill = EventSkills.ForEnvironment(skillName);
        eventSkill.Cast();
        if (isAnnounced) KestMsgScrollManager.ShowSceneMsgWithKey(skillName);
    }
}
