namespace Game;

/// <summary>A buff that a skill keeps on its own unit while it is cast, and gives back after a dispel.</summary>
internal sealed class KeptBuff(Skill skill, Func<Buff?> give)
{
    private const float checkInterval = 0.5f;

    private Buff? buff;
    private float timer;

    /// <summary>After a dispel the same object may already serve another unit.</summary>
    private bool isThere => buff is { isValid: true } && buff.srcSkill == skill && skill.unit!.buffList.buffs.Contains(buff);

    internal void Reset()
    {
        buff = null;
        timer = 0;
    }

    internal void Give() => buff = give();

    /// <summary>In each frame of the cast.</summary>
    internal void Keep()
    {
        timer += Time.step;
        if (timer <= checkInterval) return;
        timer -= checkInterval;
        if (!isThere && !skill.unit!.CheckIsInDispelDisable(BuffGainType.Buf, BuffGetMode.SkillPassive)) Give();
    }

    internal void TakeBack()
    {
        if (isThere) skill.unit!.buffList.Cancel(buff!);
        buff = null;
    }
}
