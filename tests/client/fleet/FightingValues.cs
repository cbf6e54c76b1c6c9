namespace ClientTests;

/// <summary>All numbers with which something fights, to compare them before and after a purchase.</summary>
internal static class FightingValues
{
    /// <summary>The hull comes first.</summary>
    internal static List<float> Of(Unit ship)
    {
        List<float> values =
        [
            ship.hp, ship.hpRps, ship.defence, ship.dodge, ship.engine.moveSpeed, ship.powerSupply, .. ship.resistanceList.resistanceList,
        ];
        if (ship.shield != null) values.AddRange([ship.shield.hp, ship.shield.defence, ship.shield.rps]);
        foreach (var armor in ship.sceneObject.GetAllInChildren<Armor>()) values.AddRange([armor.armor, armor.armorHp, armor.armorRps]);
        foreach (var weapon in ship.sceneObject.GetAllInChildren<Weapon>())
        {
            values.AddRange([weapon.fireRate, weapon.duration, weapon.cooldown, weapon.attackCount]);
            values.AddRange(Of(weapon.attackInfo!));
        }
        foreach (var skill in ship.skillList.skills) values.AddRange(OfSkill(skill));
        return values;
    }

    /// <summary>The cooldown comes first.</summary>
    internal static List<float> Of(BaseSkill skill) =>
        [skill.attr.cooldown, .. OfSkill(skill), .. skill.infoSkill.isAttack ? Of(SkillAttackInfoLoader.LoadAttackInfo(skill)) : []];

    private static IEnumerable<float> OfSkill(Skill skill)
    {
        // Hits take whole numbers.
        var own = skill.attr.attr.Where(entry => entry.Key != "cooldown").Select(entry => entry.Key == "attack" ? (int)entry.Value : entry.Value);
        return MadeBy(skill) is { } made ? [.. own, .. OfMade(made)] : own;
    }

    /// <summary>A unit that the skill makes, with what its maker gives to it.</summary>
    private static SimpleUnit? MadeBy(Skill skill)
    {
        var (info, maker) = (skill.attr.info, skill.unit!);
        if (info.GetStr("unitName") is { Length: > 0 } built)
            return UnitManager.CreateSimpleUnitByCreator(maker.player, built, skill.level, skill.star, maker, false);
        if (info.GetStr("unitSummonSubType") is { Length: > 0 } kind)
            return UnitManager.CreateSimpleUnitSummoned(maker.player, $"Human_{kind}", maker.level, skill.part!.star, maker);
        return null;
    }

    private static List<float> OfMade(Unit made)
    {
        var values = Of(made);
        // Out of the pool it would come back with the values of today.
        made.unmanager = true;
        made.ForceFree();
        return values;
    }

    private static IEnumerable<float> Of(AttackInfo attack) =>
    [
        attack.attack, attack.critProb, attack.critProb > 0 ? attack.critAttackAddPercent : 0,
        attack.defencePenetration, attack.armorPenetration, attack.resistancePenetration,
    ];
}
