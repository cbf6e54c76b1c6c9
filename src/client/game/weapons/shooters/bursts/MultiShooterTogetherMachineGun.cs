using System.Xml;

namespace Game;

/// <summary>A spray to both sides that opens in the first half of the burst.</summary>
public class MultiShooterTogetherMachineGun : MultiShooterTogether
{
    /// <summary>The width over which bullets leave beside their fire point.</summary>
    private float shootPointRange;

    /// <summary>The width of the spray in degrees.</summary>
    private float shootAngleRange = 20;

    protected override bool isOneAFrame => true;

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        shootPointRange = KestXmlUtils.ReadAttrFloat(info, "shootPointRange", shootPointRange);
        shootAngleRange = KestXmlUtils.ReadAttrFloat(info, "shootAngleRange", shootAngleRange);
    }

    protected override void ShootPlanned(int firePoint, int number)
    {
        var side = number % 2 == 0 ? 1 : -1;
        var aside = shootPointRange > 0 ? EngineRandom.Range(-shootPointRange, shootPointRange) / 2 : 0;
        ShootAside(firePoint, DrawAngle(number) * side, aside);
    }

    private float DrawAngle(int number)
    {
        var widest = shootAngleRange / 2;
        var half = infoAttackCount / 2;
        if (number < half) return EngineRandom.Range(0, widest * number / half);
        return number % 3 == 0 ? EngineRandom.Range(widest / 2, widest) : EngineRandom.Range(0, widest / 2);
    }
}
