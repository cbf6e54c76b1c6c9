using System.Xml;

namespace Game;

/// <summary>Each firing runs over all fire points, from the last to the first and the next time back.</summary>
public sealed class ImpulseShooterSalvoUniform : ImpulseWeapon
{
    /// <summary>Seconds from the first to the last impulse of a salvo.</summary>
    private float shootDuration = 0.4f;
    private bool isForwards;

    public override int attackCount => _firePoints.Count;

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        shootDuration = KestXmlUtils.ReadAttrFloat(info, "shootDuration", shootDuration);
    }

    protected override bool FireImp()
    {
        if (!canFire) return true;
        var last = _firePoints.Count - 1;
        for (var i = 0; i <= last; i++) Plan(isForwards ? i : last - i, shootDuration * i / Math.Max(last, 1), frames: i);
        isForwards = !isForwards;
        return true;
    }

    protected override void ShootPlanned(int firePoint, int number)
    {
        PlayBeamSound();
        Strike(firePoint, plannedTarget!);
    }
}
