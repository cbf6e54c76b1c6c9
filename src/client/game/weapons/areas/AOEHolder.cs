/*
 * Init stores the attack and its side and StartAOE spends them; AOEDemolition kills simple units
 * that carry this component.
 */
namespace Game;

/// <summary>Makes its unit release an area attack when it dies.</summary>
public class AOEHolder : Component
{
    public AttackInfo m_Info = new();
    public string aoeName = "AOE_Big";
    public int m_Faction;
    public int m_PlayerId;

    public AttackInfo attackInfo => m_Info;

    /// <summary>
    /// Copies the side once, so a unit that changes faction later keeps the old one here.
    /// </summary>
    public void Init(Skill skill)
    {
        var unit = sceneObject.Get<Unit>()!;
        m_Info = SkillAttackInfoLoader.LoadAttackInfo(skill);
        m_Faction = unit.faction;
        m_PlayerId = unit.playerId;
    }

    public void StartAOE() =>
        BulletManager.CreateAOE(aoeName, sceneObject.position, m_Info, sceneObject.Get<Unit>()!, m_Faction, m_PlayerId);
}
