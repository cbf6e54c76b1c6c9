using System.Xml;

namespace Game;

/// <summary>A salvo from all fire points in an order that is drawn, from a weapon that turns on simple units too.</summary>
public class NormalShooterSalvoDisorderAA : WeaponNormalAA
{
    private float shootDuration = 0.1f;
    private int[] order = [];

    public override int attackCount => _firePoints.Count;

    protected override void OnCreate()
    {
        base.OnCreate();
        order = [.. Enumerable.Range(0, _firePoints.Count)];
    }

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        shootDuration = KestXmlUtils.ReadAttrFloat(info, "shootDuration", shootDuration);
    }

    protected override bool FireImp()
    {
        PlanEvenly(shootDuration, order);
        return true;
    }

    protected override void ShootPlanned(int firePoint, int number) => ShootAhead(firePoint);
}
