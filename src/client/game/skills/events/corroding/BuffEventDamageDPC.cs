/*
 * Drains the hull in ten small steps a second by lowering curHp directly, at a rate fixed when the
 * buff starts.
 */
namespace Game;

/// <summary>Takes three percent of the hull a second, past shield and armour.</summary>
public sealed class BuffEventDamageDPC : Buff
{
    private const int percentPerSecond = 3;
    private const int stepsPerSecond = 10;

    private float _timer;
    private int lossPerSecond;

    protected override void OnNew() => SetKind(BuffGainType.Debuf, BuffGetMode.Special);

    protected override void OnStart()
    {
        _timer = 0;
        // Both divisions drop their remainder: 1050 hit points give 10 * 3 = 30 a second, so 3 a
        // step.
        lossPerSecond = unitOn.hp / 100 * percentPerSecond;
    }

    protected override void OnUpdate()
    {
        _timer -= Time.step;
        if (_timer > 0) return;
        _timer = 1f / stepsPerSecond;
        unitOn.curHp -= lossPerSecond / stepsPerSecond;
    }
}
