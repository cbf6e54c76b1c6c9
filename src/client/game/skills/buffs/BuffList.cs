namespace Game;

/// <summary>Hears that the set of a unit's buffs has changed.</summary>
public delegate void OnBuffChange();

/// <summary>The buffs of a unit: decides what is added, renewed or refused, runs them, and tells them what happens to the unit.</summary>
public sealed partial class BuffList(Unit unit)
{
    private readonly Unit unit = unit;

    public readonly List<Buff> buffs = new(capacity: 16);

    /// <summary>Seconds for which new buffs of a dispelled kind are refused, by gain type and get mode.</summary>
    private readonly float[][] dispelDisable = [new float[4], new float[4]];

    private readonly List<Buff> __BuffDispelList = [];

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
    public event OnBuffChange? onBuffChange;

    /// <summary>Whether a new copy would be attached; one of the same level only renews the old one.</summary>
    public bool CanAddAndRefresh(string buffKeyName, float genericLevel)
    {
        var same = FindKey(buffKeyName);
        if (same < 0 || buffs[same].multiple) return true;
        if (Math.Abs(buffs[same].genericLevel - genericLevel) >= 0.01f) return buffs[same].genericLevel < genericLevel;
        buffs[same].Refresh();
        return false;
    }

    public void Add(Buff buff)
    {
        var same = FindKey(buff.buffKey);
        if (same < 0 || buffs[same].multiple) buffs.Add(buff);
        else if (buffs[same].genericLevel < buff.genericLevel) Replace(buffs[same], buff);
        else return;
        if (!unit.isValid) return;
        buff.Start();
        Recalc();
    }

    private int FindKey(string buffKey)
    {
        for (var i = 0; i < buffs.Count; i++)
            if (buffs[i].buffKey == buffKey) return i;
        return -1;
    }

    private void Replace(Buff old, Buff buff)
    {
        old.Cancel(BuffCancelReason.NewOne);
        var place = buffs.IndexOf(old);
        buffs.Insert(place < 0 ? buffs.Count : place, buff);
        if (buffs.Remove(old)) old.Free(true);
    }

    public Buff? Get(string name) => Find(name, static (buff, name) => buff.buffName == name);
    public bool Has(string name) => Get(name) is not null;

    private Buff? Find(string name, Func<Buff, string, bool> match)
    {
        foreach (var buff in buffs)
            if (match(buff, name)) return buff;
        return null;
    }

    public void Cancel(Buff buff)
    {
        if (buffs.Contains(buff)) Remove(buff, BuffCancelReason.Cancel);
        Recalc();
    }

    public void Cancel(string name)
    {
        if (Get(name) is { } buff) Cancel(buff);
    }

    public void CancelWithType(string buffTypeName)
    {
        if (Find(buffTypeName, static (buff, type) => buff.buffTypeName == type) is { } buff) Cancel(buff);
    }

    /// <summary>Cancels the last buff whose name contains this one, or all of them, if there is one of exactly this name.</summary>
    public void CancelLike(string buffName, bool all)
    {
        if (!Has(buffName)) return;
        using var walk = Snapshot();
        for (var i = walk.list.Count - 1; i >= 0; i--)
        {
            if (!walk.list[i].buffName.Contains(buffName)) continue;
            Remove(walk.list[i], BuffCancelReason.Cancel);
            if (!all) break;
        }
        Recalc();
    }

    /// <summary>Ends a buff; a hook of it may have taken it out already.</summary>
    private void Remove(Buff buff, BuffCancelReason reason)
    {
        buff.Cancel(reason);
        if (buffs.Remove(buff)) buff.Free(true);
    }

    /// <summary>Removes all buffs of a kind and returns them; the list is good until the next dispel.</summary>
    public List<Buff> Dispel(BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time)
    {
        __BuffDispelList.Clear();
        for (var i = buffs.Count - 1; i >= 0; i--)
            if (!buffs[i].dispelAvoid && buffs[i].buffGainType == buffGainType && (buffs[i].buffGetMode & buffGetModeMask) != 0)
                __BuffDispelList.Add(buffs[i]);
        for (var i = 0; i < __BuffDispelList.Count; i++) Remove(__BuffDispelList[i], BuffCancelReason.Dispel);
        if (ModeIndex(buffGetModeMask) is var mode and >= 0) Lengthen(ref dispelDisable[(int)buffGainType][mode], time);
        if (__BuffDispelList.Count > 0) Recalc();
        return __BuffDispelList;
    }

    private static void Lengthen(ref float timer, float time) => timer = Math.Max(timer, time);

    /// <summary>The place of the first mode in a mask; below 0 without one.</summary>
    private static int ModeIndex(BuffGetMode mask)
    {
        const BuffGetMode all = BuffGetMode.Normal | BuffGetMode.Aura | BuffGetMode.SkillPassive | BuffGetMode.Special;
        return (mask & all) == 0 ? -1 : System.Numerics.BitOperations.TrailingZeroCount((int)(mask & all)) - 1;
    }

    public bool IsInDispelDisable(Buff buff) => !buff.dispelAvoid && CheckIsInDispelDisable(buff.buffGainType, buff.buffGetMode);

    public bool CheckIsInDispelDisable(BuffGainType buffGainType, BuffGetMode buffGetMode) =>
        ModeIndex(buffGetMode) is var mode and >= 0 && dispelDisable[(int)buffGainType][mode] > 0;

    public bool IsBufDisable(BuffGetMode buffGetModeMask) => CheckIsInDispelDisable(BuffGainType.Buf, buffGetModeMask);
    public bool IsDebufDisable(BuffGetMode buffGetModeMask) => CheckIsInDispelDisable(BuffGainType.Debuf, buffGetModeMask);

    /// <summary>The end of a life: nothing stays.</summary>
    public void Clear()
    {
        using var walk = Snapshot();
        foreach (var buff in walk.list) Remove(buff, BuffCancelReason.Free);
        buffs.Clear();
        foreach (var timers in dispelDisable) Array.Clear(timers);
        _CalcBuffs();
    }

    public void StartOnValid()
    {
        using var walk = Snapshot();
        foreach (var buff in walk.list) buff.Start();
        Recalc();
    }

    public void Update()
    {
        using (var walk = Snapshot())
        {
            var hasChanged = false;
            for (var i = walk.list.Count - 1; i >= 0; i--)
            {
                var buff = walk.list[i];
                var hasEnded = buffs.Contains(buff) && buff.Update();
                if (hasEnded) hasChanged |= buffs.Remove(buff);
            }
            if (hasChanged) Recalc();
        }
        foreach (var timers in dispelDisable)
            for (var mode = 0; mode < timers.Length; mode++) timers[mode] = Math.Max(0, timers[mode] - Time.step);
    }

    /// <summary>Hooks may add and remove buffs while others still hear of an event.</summary>
    private Scratch<Buff> Snapshot()
    {
        var walk = Scratch<Buff>.Rent();
        walk.list.AddRange(buffs);
        return walk;
    }

    public void Recalc()
    {
        _CalcBuffs();
        onBuffChange?.Invoke();
    }

    /// <summary>Finds out which families of hooks the buffs use.</summary>
    private void _CalcBuffs()
    {
        hasAttackOnEffect = false;
        hasAttackByEffect = false;
        hasDispelBuffEffect = false;
        hasForbidSkillEffect = false;
        hasForbidWeaponEffect = false;
        hasForbidMedicEffect = false;
        haForbidsMoveEffect = false;
        hasMedicOnEffect = false;
        hasMedicByEffect = false;
        foreach (var buff in buffs)
        {
            hasAttackOnEffect |= buff.attackOnEffect;
            hasAttackByEffect |= buff.attackByEffect;
            hasDispelBuffEffect |= buff.dispelBuffEffect;
            hasForbidSkillEffect |= buff.forbidSkillEffect;
            hasForbidWeaponEffect |= buff.forbidWeaponEffect;
            hasForbidMedicEffect |= buff.forbidMedicEffect;
            haForbidsMoveEffect |= buff.forbidMoveEffect;
            hasMedicOnEffect |= buff.medicOnEffect;
            hasMedicByEffect |= buff.medicByEffect;
        }
    }

    public string Debug(char split)
    {
        var head = $"BuffList({buffs.Count}) : hasAttackOnEffect = {hasAttackOnEffect},hasAttackByEffect={hasAttackByEffect}" +
            $",disableDebuf={{{Times(BuffGainType.Debuf)}}},disableBuf={{{Times(BuffGainType.Buf)}}}";
        return string.Join(split, [head, .. buffs.Select(buff => buff.Debug())]).Trim(split);
    }

    private string Times(BuffGainType gainType) => string.Join(',', dispelDisable[(int)gainType].Select(Numbers.Text));

    private delegate void ChangingHook<T>(Buff buff, ref int amount, T args);

    private void Tell<T>(T args, Action<Buff, T> hook)
    {
        if (buffs.Count == 0) return;
        using var walk = Snapshot();
        foreach (var buff in walk.list)
        {
            try
            {
                hook(buff, args);
            }
            catch (Exception error)
            {
                buff.Report(error);
            }
        }
    }

    /// <summary>Asks every buff; true when any of them says so.</summary>
    private bool Ask<T>(T args, Func<Buff, T, bool> hook)
    {
        if (buffs.Count == 0) return false;
        var answer = false;
        using var walk = Snapshot();
        foreach (var buff in walk.list)
        {
            try
            {
                answer |= hook(buff, args);
            }
            catch (Exception error)
            {
                buff.Report(error);
            }
        }
        return answer;
    }

    /// <summary>Lets one buff after the other change an amount.</summary>
    private void Change<T>(ref int amount, T args, ChangingHook<T> hook)
    {
        using var walk = Snapshot();
        foreach (var buff in walk.list)
        {
            try
            {
                hook(buff, ref amount, args);
            }
            catch (Exception error)
            {
                buff.Report(error);
            }
        }
    }
}
