namespace Game;

/// <summary>Keeps the hull of a unit whole while a tutorial needs it.</summary>
public sealed class BuffTutorialHpLock : Buff
{
    public bool locked = true;

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Special);

    protected override void OnUpdate()
    {
        if (locked) unitOn.curHp = unitOn.hp;
    }
}
