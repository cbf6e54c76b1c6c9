/*
 * Spreads a burning lance from the hull it strikes to other units nearby, through a set of smaller
 * lances that OnNew makes once and later burns reuse. Attack keeps a copy of the damage data for
 * them before the base class handles the main burn. _OnAttack takes what was struck: a shield ends
 * the smaller lances, a living hull lets _SubAttack move them there and hand out idle ones.
 * EndAttack stops them with the main lance.
 */
namespace Game;

/// <summary>A lance that sprays smaller ones from the hull that it burns to the enemies around.</summary>
public sealed class AppointLanceTexSplash : AppointLanceTex
{
    /// <summary>
    /// Shared by all instances and overwritten by each search, so only the first count entries are
    /// valid, and only until the next search.
    /// </summary>
    private static readonly Hit[] near = new Hit[256];

    [Param("subCount")] private int subCount = 0;
    [Param("subType")] private string subTypeName = "";

    private readonly List<AppointLanceTex> subLance = [];
    private readonly TargetPick subPick = new();

    /// <summary>The enemies that were offered a smaller lance in this burn.</summary>
    private readonly AttackUtils.AttackRangeFilter m_Filter = new();
    private AttackInfo? subAttackInfo;

    public override void OnNew(Model model, InfoBullet infoBullet, Unit unit)
    {
        base.OnNew(model, infoBullet, unit);
        // A lance that can't be created is skipped, so the list may hold fewer than subCount.
        for (var i = 0; i < subCount; i++)
            if (BulletManager.CreateBulletFix(subTypeName, unit, sceneObject.parent) is { } sub) subLance.Add((AppointLanceTex)sub);
    }

    public override void Init(Unit unit, Weapon? weapon, AttackInfo attackInfo)
    {
        base.Init(unit, weapon, attackInfo);
        foreach (var sub in subLance) sub.Init(unit, weapon, attackInfo);
    }

    public override bool Attack(Unit target, AttackInfo attackInfo, float duration)
    {
        subAttackInfo ??= attackInfo.Copy();
        return base.Attack(target, attackInfo, duration);
    }

    public override void EndAttack()
    {
        EndSubAttacks();
        base.EndAttack();
        m_Filter.Clear();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        m_Filter.Clear();
    }

    private void EndSubAttacks()
    {
        foreach (var sub in subLance) sub.EndAttack();
    }

    protected override void _OnAttack(TargetPick pick)
    {
        if (pick.shield != null) EndSubAttacks();
        else if (pick.isAlive && target != null) _SubAttack(pick.point, LayerManager.GetLayer(target).unitMask);
    }

    private void _SubAttack(Vector3 from, int enemies)
    {
        // The smaller lances follow the struck point as it moves; a busy one must then be turned
        // again, or it would point past its target.
        foreach (var sub in subLance)
        {
            sub.sceneObject.position = from;
            if (sub.inAttack) sub.PointAt(sub.target!.position);
        }
        m_Filter.ClearNull();
        var count = Contacts.Circle(from, m_Info!.aoeRadius, enemies, near);
        foreach (ref readonly var hit in near.AsSpan(0, count))
        {
            if (!subPick.From(hit)) continue;
            var unit = subPick.ownUnit!;
            // The filter is asked last, so a special or shielded unit isn't noted as offered and
            // can still get a lance later in the burn.
            if (unit.isSpecial || unit.IsProjectByOtherShield() || !m_Filter.Test(unit)) continue;
            // With no idle lance left, the remaining hits can't be served.
            if (subLance.Find(static sub => !sub.inAttack).Living() is not { } idle) return;
            idle.PointAt(unit.position);
            idle.Attack(unit, subAttackInfo!, _duration);
        }
    }
}
