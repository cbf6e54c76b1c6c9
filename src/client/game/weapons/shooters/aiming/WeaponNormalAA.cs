using System.Xml;

namespace Game;

/// <summary>Base of weapons that fire at a rate and turn on simple units too. Their first shot is ready at once.</summary>
public abstract class WeaponNormalAA : WeaponNormal
{
    private readonly VirtualAim aim;

    protected WeaponNormalAA() => aim = new VirtualAim(this);

    protected override bool isReadyAtOnce => true;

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
