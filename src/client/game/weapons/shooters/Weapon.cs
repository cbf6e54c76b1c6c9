using System.Xml;

namespace Game;

/// <summary>Makes a part or a simple unit shoot: aims, and runs its firing cycle.</summary>
public abstract partial class Weapon : PartImp
{
    public string bulletType = "";

    /// <summary>Where shots leave the weapon.</summary>
    public readonly List<SceneObject> _firePoints = [];

    public List<Effect?>? _fireGuidingEffects;
    public List<Effect?>? _fireEffects;
    public WeaponInfo? _weaponInfo;
    public AttackInfo? _attackInfo;
    public AttackInfo? _attackInfoBuffed;
    public AttackInfo? _attackInfoAE;
    public float fireDistance;
    public float cooldown;
    public float duration;

    /// <summary>Shots a second.</summary>
    public float fireRate;

    public int infoAttackCount;

    /// <summary>Added by scripts, here and in the next three.</summary>
    public float fireDistanceBuffAdd;

    public float cooldownBuffAdd;
    public float durationBuffAdd;
    public float fireRateBuffAdd;
    public float rotateSpeed = 45;

    /// <summary>Seconds after a shot in which the weapon doesn't turn.</summary>
    public float fireRotateStopCD = 0.1f;

    public string fireEffect = "";
    public string fireGuidingEffect = "";
    public string fireAudio = "";
    public string fireGuildingAudio = "";

    /// <summary>Seconds between the start of the guiding effect and its shot.</summary>
    public float fireGuildingEffectTime = 0.15f;

    public FireControl _fireMode;
    public Vector3 _aimDstDir;
    public Part _part = null!;
    public Unit? _myUnit;
    public bool _isOnSimpleUnit;

    /// <summary>Who stops turning: the weapon itself, or the hull of a simple unit.</summary>
    public Action<float>? _setRotateCDCall;

    public IWeaponTargetFinder? _weaponTargetFinder;
    public IUnitTargetFinder? _unitTargetFinder;
    public Slot? _slot;
    public float _rotateCDTimer;

    public float fireDistanceBuffed => fireDistance + fireDistanceBuffAdd;
    public float cooldownBuffed => cooldown + cooldownBuffAdd;
    public float durationBuffed => duration + durationBuffAdd;
    public float fireRateBuffed => fireRate + fireRateBuffAdd;
    public Part part => _part;
    public AttackInfo? attackInfo => _attackInfo;
    public AttackInfo? attackInfoBuffed => _attackInfoBuffed;
    public WeaponInfo? weaponInfo => _weaponInfo;
    public int dps => _weaponInfo?.dps ?? 0;
    public int dph => _weaponInfo?.dph ?? 0;

    public abstract bool isFireReady { get; }
    public abstract bool isInAttacking { get; }
    public abstract int attackCount { get; }
    public abstract int attackCountChar { get; }
    public abstract AttackMode attackMode { get; }
    public abstract DamageMode defaulDamageMode { get; }
    public virtual float weaponSlotRotate => throw new NotImplementedException();
    public virtual float weaponSlotRotateRange => throw new NotImplementedException();

    /// <summary>Advances the firing cycle by one frame.</summary>
    protected abstract void _UpdateFire();

    protected virtual void _Update_Part() => throw new NotImplementedException();
    protected virtual void _Update_Simple() => throw new NotImplementedException();

    /// <summary>Reads what the class has of its own in the table.</summary>
    protected virtual void _LoadInfo(XmlElement? info) { }

    public virtual void OnBuffChange() => throw new NotImplementedException();
    public virtual void Fire(FireControl fire) => _fireMode = fire;
    public virtual void AimTo(Vector3 dir) => _aimDstDir = dir;

    public void FireRotateStopCD(float seconds) => _setRotateCDCall?.Invoke(seconds);

    public void FireRotateStopCD()
    {
        if (fireRotateStopCD > 0) FireRotateStopCD(fireRotateStopCD);
    }

    public void SetRotateCDCall(float seconds) => _rotateCDTimer = seconds;

    public void LoadWeaponInfo() => throw new NotImplementedException();
    public void LoadWeaponInfoSimpleUnit(string unitName, DefenceType defenceType) => throw new NotImplementedException();
    public void ReloadAttackDistance(Unit unit) => throw new NotImplementedException();

    public void MC_CalAttributeAtPart() => throw new NotImplementedException();
    public void MC_CalAttributeAtUnit() => throw new NotImplementedException();
    public virtual void MC_WriteInfoText(PartInfoCollector collector) => _weaponInfo?.ToInfoText(this, collector, true);
}
