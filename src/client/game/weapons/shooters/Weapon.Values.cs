/*
 * Gives a weapon its numbers each time the unit recalculates, with one entry for parts and one for
 * simple units. Both set the part and the unit, have the WeaponInfo read its fixed values once,
 * then load the attributes that can change into the weapon and its _attackInfo. Prepare follows,
 * since effects, attack copies and unit callbacks build on those results. Each entry ends by
 * choosing what turns and what finds targets.
 */
using System.Xml;

namespace Game;

/// <content>Gets its values when the unit recalculates.</content>
public abstract partial class Weapon
{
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
        // Before the first calculation there is nothing to adjust; that calculation applies the
        // choice of distance itself.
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
        // Needs the fixed values from the call above, and must run before Prepare, where _LoadInfo
        // of a cooldown weapon draws its first delay from the cooldown set here.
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
        // The hull turns here, not the weapon, so the pause after a shot goes to it; without a
        // hull FireRotateStopCD does nothing.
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
        // Removing before adding keeps one subscription however often the unit recalculates;
        // removing an absent handler does nothing.
        _myUnit.buffList.onBuffChange -= OnBuffChange;
        _myUnit.buffList.onBuffChange += OnBuffChange;
    }

    private void CreateFireEffects(Model model)
    {
        // Built once and kept. The list follows the order of the fire points, with null where no
        // effect is named, because PlayFireEffect looks it up by the fire point's index.
        _fireEffects ??= [.. _firePoints.Select(point => CreateFireEffect("Fire", fireEffect, model, point))];
        if (_fireGuidingEffects is not null) return;
        _fireGuidingEffects = [.. _firePoints.Select(point => CreateFireEffect("FireGuiding", fireGuidingEffect, model, point))];
        foreach (var effect in _fireGuidingEffects)
            if (effect != null) effect.SetDuration(0, fireGuildingEffectTime);
    }

    private static Effect? CreateFireEffect(string type, string subName, Model model, SceneObject point) =>
        subName == "" ? null : EffectManager.CreateAttachEffect(type, subName, model, point, default, 1, Vector3.zero);
}
