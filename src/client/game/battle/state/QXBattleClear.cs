namespace Game;

/// <summary>Gives back all that a battle has used, a part in each frame.</summary>
public class QXBattleClear : Component
{
    private static readonly Action[] steps = [ClearUnits, BulletManager.Clear, BuffManager.Clear, ClearEffects];

    /// <summary>The last step has run.</summary>
    public bool cleanUp;

    static QXBattleClear() => Engine.OnReset(() => instance = null);

    public static QXBattleClear? instance { get; private set; }

    protected override void OnCreate() => instance = this;

    public IEnumerator<Wait> Clear()
    {
        foreach (var step in steps)
        {
            Try(step);
            yield return Wait.frame;
        }
        cleanUp = true;
    }

    /// <summary>Everything at once, when the game has to leave in a hurry.</summary>
    public void ClearForce()
    {
        foreach (var step in steps) Try(step);
        cleanUp = true;
    }

    private static void ClearUnits()
    {
        QXBattle.QuitClear();
        foreach (var turrets in QXBattle.baseTurrets)
            foreach (var turret in turrets) Free(turret);
        foreach (var bases in QXBattle.baseUnits)
            foreach (var unit in bases) Free(unit);
        Try(BattleTextPopManager.FreeAll);
        UnitManager.Clear();
    }

    private static void Free(Unit? unit)
    {
        if (unit != null) Try(unit.ForceFree);
    }

    private static void ClearEffects()
    {
        EffectManager.Clear();
        GlobalCore.useHighSpeed = false;
        GlobalCore.attackDistance2Add = 0;
    }

    /// <summary>A step that fails doesn't keep the rest from being freed.</summary>
    private static void Try(Action step) => Guarded.Run(nameof(QXBattleClear), step);

    protected override void OnDestroy()
    {
        KestTimeScaleManager.Clear(1);
        Tweens.KillAll();
        if (ReferenceEquals(instance, this)) instance = null;
    }
}
