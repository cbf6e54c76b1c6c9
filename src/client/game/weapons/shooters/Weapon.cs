using System.Xml;

namespace Game;

/// <summary>Makes a part or a simple unit shoot: aims, and runs its firing cycle.</summary>
public abstract class Weapon : PartImp
{
    private const float simpleUnitRange = 180;

    /// <summary>The speed of what needs no time for its way.</summary>
    protected const float atOnce = 9999;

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

    /// <summary>What scripts add to the range; the other fields that end in "BuffAdd" are theirs too.</summary>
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

    /// <summary>Stops the turning of the weapon itself, or of a simple unit's hull.</summary>
    public Action<float>? _setRotateCDCall;

    public IWeaponTargetFinder? _weaponTargetFinder;
    public IUnitTargetFinder? _unitTargetFinder;
    public Slot? _slot;
    public float _rotateCDTimer;
    private bool _init;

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

    /// <summary>The middle of the arc in which it can turn, as a heading in the world.</summary>
    public virtual float weaponSlotRotate => _isOnSimpleUnit || _slot == null ? _myUnit!.rotateZ : _slot.rotate + _myUnit!.rotateZ;

    /// <summary>The width of that arc.</summary>
    public virtual float weaponSlotRotateRange => _isOnSimpleUnit || _slot == null ? simpleUnitRange : _slot.range;

    /// <summary>Advances the firing cycle by one frame.</summary>
    protected abstract void _UpdateFire();

    /// <summary>Reads what the class has of its own in the table.</summary>
    protected virtual void _LoadInfo(XmlElement? info) { }

    protected override void OnCreate()
    {
        foreach (var child in sceneObject.children)
            if (child.name.StartsWith("FirePoint", StringComparison.Ordinal)) _firePoints.Add(child);
    }

    protected override void OnStart()
    {
        OnBuffChange();
        _init = true;
    }

    protected override void OnEnable()
    {
        _fireMode = FireControl.Release;
        _rotateCDTimer = 0;
        _aimDstDir = default;
        if (_attackInfoBuffed is not null) _attackInfoBuffed.targetLocked = null;
        if (_init) OnBuffChange();
    }

    protected override void OnDestroy()
    {
        _weaponTargetFinder?.OnDelete();
        if (_myUnit == null) return;
        _myUnit.RegFire(Fire, false);
        _myUnit.RegAimTo(AimTo, false);
        _myUnit.buffList.onBuffChange -= OnBuffChange;
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause || _myUnit == null || !_myUnit.isAlive || !_myUnit.hideFlagBattleEnable) return;
        _rotateCDTimer = MathF.Max(_rotateCDTimer - Time.step, 0);
        if (!_isOnSimpleUnit) _Update_Part();
        else if (_myUnit.isForbidWeapon) _fireMode = FireControl.Release;
        else _Update_Simple();
        _UpdateFire();
    }

    /// <summary>A part's weapon looks for its own target and fires while it is aimed.</summary>
    protected virtual void _Update_Part()
    {
        _fireMode = FireControl.Release;
        if (_myUnit!.isForbidWeapon || _weaponTargetFinder is null) return;
        var target = _myUnit.targetLocked != null ? _weaponTargetFinder.Set(_myUnit.targetLocked) : _weaponTargetFinder.Find();
        if (target == null || !target.isAlive || !_weaponTargetFinder.RotateToTarget(_rotateCDTimer > 0 ? 0 : rotateSpeed)) return;
        _fireMode = FireControl.Hold;
        _attackInfoBuffed!.targetLocked = target;
    }

    /// <summary>The weapon of a simple unit fires when the unit is told to and faces its target.</summary>
    protected virtual void _Update_Simple()
    {
        if (_fireMode == FireControl.Release) return;
        var target = simpleUnitTarget;
        if (target != null && !_unitTargetFinder!.CanFire()) _fireMode = FireControl.Release;
        else _attackInfoBuffed!.targetLocked = target;
    }

    /// <summary>What the unit aims at, if it is a simple one.</summary>
    internal Unit? simpleUnitTarget => _unitTargetFinder?.GetTarget();

    /// <summary>Lets the buffs of the unit change the attack anew.</summary>
    public virtual void OnBuffChange()
    {
        if (_myUnit == null || !_myUnit.hideFlagBattleEnable || _attackInfo is null || _attackInfoBuffed is null) return;
        _attackInfo.MiniCopyTo(_attackInfoBuffed);
        _myUnit.buffList.OnCalcAttackInfo(_attackInfo, _attackInfoBuffed);
    }

    public virtual void Fire(FireControl fire) => _fireMode = fire;
    public virtual void AimTo(Vector3 dir) => _aimDstDir = dir;

    /// <summary>Lets a bullet leave a fire point.</summary>
    protected void FireBullet(int firePoint, Vector3 direction) => FireBullet(firePoint, direction, _firePoints[firePoint].position);

    protected void FireBullet(int firePoint, Vector3 direction, Vector3 position)
    {
        BulletManager.CreateBullet(bulletType, direction, position, _myUnit!, _attackInfoBuffed!);
        PlayFireEffect(firePoint);
    }

    /// <summary>The unit that the next shot is meant for.</summary>
    protected Unit? lockedTarget => _attackInfoBuffed!.targetLocked;

    /// <summary>Null without a target.</summary>
    protected static Vector3? DirectionTo(Unit? target, SceneObject from) =>
        target != null ? ((target.position - from.position) with { z = 0 }).normalized : null;

    protected static void PlayFireSound() => QXAudioPlayer.Play(QXAudio.FireNormal, loop: false, 1);

    protected internal void PlayFireEffect(int firePoint)
    {
        if (_fireEffects?[firePoint].Living() is { } effect) effect.Play("");
    }

    public void FireRotateStopCD(float seconds) => _setRotateCDCall?.Invoke(seconds);

    public void FireRotateStopCD()
    {
        if (fireRotateStopCD > 0) FireRotateStopCD(fireRotateStopCD);
    }

    public void SetRotateCDCall(float seconds) => _rotateCDTimer = seconds;

    public virtual void MC_WriteInfoText(PartInfoCollector collector) => _weaponInfo?.ToInfoText(this, collector, showFireDistance: true);

    /// <summary>Gives an object a weapon of this class, or one that never fires when there is no such class.</summary>
    public static Weapon Create(SceneObject on, string className)
    {
        if (ClassRegistry<Weapon>.Find(className) is { } type) return (Weapon)(on.Get(type) ?? on.Add(type));
        KestLog.Info("Create weapon fail : " + className);
        return on.GetOrAdd<WeaponNone>();
    }

    /// <summary>Ships that are only shown have no use for beams.</summary>
    protected bool isInBattle => _myUnit != null && _myUnit.hideFlagBattleEnable;

    /// <summary>Makes a beam or flame on each of the first fire points; null stands for one that can't be made.</summary>
    protected T?[] Mount<T>(string defaultType, int count, Action<T> init) where T : Component
    {
        if (bulletType == "") bulletType = defaultType;
        var mounted = new T?[Math.Min(count, _firePoints.Count)];
        for (var i = 0; i < mounted.Length; i++)
        {
            mounted[i] = MountOn<T>(_firePoints[i]);
            if (mounted[i] != null) init(mounted[i]!);
        }
        return mounted;
    }

    /// <summary>Puts beams on the weapon, which strike without a flight.</summary>
    protected internal T?[] MountBeams<T>(string defaultType, int count, Action<T> init) where T : Component
    {
        _attackInfo!.bulletSpeed = atOnce;
        return Mount(defaultType, count, init);
    }

    private T? MountOn<T>(SceneObject point) where T : Component
    {
        if (typeof(T).IsAssignableTo(typeof(IBulletFix))) return BulletManager.CreateBulletFix(bulletType, _myUnit, point) as T;
        if (BulletManager.CreateUnmanaged(bulletType, _myUnit) is not { } place) return null;
        place.SetParent(point, keepWorld: false);
        (place.localPosition, place.localAngles) = (new Vector3(0, 0, -1), Vector3.zero);
        return place.Get<T>();
    }

    /// <summary>The locked target while it lives.</summary>
    protected internal Unit? liveTarget => lockedTarget.Living() is { isAlive: true } target ? target : null;

    protected static void PlayBeamSound(QXAudio sound = QXAudio.FireLance) => QXAudioPlayer.Play(sound, loop: false, 1);

    /// <summary>Reads what is fixed for the weapon of a part.</summary>
    public void LoadWeaponInfo()
    {
        if (_weaponInfo is not null) return;
        _weaponInfo = new WeaponInfo();
        _weaponInfo.LoadInfo(name, this);
    }

    /// <summary>Reads the values of a simple unit's weapon.</summary>
    public void LoadWeaponInfoSimpleUnit(string unitName, DefenceType defenceType)
    {
        if (_weaponInfo is not null) return;
        _weaponInfo = new WeaponInfo();
        _weaponInfo.LoadInfoSimpleUnit(unitName, this, defenceType);
    }

    /// <summary>Follows the unit's choice between its two attack distances.</summary>
    public void ReloadAttackDistance(Unit unit)
    {
        if (_weaponInfo is null || _attackInfo is null) return;
        _weaponInfo.ReloadFireDistance(this, unit, _attackInfo);
        foreach (var copy in (ReadOnlySpan<AttackInfo?>)[_attackInfoBuffed, _attackInfoAE])
            if (copy is not null) copy.bulletDistance = _attackInfo.bulletDistance;
    }

    public void MC_CalAttributeAtPart()
    {
        _part = sceneObject.Get<Part>()!;
        _slot = _part.slotPlug;
        _myUnit = _part.unit;
        _isOnSimpleUnit = false;
        _attackInfo ??= new AttackInfo();
        LoadWeaponInfo();
        _weaponInfo!.Load(_part, this, _myUnit, _attackInfo);
        Prepare(PartDefine.GetInfo(name), _part.model);
        _setRotateCDCall = SetRotateCDCall;
        _weaponTargetFinder?.OnDelete();
        _weaponTargetFinder = TargetFinders.ForWeapon(PartDefine.GetWeaponTargetFinder(name));
        _weaponTargetFinder?.OnNew(_myUnit, sceneObject, this);
    }

    public void MC_CalAttributeAtUnit()
    {
        _part = sceneObject.Get<Part>()!;
        _myUnit = sceneObject.Get<Unit>()!;
        _isOnSimpleUnit = true;
        _attackInfo ??= new AttackInfo();
        LoadWeaponInfoSimpleUnit(_myUnit.unitName, _myUnit.defenceType);
        _weaponInfo!.LoadSimpleUnit(_myUnit.unitName, this, _myUnit, _attackInfo);
        Prepare(SimpleUnitDefine.GetInfoWeapon(_myUnit.unitName), _myUnit.model);
        var hull = _myUnit.mainFrame;
        _setRotateCDCall = hull == null ? null : hull.SetRotateCDCall;
        _unitTargetFinder = hull == null ? null : hull.unitTargetFinder;
    }

    /// <summary>What follows the statistics on every kind of unit.</summary>
    private void Prepare(XmlElement? info, Model? model)
    {
        _LoadInfo(info);
        if (model != null) CreateFireEffects(model);
        fireDistanceBuffAdd = 0;
        cooldownBuffAdd = 0;
        durationBuffAdd = 0;
        fireRateBuffAdd = 0;
        _attackInfo!.srcPart = _part;
        _attackInfo.srcSkill = null;
        _attackInfo.GenInfoWithTypeOrgin();
        _attackInfoBuffed = _attackInfo.infoBuffed;
        _attackInfoAE = _attackInfo.infoAE;
        if (_myUnit == null) return;
        _myUnit.RegFire(Fire, true);
        _myUnit.RegAimTo(AimTo, true);
        _myUnit.buffList.onBuffChange -= OnBuffChange;
        _myUnit.buffList.onBuffChange += OnBuffChange;
    }

    private void CreateFireEffects(Model model)
    {
        _fireEffects ??= [.. _firePoints.Select(point => CreateFireEffect("Fire", fireEffect, model, point))];
        if (_fireGuidingEffects is not null) return;
        _fireGuidingEffects = [.. _firePoints.Select(point => CreateFireEffect("FireGuiding", fireGuidingEffect, model, point))];
        foreach (var effect in _fireGuidingEffects)
            if (effect != null) effect.SetDuration(0, fireGuildingEffectTime);
    }

    private static Effect? CreateFireEffect(string type, string subName, Model model, SceneObject point) =>
        subName == "" ? null : EffectManager.CreateAttachEffect(type, subName, model, point, default, 1, Vector3.zero);
}
