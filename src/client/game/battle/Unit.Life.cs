namespace Game;

public abstract partial class Unit
{
    /// <summary>Lets a unit that is still being born fight.</summary>
    public void Valid() => throw new NotImplementedException();

    /// <summary>The end of every kind's initialisation.</summary>
    public void Init() => throw new NotImplementedException();

    /// <summary>Makes a unit from the pool as good as new.</summary>
    public virtual void Reinit() => throw new NotImplementedException();

    public virtual void AppearEffect(Action? onComplete) => throw new NotImplementedException();

    /// <summary>Puts it somewhere at once, facing an angle.</summary>
    public void ResetPosition(Vector3 position, float faceAngle) => throw new NotImplementedException();

    public virtual void Teleport(Vector3 position, Vector3 face) { }

    /// <summary>Whether it stands inside the working shield of another unit of its side.</summary>
    public bool IsProjectByOtherShield() => throw new NotImplementedException();

    public void ShowText(string text) => throw new NotImplementedException();

    public virtual void StartSmoke() { }
    public virtual void StopSmoke() { }
    public virtual void StartHullDamage() { }
    public virtual void StopHullDamage() { }

    protected void RaiseDie() => onDie?.Invoke(this);

    /// <summary>Dies, unless a buff keeps it alive.</summary>
    public virtual void Die() => throw new NotImplementedException();

    /// <summary>Goes back to the unit manager, after a death or without one.</summary>
    public virtual void Free() => throw new NotImplementedException();

    /// <summary>The same, but it can be taken again at once.</summary>
    public void ForceFree() => throw new NotImplementedException();

    public virtual void Delete() => throw new NotImplementedException();
}
