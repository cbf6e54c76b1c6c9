/*
 * Adds a fixed number of shield points, at the start of a cast, to each living unit of its player
 * within the radius; Mend does the work for one unit and shows the gain as text.
 */
namespace Game;

/// <summary>Mends the shields of all friends around its unit, and its own.</summary>
public class SkillMedicShield : Skill
{
    /// <summary>Shield points for each.</summary>
    [Attr("recover")] public int recover;

    [Attr("radius")] public float radius;

    protected override void OnNew() => mode = SkillMode.TriggerCast;

    protected override void OnStartCast()
    {
        base.OnStartCast();
        EffectManager.CreateEffect("MedicShield", "", unit!.style, unit.position, unit.tempEffectNode, null);
        for (var node = UnitManager.GetUnits(unit.playerId).First; node is not null; node = node.Next)
            if (node.Value.isAlive && KestDir2D.DistanceLessThan(node.Value.position, unit.position, radius)) Mend(node.Value);
    }

    private void Mend(Unit friend)
    {
        var shield = friend.shield;
        // A missing, empty-sized or full shield gets neither points nor text.
        if (shield == null || shield.hp < 1 || shield.curHp >= shield.hp) return;
        var before = shield.curHp;
        shield.curHp += recover;
        shield.Renew();
        shield.curHp = Math.Min(shield.curHp, shield.hp);
        // The text shows the real gain after the cap: from 480 of 500, a recover of 50 shows 20 if
        // Renew leaves the sum alone.
        if (shield.curHp <= before) return;
        var above = friend.position + new Vector3(0, friend.boundRadius);
        BattleTextPopManager.DrawAddShield(shield.curHp - before, friend.playerId, above, crit: false, friend.boundRadius);
    }
}
