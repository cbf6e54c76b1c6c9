/*
 * Walks the units of its own player once at the start of a cast and raises curHp of each living
 * one within the radius directly, without a buff.
 */
namespace Game;

/// <summary>Mends the hulls of all friends around its unit, but not its own.</summary>
public sealed class SkillMedic : Skill
{
    [Attr("hpRecoverPercent")] public float hpRecoverPercent;
    [Attr("radius")] public float radius;

    protected override void OnNew() => mode = SkillMode.TriggerCast;

    protected override void OnStartCast()
    {
        base.OnStartCast();
        for (var node = UnitManager.GetUnits(unit!.playerId).First; node is not null; node = node.Next)
        {
            var friend = node.Value;
            if (friend == unit || !friend.isAlive || !KestDir2D.DistanceLessThan(friend.position, unit.position, radius)) continue;
            EffectManager.CreateEffect("Medic", "", friend.style, friend.position, friend.tempEffectNode, null);
            // The share is of the full hull and the sum is capped: 20 percent of 1000 on top of
            // 900 ends at 1000.
            friend.curHp = Math.Min(friend.hp, friend.curHp + Numbers.Truncate(hpRecoverPercent / 100 * friend.hp));
        }
    }
}
