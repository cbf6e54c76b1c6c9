namespace Game;

/// <summary>Good luck with the drops of one battle, or of one run of fast fights.</summary>
public class DtrlPlayerStateGoodLuckBattleDrop(bool isBattleQX, QXBattleLoot loot)
    : GoodLuckState(isBattleQX ? "GoodLuckN_Battle_QX" : "GoodLuckN_Battle_Cruise", "BattleDrop")
{
    private const float highestCLevel = 100;

    /// <summary>The points that each check brings; the first one settles it.</summary>
    public int step { get; private set; } = -1;

    protected override GoodLuckRule? rule => loot.goodLuckDrop;

    /// <summary>Whether this drop comes from the better table.</summary>
    public bool CheckGoodLuck(bool useMaxStep = false)
    {
        if (loot.goodLuckDrop is not { } settings || IsResting(settings)) return false;
        if (step == -1) SettleStep(settings, useMaxStep);
        if (step == 0) return false;
        curPoint += step;
        Note($"Step={step}");
        return RollByPoints(settings);
    }

    private void SettleStep(ConfigGoodLuckDrop settings, bool useMaxStep)
    {
        var own = ConfigCLevel.Get_GoodLuckPlayerBaseLevel();
        step = useMaxStep ? settings.stepMax : StepFor(settings, own, loot.CLevel);
        Note($"Init, step={step},playerCLevel={own},CLevel={loot.CLevel}");
    }

    /// <summary>Battles that are too easy for the player bring nothing.</summary>
    private static int StepFor(ConfigGoodLuckDrop settings, int own, int battle)
    {
        var bottom = Math.Clamp(settings.CLevelRelativeReqMin + own, 0, highestCLevel);
        var top = Math.Clamp(settings.CLevelRelativeMax + own, 0, highestCLevel);
        if (battle < bottom) return 0;
        if (battle > top) return settings.stepMax;
        if (top == bottom) return 0;
        var share = (battle - bottom) / (top - bottom);
        return Numbers.Truncate(share * (settings.stepMax - settings.stepMin) + settings.stepMin);
    }
}
