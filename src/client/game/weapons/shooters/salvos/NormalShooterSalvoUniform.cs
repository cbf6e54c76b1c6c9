using System.Xml;

namespace Game;

/// <summary>Each firing is a salvo from all fire points, one after the other.</summary>
public class NormalShooterSalvoUniform : WeaponNormal
{
    /// <summary>Seconds from the first to the last shot of a salvo.</summary>
    protected float shootDuration = 0.1f;

    public override int attackCount => _firePoints.Count;

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        shootDuration = KestXmlUtils.ReadAttrFloat(info, "shootDuration", shootDuration);
    }

    protected override bool FireImp()
    {
        PlanEvenly(shootDuration, order: null);
        return true;
    }

    protected override void ShootPlanned(int firePoint, int number) => ShootAhead(firePoint);
}
