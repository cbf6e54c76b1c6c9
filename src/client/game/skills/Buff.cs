namespace Game;

/// <summary>An effect that a unit carries for a time; a class overrides the hooks of the events that it reacts to.</summary>
public abstract partial class Buff
{
    public BuffGainType buffGainType;
    public BuffGetMode buffGetMode;
    public Unit unitOn = null!;
    public Skill? srcSkill;

    /// <summary>0 or less means without limit.</summary>
    public float duration;

    public float leftTime;
    public int star;
    public int level;

    /// <summary>Decides between two copies of one buff.</summary>
    public float genericLevel;

    /// <summary>Copies stand side by side.</summary>
    public bool multiple;

    /// <summary>It has ended and waits for its removal.</summary>
    public bool cancel;

    public bool start;

    /// <summary>The families of hooks that the class uses; the list delivers no others.</summary>
    public bool attackOnEffect;

    public bool attackByEffect;
    public bool dispelBuffEffect;
    public bool forbidSkillEffect;
    public bool forbidWeaponEffect;
    public bool forbidMedicEffect;
    public bool forbidMoveEffect;
    public bool medicOnEffect;
    public bool medicByEffect;

    /// <summary>No dispel touches it.</summary>
    public bool dispelAvoid;

    public float freeTime;

    public string buffName { get; set; } = "";
    public string buffTypeName { get; set; } = "";

    /// <summary>Buffs of one key stack on each other and share a pool.</summary>
    public string buffKey { get; set; } = "";

    public bool damageByEffect
    {
        get => attackByEffect;
        set => attackByEffect = value;
    }

    public bool isValid => !cancel;
    public bool isValidAndWork => start && !cancel;

    public void New(string buffTypeName, string buffName, string buffKey, BuffGetMode buffGetMode)
    {
        (this.buffTypeName, this.buffName, this.buffKey, this.buffGetMode) = (buffTypeName, buffName, buffKey, buffGetMode);
        OnNew();
    }

    public void Init(Unit unitOn, Skill? skill) => throw new NotImplementedException();
    public void Start() => throw new NotImplementedException();

    /// <summary>Returns true when the buff is to be removed.</summary>
    public bool Update() => throw new NotImplementedException();

    public void Refresh()
    {
        leftTime = duration;
        OnRefresh();
    }

    public void Cancel(BuffCancelReason reason) => throw new NotImplementedException();

    public void Free(bool recycle)
    {
        if (recycle) BuffManager.Free(this);
        OnFree();
    }

    public void Delete() => OnDelete();
    public Unit? CheckSrcSkillUnit() => srcSkill?.CheckUnit();
    public string Debug() => throw new NotImplementedException();
}
