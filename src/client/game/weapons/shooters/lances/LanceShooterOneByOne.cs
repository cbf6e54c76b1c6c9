using System.Xml;

namespace Game;

/// <summary>
/// Lights one lance after the other. The weapon waits only for the next lance, so it cools down while the last one burns.
/// </summary>
public sealed class LanceShooterOneByOne : LanceShooter
{
    private readonly FirePointCursor cursor = new();

    public override int attackCount => 1;

    private AppointLance? next => battery.lances.Length > 0 ? battery.lances[cursor.index] : null;

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        cursor.Load(info);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        cursor.Reset();
    }

    protected override bool FireImp()
    {
        if (battery.lances.Length == 0) return false;
        var hasFired = Light(cursor.index);
        cursor.MoveOn(battery.lances.Length);
        return hasFired;
    }

    protected override bool IsCastingBreakOff() => next == null || !next.inAttack;
    protected override Unit? GetCurTarget() => next.Living()?.target;
    protected override void StopFireImp() => next.Living()?.EndAttack();
}
