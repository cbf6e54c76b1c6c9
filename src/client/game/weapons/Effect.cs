/*
 * Carries the state and the overridable hooks of an effect. There are two ways to end one: Free
 * hands it to EffectManager, while Delete destroys its scene object directly. The MC_ methods only
 * forward to Play, Stop and Free, so an override of those also applies to calls that come in
 * through them.
 */
namespace Game;

/// <summary>Base of everything that a battle shows beside its units.</summary>
public abstract class Effect : Component
{
    public EffectPlayMode effectPlayMode;
    public Model? model;
    public Color mainColor;
    public float effectPlayDurationTime;
    public int sceneCounter;
    public bool isFree;

    /// <summary>It may go back to the pool.</summary>
    public bool recyclable;

    public SceneObject? creater;

    /// <summary>How long its owner's action waits for it.</summary>
    public float actionRequireDuration;

    public virtual void SetDuration(float referenceDuration, float requireDuration) => throw new NotImplementedException();
    public virtual void Free() => EffectManager.Free(this);
    public virtual void Delete() => Destroy(sceneObject);
    public abstract void Init(Color color, Model? model);

    public virtual void Stop()
    {
        // An effect that is not recyclable is left as it is here; it stays until something calls
        // Free or Delete.
        if (recyclable) Free();
    }

    /// <summary>
    /// The empty hooks let a subclass override only what it needs; callers can call them on any
    /// effect.
    /// </summary>
    public virtual void Play(string playKey) { }
    public virtual void Reset() { }
    public virtual void PositionReset() { }
    public virtual float GetPlayDuration() => effectPlayDurationTime;
    public virtual void ApplyParams(EffectParams effectParams) { }
    public virtual void MC_EffectPlay(string playKey) => Play(playKey);
    public virtual void MC_EffectStop() => Stop();
    public virtual void MC_EffectFree() => Free();

    public Effect SortOrder(Renderer? renderer, int orderBase) => throw new NotImplementedException();
    public Effect SortOrder(Unit unit, int orderBase) => throw new NotImplementedException();
}
