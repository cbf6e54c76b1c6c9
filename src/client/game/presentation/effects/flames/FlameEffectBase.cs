namespace Game;

/// <summary>A flame of an engine, which grows, burns and shrinks.</summary>
public abstract class FlameEffectBase : Effect
{
    public abstract void StartFlame();
    public abstract void StopFlame();
    public abstract void StartSprint(float duration);
    public abstract void StopSprint();
    public virtual void StartBack() { }
    public virtual void StopBack() { }
    public virtual void Shutdown() { }
}
