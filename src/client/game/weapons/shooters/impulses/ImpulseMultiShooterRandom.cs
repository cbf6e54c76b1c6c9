using System.Xml;

namespace Game;

/// <summary>Each firing lets every fire point strike several times, each in a rhythm of its own.</summary>
public sealed class ImpulseMultiShooterRandom : ImpulseWeapon
{
    private const float longestDelay = 0.5f;
    private const float shortestInterval = 0.7f;

    /// <summary>A burst takes at least so many seconds for each of its strikes.</summary>
    private const float timeForOne = 0.5f;

    private float shootDuration = 2;

    public override int attackCount => infoAttackCount * _firePoints.Count;
    public override int attackCountChar => (_weaponInfo?.attackCountChar ?? 0) * _firePoints.Count;

    protected override bool isReadyAtOnce => true;

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        shootDuration = MathF.Max(KestXmlUtils.ReadAttrFloat(info, "shootDuration", shootDuration), infoAttackCount * timeForOne);
    }

    protected override bool FireImp()
    {
        if (!canFire) return true;
        var interval = MathF.Max(shootDuration / Math.Max(infoAttackCount - 1, 1), shortestInterval);
        for (var point = 0; point < _firePoints.Count; point++)
        {
            var delay = EngineRandom.Range(0, longestDelay);
            for (var i = 0; i < infoAttackCount; i++) Plan(point, delay + interval * i, frames: 1);
        }
        return true;
    }

    protected override void ShootPlanned(int firePoint, int number)
    {
        Strike(firePoint, plannedTarget!);
        if (firePoint == 0 && plannedTarget != null && plannedTarget.isAlive) PlayBeamSound();
    }
}
