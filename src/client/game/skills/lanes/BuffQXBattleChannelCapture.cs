namespace Game;

/// <summary>Raises the attack of a unit while its side holds its lane.</summary>
public class BuffQXBattleChannelCapture : Buff
{
    private const int lanes = QXConst.battleQXMoveChannelCount;
    private const int notHeld = -1;

    /// <summary>By player and lane: the level that the player holds the lane at; notHeld for a lane that isn't theirs.</summary>
    public static readonly int[,] capture = { { notHeld, notHeld, notHeld }, { notHeld, notHeld, notHeld } };

    static BuffQXBattleChannelCapture() => Engine.OnReset(() =>
    {
        for (var lane = 0; lane < lanes; lane++) capture[0, lane] = capture[1, lane] = notHeld;
    });

    public static float GetPercentAdd(int captureLevel) => 5 + 5 * captureLevel;

    /// <summary>Once a frame: takes over who holds which lane.</summary>
    public static void OnMainUpdate()
    {
        var changed = false;
        for (var lane = 0; lane < lanes; lane++)
        {
            var point = QX2BattleMain.instance!.channelCaptures[lane];
            changed |= Set(0, lane, point.curOwn == QX2ChannelCapture.Own.Player ? point.captureLevel : notHeld);
            changed |= Set(1, lane, point.curOwn == QX2ChannelCapture.Own.Enemy ? point.captureLevel : notHeld);
        }
        if (changed) _RefreshBuff();
    }

    private static bool Set(int player, int lane, int level)
    {
        if (capture[player, lane] == level) return false;
        capture[player, lane] = level;
        return true;
    }

    private static void _RefreshBuff()
    {
        for (var player = 0; player < 2; player++)
            foreach (var unit in UnitManager.GetUnits(player))
                if (unit.isAlive) unit.buffList.Recalc();
    }

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Special);

    /// <summary>The same share of the unbuffed chance of critical hits comes on top.</summary>
    public override void OnCalcAttackInfo(AttackInfo infoRaw, AttackInfo infoBuffed)
    {
        if (unitOn.sceneObject.Get<QXUnitAI>() is not { channel: >= 0 } ai) return;
        var level = capture[unitOn.playerId, ai.channel];
        if (level < 0) return;
        var percent = GetPercentAdd(level);
        infoBuffed.attack += Numbers.Truncate(MathF.Ceiling(percent * infoRaw.attack / 100));
        infoBuffed.fCritProb = Math.Min(infoBuffed.fCritProb + percent * infoRaw.fCritProb / 100, AttackCalc.critProbMaxLimit);
    }
}
