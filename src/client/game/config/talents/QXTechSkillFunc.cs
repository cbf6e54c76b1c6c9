/*
 * Brings the skills of a part in line with the techs its player has learnt. Init filters by
 * player, unit type and part type, AddByHull picks the skill that belongs to the hull class, and
 * Set adds or deletes it. Since lost techs take their skill away again, Init can be run anew on a
 * part.
 */
namespace Game;

/// <summary>Gives simple units the skills that learnt techs unlock.</summary>
public static class QXTechSkillFunc
{
    private const string attackUpWithTime = "TechAttackUpWithTime";

    /// <summary>Adds the tech skills to a part, or takes them away when their tech isn't learnt.</summary>
    public static void Init(PlayerData player, Unit unit, Part part)
    {
        // Returns before anything is deleted, so the part keeps whatever skills it has.
        if (player.playerId == -1 || player.talentTech is not { } techs) return;
        if (part.partType == PartType.SimpleUnit && unit.unitType == UnitType.Ship) AddByHull(techs, unit, part);
        if (unit.unitType is UnitType.Ship or UnitType.SuperShip or UnitType.Building)
            Set(part, attackUpWithTime, techs.GetTech(QXTalentTechType.CommonTurretGetSkillPoint));
    }

    private static void AddByHull(DataTalentTechList techs, Unit unit, Part part)
    {
        switch (unit.defenceType)
        {
            // The guarded case has to stand before the plain Light one, which then catches level 0
            // and deletes the skill.
            case DefenceType.Light when techs.GetTech(QXTalentTechType.CommonReinforceLight) >= 1:
                part.skillInfoList.AddForShow("Tech3Penetrate", part, TalentTechCharProvider.Remark());
                break;
            case DefenceType.Light:
                part.skillInfoList.Delete("Tech3Penetrate");
                break;
            case DefenceType.Middle:
                Set(part, "TechMissileShooter", techs.GetTech(QXTalentTechType.CommonReinforceMiddle));
                break;
            case DefenceType.Heavy:
                Set(part, "TechPerseverance", techs.GetTech(QXTalentTechType.CommonReinforceHeavy));
                break;
        }
    }

    /// <summary>
    /// Only whether the level reaches 1 counts: levels 1 and 5 add the same skill with the same
    /// arguments. The check with Contain keeps a repeated Init from adding it twice.
    /// </summary>
    private static void Set(Part part, string skill, int techLevel)
    {
        if (techLevel < 1) part.skillInfoList.Delete(skill);
        else if (!part.skillInfoList.Contain(skill)) part.skillInfoList.Add(skill, 0, 0, 0, TalentTechCharProvider.Remark(), part);
    }
}
