/*
 * Turns each lance to the target before lighting it, and OnStep goes on turning it while it burns
 * or fades. The LanceBattery holds the lances, and _lastTargetPos keeps the latest aim, which all
 * of them share.
 */
namespace Game;

/// <summary>A weapon whose lances follow their target wherever the ship faces.</summary>
public sealed class LanceShooterAA : WeaponDPCAA
{
    private readonly LanceBattery battery;
    private Vector3 _lastTargetPos;

    public LanceShooterAA() => battery = new LanceBattery(this);

    protected override void OnStart()
    {
        if (!isInBattle) return;
        battery.Mount();
        base.OnStart();
    }

    protected override bool FireImp()
    {
        if (liveTarget == null) return false;
        var hasFired = false;
        for (var i = 0; i < battery.lances.Length; i++)
        {
            // Pointing comes first, so that the lance already faces the target when its attack
            // begins.
            battery.lances[i].Living()?.PointAt(liveTarget.position);
            hasFired |= battery.Offer(i);
        }
        if (!hasFired) return false;
        _lastTargetPos = liveTarget.position;
        PlayBeamSound();
        return true;
    }

    protected override bool IsCastingBreakOff() => !battery.isBurning;
    protected override Unit? GetCurTarget() => battery.target;
    protected override void StopFireImp() => battery.End();

    protected override void OnStep()
    {
        base.OnStep();
        foreach (var lance in battery.lances)
        {
            if (lance == null) continue;
            // Only a burning lance renews the position; one that is fading keeps pointing at the
            // last place known.
            if (lance.inAttack) _lastTargetPos = lance.target!.position;
            if (lance.inAttack || lance.inDisapper) lance.PointAt(_lastTargetPos);
        }
    }
}
