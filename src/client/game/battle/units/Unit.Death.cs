namespace Game;

/// <content>Its death, and its way back into the pool.</content>
public abstract partial class Unit
{
    // A list, since combining delegates anew for each life would leave garbage.
    private readonly List<UnitDieDelegate> deathListeners = [];
    private Tween lateFree;

    public event UnitDieDelegate onDie
    {
        add => deathListeners.Add(value);
        remove => deathListeners.Remove(value);
    }

    private Action freeIfThere => field ??= () => this.Living()?.Free();

    /// <summary>Dies, unless a buff keeps it alive.</summary>
    public virtual void Die()
    {
        // The buffs that are asked may end it themselves.
        if (isDie || buffList.OnDyingCheck() || isDie) return;
        state = UnitState.Dying;
        dieTime = Time.now;
        curHp = 0;
        UnitManager.Die(this);
        if (sceneObject.Get<AOEHolder>() is { } holder) DieInArea(holder);
        else DieInExplosion();
    }

    private void DieInExplosion()
    {
        // First of all, so that the unit is freed whatever its death sets off.
        lateFree = Tweens.Call(lateFreeDelay, freeIfThere);
        using var listeners = CopyDeathListeners();
        Explode();
        buffList.OnDie();
        TellDeath(listeners.list);
        DropItems();
    }

    private void DieInArea(AOEHolder holder)
    {
        try
        {
            holder.StartAOE();
            DropItems();
            using var listeners = CopyDeathListeners();
            TellDeath(listeners.list);
            buffList.OnDie();
        }
        finally
        {
            Free();
        }
    }

    private Scratch<UnitDieDelegate> CopyDeathListeners()
    {
        var copy = Scratch<UnitDieDelegate>.Rent();
        copy.list.AddRange(deathListeners);
        return copy;
    }

    /// <summary>Each listener hears of it, even if one before has failed or has freed the unit.</summary>
    private void TellDeath(List<UnitDieDelegate> listeners)
    {
        foreach (var listener in listeners)
            Guarded.Run(nameof(onDie), (listener, unit: this), static it => it.listener(it.unit));
    }

    protected virtual void Explode() { }

    private void DropItems()
    {
        if (sceneObject.Get<QXItemDropper>() is { } dropper) dropper.Drop();
    }

    /// <summary>Goes back to the unit manager, after a death or without one.</summary>
    public void Free()
    {
        if (LetGo()) UnitManager.Free(this);
    }

    /// <summary>Frees the unit so that it can be taken from the pool again at once.</summary>
    public void ForceFree()
    {
        if (LetGo()) UnitManager.ForceFree(this);
    }

    private bool LetGo()
    {
        if (isFree) return false;
        EndTeleport();
        state = UnitState.Free;
        freeTime = Time.now;
        curHp = 0;
        lateFree.Kill();
        deathListeners.Clear();
        channel = -1;
        unitTakeDamage.Clear();
        unitMedic.Clear();
        LetEffectsGo();
        if (model != null) model.Free();
        buffList.Clear();
        skillList.Free();
        return true;
    }

    /// <summary>Effects are used again by others, so it must keep none for its next life.</summary>
    protected virtual void LetEffectsGo() { }

    private void EndTeleport()
    {
        if (!inTelport) return;
        sceneObject.localScale = new Vector3(orignScale.x, orignScale.y, sceneObject.localScale.z);
        inTelport = false;
        Tweens.Kill(sceneObject);
    }

    /// <summary>Frees the unit and strips it for its destruction.</summary>
    public virtual void Delete()
    {
        if (!isFree) Free();
        hp = 0;
        defence = 0;
        level = 1;
        star = 0;
        Destroy(shield);
        skillList.Delete();
    }
}
