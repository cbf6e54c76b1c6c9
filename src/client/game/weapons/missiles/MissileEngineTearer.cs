/*
 * On its first contact it puts the buff "EngineTearer" on units within the area radius, found by a
 * circle query and passed through a filter. The hits array is shared by all instances, so its
 * content is good only within one OnContactBegin.
 */
namespace Game;

/// <summary>Tears at the engines of all ships around the place that it touches, without other damage.</summary>
public class MissileEngineTearer : Missile
{
    private static readonly Hit[] hits = new Hit[Const.CAST_HIT_CACHE_COUNT];

    /// <summary>The skill that fired it.</summary>
    public Skill? skill;

    private readonly AttackUtils.AttackRangeFilter m_Filter = new();

    /// <summary>
    /// Drops the skill so that a freed missile doesn't keep it alive.
    /// </summary>
    public override void OnFree() => skill = null;

    protected override void OnContactBegin(Contact contact)
    {
        // A second contact must not spread the buff again.
        if (collided || isFree) return;
        collided = true;
        EffectManager.CreateHitEffect(hitEffect, faction, model.color, contact.point, null);
        // The filter outlives a burst, so each one starts with it empty.
        m_Filter.Clear();
        // Entries from count on may be left over from earlier queries.
        var count = Contacts.Circle(sceneObject.position, attackInfo.aoeRadius, LayerManager.GetLayer(myUnit!).oppUnitMask, hits);
        for (var i = 0; i < count; i++)
            if (targetPick.From(hits[i]) && !IsTooLarge(targetPick.ownUnit!) && m_Filter.Test(targetPick))
                Buff.CreateAndAdd(targetPick.ownUnit, skill, "EngineTearer", BuffGetMode.Normal);
    }

    private static bool IsTooLarge(Unit unit) => unit.IsTypeUnit(UnitType.SuperShip | UnitType.Building | UnitType.Base);
}
