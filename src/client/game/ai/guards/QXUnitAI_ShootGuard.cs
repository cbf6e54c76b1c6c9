namespace Game;

/// <summary>Stands where it was put, turns round and fires all the time, and wears out in a given time.</summary>
public sealed class QXUnitAI_ShootGuard : QXUnitAI
{
    private const float _cycle = 0.25f;

    private float _timer;
    private int _hpReduce;

    public void InitShootGuard(float lifeDuration)
    {
        _timer = _cycle;
        _hpReduce = lifeDuration > 0 ? Numbers.Truncate(_cycle * (unit.hp / lifeDuration)) : unit.hp;
    }

    public override bool CmdUpdate_QXEnter(Cmd cmd, bool firstIn) => !isOtherUnit && CmdUpdate_Enter(cmd, firstIn);

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        StandAndFire(true);
        unit.sceneObject.angle += Time.step * unit.engine.rotateSpeed;
        _timer -= Time.step;
        if (_timer >= 0) return true;
        _timer += _cycle;
        unit.curHp = Math.Max(0, unit.curHp - _hpReduce);
        return true;
    }
}
