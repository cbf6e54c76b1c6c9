/*
 * Puts a lane's base into the battle as a unit whose damage is taken off the hull in baseHull.
 * Init must come before destroyed or TakeDamage is used, since both read that hull; it also mounts
 * the turret. While the turret lives, regionCollider stays off, and OnStep switches it on once the
 * turret is dead or was never made. LockTurretShield hands the lock on to the living turret, which
 * then takes a reduced share of damage.
 */
namespace Game;

/// <summary>The base on one lane; its hit points are those of the hull that it belongs to.</summary>
public class SimpleUnitBase : SimpleUnit
{
    public SimpleUnitTurret? turret;
    public BaseHull baseHull = null!;
    public Collider? regionCollider;

    /// <summary>The last lock that it was told.</summary>
    public bool _isLock = true;

    public bool destroyed => baseHull.curHp < 1;

    private bool isGuarded => turret != null && turret.isAlive;

    protected override void OnCreate() => regionCollider = sceneObject.Get<Collider>();

    public virtual void Init(BaseHull baseHull, PlayerData player, string turretName, int level, int star, int channel)
    {
        Valid();
        this.channel = channel;
        this.baseHull = baseHull;
        foreach (var point in sceneObject.children.Where(child => child.name.StartsWith("TurretPoint")).ToList())
            turret = MakeTurret(point, player, turretName, level, star, channel);
        // Matches the unlocked state that MakeTurret gives the turret, so a first
        // LockTurretShield(true) counts as a change and isn't skipped.
        _isLock = false;
    }

    private SimpleUnitTurret? MakeTurret(SceneObject point, PlayerData player, string turretName, int level, int star, int channel)
    {
        var unit = UnitManager.CreateSimpleUnitNoReg(player, turretName, level, star, UnitHideFlag.Normal);
        // A unit of another class and a turret with isError set both fail here; the unit is freed
        // and the base stays unguarded.
        if (unit is not SimpleUnitTurret { isError: false } made)
        {
            KestLog.Error($"{turretName} is no turret");
            unit.ForceFree();
            return null;
        }
        made.sceneObject.SetParent(point, keepWorld: false);
        made.sceneObject.localPosition = default;
        made.sceneObject.angles = new Vector3(0, 0, 180);
        made.Invincible(false, 1);
        made.Valid();
        if (regionCollider != null) regionCollider.enabled = false;
        made.sceneObject.Add<QXUnitAI_Turret>().Init(player.playerId, channel);
        return made;
    }

    /// <summary>The base can be hit itself once its turret is gone.</summary>
    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        if (regionCollider != null && !isGuarded) regionCollider.enabled = true;
        base.OnStep();
    }

    public override void TakeDamage(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow,
        IDamageSource? damageSource)
    {
        if (!Common.isInBattle || !isAlive || destroyed) return;
        var realDamage = AttackCalc.DamageOnUnit(this, attacker, target, attackFromPos, info, crit, damage, overflow, damageSource);
        if (realDamage == 0) return;
        // A negative result leaves the timer alone but still goes through AfterDamage.
        if (realDamage > 0) m_RTimer = ConfigBattleCalc.unitRecoveryStopOnDamage;
        baseHull.curHp = AfterDamage(baseHull.curHp, realDamage);
        // Hits on a destroyed base return at the top, so further hits on the wreck credit no kill.
        if (destroyed) CreditKill(attacker);
    }

    public void LockTurretShield(bool isLock, int missionId)
    {
        if (isLock == _isLock) return;
        _isLock = isLock;
        if (isGuarded) turret!.Invincible(isLock, missionId);
    }
}
