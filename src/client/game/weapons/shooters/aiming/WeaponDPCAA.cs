using System.Xml;

namespace Game;

/// <summary>Base of weapons that attack for a while and turn on simple units too.</summary>
public abstract class WeaponDPCAA : WeaponDPC
{
    private readonly VirtualAim aim;

    protected WeaponDPCAA() => aim = new VirtualAim(this);

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        aim.Load(info);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        aim.Reset();
    }

    protected override void _Update_Simple() => aim.Update();
}
