using System.Xml;

namespace Game;

/// <summary>Base of weapons that fire several bullets from each fire point, side by side and in a fan.</summary>
public abstract class MultiShooter : WeaponNormal
{
    /// <summary>Seconds from the first to the last bullet of a burst.</summary>
    protected float shootDuration = 0.2f;

    private float shootPointSpace = 10;

    /// <summary>Degrees between two bullets of a burst.</summary>
    private float shootPointAngleSpace;

    public override int attackCount => infoAttackCount * _firePoints.Count;
    public override int attackCountChar => (_weaponInfo?.attackCountChar ?? 0) * _firePoints.Count;

    /// <summary>Seconds between two bullets of a burst.</summary>
    protected float interval => infoAttackCount < 2 ? shootDuration : shootDuration / (infoAttackCount - 1);

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        shootDuration = KestXmlUtils.ReadAttrFloat(info, "shootDuration", shootDuration);
        shootPointSpace = KestXmlUtils.ReadAttrFloat(info, "shootPointSpace", shootPointSpace);
        shootPointAngleSpace = KestXmlUtils.ReadAttrFloat(info, "shootPointAngleSpace", shootPointAngleSpace);
    }

    /// <summary>No two bullets of a burst leave in the same frame.</summary>
    protected virtual bool isOneAFrame => true;

    /// <summary>Plans the burst of one fire point.</summary>
    protected void PlanBurst(int firePoint, float delay)
    {
        var step = interval;
        for (var i = 0; i < infoAttackCount; i++) Plan(firePoint, delay + step * i, frames: isOneAFrame ? i : 0, number: i);
    }

    protected override void ShootPlanned(int firePoint, int number)
    {
        var place = number - infoAttackCount / 2;
        ShootAside(firePoint, MathF.Max(shootPointAngleSpace, 0) * place, shootPointSpace * place);
    }

    /// <summary>One bullet, turned clockwise and pushed to the right. Only the first fire point is heard.</summary>
    protected void ShootAside(int firePoint, float turn, float aside)
    {
        if (firePoint == 0) PlayFireSound();
        var point = _firePoints[firePoint];
        FireBullet(firePoint, KestDir2D.Rotate(point.up, -turn), point.position + sceneObject.right * aside);
    }
}
