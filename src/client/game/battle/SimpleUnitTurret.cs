namespace Game;

/// <summary>The turret of a lane base.</summary>
public class SimpleUnitTurret : SimpleUnit
{
    /// <summary>Counts down to the next skill point that turrets earn; shared by all.</summary>
    public static int skillPoinGetCounter;

    public bool invincible;
    public bool techLevelGotten;
    public int techLevel;
    public bool isDamageByDown = true;
    public int missionId = 1;

    public static void ClearSkillPointGetCounter() => skillPoinGetCounter = EngineRandom.Range(3, 6);
    public void Invincible(bool yes, int missionId) => throw new NotImplementedException();
}
