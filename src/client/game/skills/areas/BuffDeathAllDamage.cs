/*
 * On its unit's death, OnDie shows the red effect and schedules StrikeAll, which hits each unit of
 * the other player from where the dead one stands. It works only when its skill is a
 * SkillSelfBuffAttackInfo, which supplies the attack.
 */
namespace Game;

/// <summary>The death of its unit strikes every enemy on the field, after a red flash.</summary>
public sealed class BuffDeathAllDamage : Buff
{
    private const float delay = 0.3f;

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Special);

    public override void OnDie()
    {
        if (srcSkill is not SkillSelfBuffAttackInfo skill) return;
        EffectManager.CreateEffect("ScreenBlink", "Red", skill.unit!.style, Vector3.zero, null, null);
        Tweens.Call(delay, () => StrikeAll(skill.unit, skill.attackInfo)).Unscaled();
    }

    private static void StrikeAll(Unit? dead, AttackInfo attack)
    {
        if (QXBattle.isGameStop || dead == null) return;
        var pick = new TargetPick();
        // The loop runs over a copy, so a hit that changes the unit list can't break it.
        foreach (var enemy in UnitManager.GetUnits(1 - dead.playerId).ToArray())
            if (pick.From(enemy, dead.position, randomPoint: true, -1))
                attack.AttackOn(pick, dead.position, dead, attack.hitEffect, dead.faction, null);
    }
}
