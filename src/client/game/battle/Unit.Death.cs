namespace Game;

public abstract partial class Unit
{
    public event UnitDieDelegate? onDie;

    /// <summary>Dies, unless a buff keeps it alive.</summary>
    public virtual void Die()
    {
        if (buffList.OnDyingCheck()) return;
        (state, dieTime, curHp) = (UnitState.Dying, Time.now, 0);
        UnitManager.Die(this);
        if (sceneObject.Get<AOEHolder>() is { } holder) DieInArea(holder);
        else DieInExplosion();
    }

    private void DieInExplosion()
    {
        // First of all, so that the unit is freed whatever its death sets off.
        StartRoutine(LateFree());
        Explode();
        buffList.OnDie();
        onDie?.Invoke(this);
        DropItems();
    }

    private void DieInArea(AOEHolder holder)
    {
        try
        {
            holder.StartAOE();
            DropItems();
            onDie?.Invoke(this);
            buffList.OnDie();
        }
        finally
        {
            Free();
        }
    }

    protected virtual void Explode() { }

    private void DropItems()
    {
        if (sceneObject.Get<QXItemDropper>() is { } dropper) dropper.Drop();
    }

    private IEnumerator<Wait> LateFree()
    {
        yield return Wait.Seconds(lateFreeDelay);
        Free();
    }

    /// <summary>Goes back to the unit manager, after a death or without one.</summary>
    public virtual void Free()
    {
        if (LetGo()) UnitManager.Free(this);
    }

    /// <summary>The same, but it can be taken again at once.</summary>
    public void ForceFree()
    {
        if (LetGo()) UnitManager.ForceFree(this);
    }

    private bool LetGo()
    {
        if (isFree) return false;
        EndTeleport();
        (state, freeTime, curHp, onDie, channel) = (UnitState.Free, Time.now, 0, null, -1);
        unitTakeDamage.Clear();
        unitMedic.Clear();
        if (model != null) model.Free();
        buffList.Clear();
        skillList.Free();
        return true;
    }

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
        (hp, defence, level, star) = (0, 0, 1, 0);
        Destroy(shield);
        skillList.Delete();
    }
}
