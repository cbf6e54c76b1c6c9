namespace Game;

/// <summary>The buffs of a unit: decides what is added, renewed or refused, runs them, and tells them what happens to the unit.</summary>
public sealed partial class BuffList(Unit unit)
{
    private readonly Unit unit = unit;

    public readonly List<Buff> buffs = [];

    /// <summary>Whether any buff uses a family of hooks; without one its events cost nothing.</summary>
    public bool hasAttackOnEffect;

    public bool hasAttackByEffect;
    public bool hasDispelBuffEffect;
    public bool hasForbidSkillEffect;
    public bool hasForbidWeaponEffect;
    public bool hasForbidMedicEffect;
    public bool haForbidsMoveEffect;
    public bool hasMedicOnEffect;
    public bool hasMedicByEffect;

    /// <summary>Raised after the set of buffs has changed.</summary>
    public event Action? onBuffChange;

    public bool CanAddAndRefresh(string buffKeyName, float genericLevel) => throw new NotImplementedException();
    public void Add(Buff buff) => throw new NotImplementedException();
    public bool IsInDispelDisable(Buff buff) => throw new NotImplementedException();
    public bool CheckIsInDispelDisable(BuffGainType buffGainType, BuffGetMode buffGetMode) => throw new NotImplementedException();
    public bool IsBufDisable(BuffGetMode buffGetModeMask) => throw new NotImplementedException();
    public bool IsDebufDisable(BuffGetMode buffGetModeMask) => throw new NotImplementedException();

    public Buff? Get(string name) => throw new NotImplementedException();
    public bool Has(string name) => Get(name) is not null;

    public void Cancel(Buff buff) => throw new NotImplementedException();
    public void Cancel(string name) => throw new NotImplementedException();
    public void CancelWithType(string buffTypeName) => throw new NotImplementedException();
    public void CancelLike(string buffName, bool all) => throw new NotImplementedException();

    /// <summary>Removes all buffs of a kind and returns them; the list is good until the next dispel.</summary>
    public List<Buff> Dispel(BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time) => throw new NotImplementedException();

    public void Clear() => throw new NotImplementedException();
    public void StartOnValid() => throw new NotImplementedException();
    public void Update() => throw new NotImplementedException();

    public void Recalc()
    {
        _CalcBuffs();
        onBuffChange?.Invoke();
    }

    /// <summary>Finds out which families of hooks the buffs use.</summary>
    private void _CalcBuffs() => throw new NotImplementedException();

    public string Debug(char split) => throw new NotImplementedException();
}
