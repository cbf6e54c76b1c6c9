/*
 * Each Update runs the build routine shared with the player's automatic building, which sends a
 * random ship once point reaches 6.
 */
namespace Game;

/// <summary>The computer opponent of a lane battle.</summary>
public class QX3PlayerAI(QX2PlayerBuilding building, BaseSkill? baseSkill, AIPreference aiPreference)
{
    public readonly QX2PlayerBuilding building = building;
    public readonly BaseSkill? baseSkill = baseSkill;
    public readonly AIPreference aiPreference = aiPreference;

    public void Update() => QXAutoBattlePlayerAI.BuildAnything(building);
}
