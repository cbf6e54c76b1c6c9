namespace Game;

/// <summary>How whatever stands still fights: it aims at the nearest enemy of its lane that hasn't passed it, and fires.</summary>
internal sealed class TowerAim(Unit unit, int player, int channel)
{
    private const float interval = 0.05f;

    private float timer;

    internal Unit? target { get; private set; }

    /// <summary>Up for the player, down for his enemy.</summary>
    private int forward => player == 0 ? 1 : -1;

    internal void Step(float range)
    {
        if (QXBattle.isGameStop || QXBattle.chlUnits is null)
        {
            unit.MoveTo(default);
            unit.Fire(FireControl.Release);
            return;
        }
        timer = MathF.Max(timer - Time.step, 0);
        target = unit.targetLocked = Detect(target, range);
        unit.AimTarget(target);
        unit.FireIf(target != null);
        if (target == null) unit.AimTo(new Vector3(0, forward, 1));
    }

    /// <summary>Keeps a target while it is in reach, else takes the nearest one.</summary>
    internal Unit? Detect(Unit? current, float range)
    {
        var isKept = current != null && current.isAlive;
        if (isKept && timer > 0) return current;
        timer = interval;
        return isKept && IsInReach(current!, range, out _) ? current : Nearest(range);
    }

    private Unit? Nearest(float range)
    {
        Unit? nearest = null;
        var best = float.PositiveInfinity;
        for (var node = QXBattle.chlUnits![1 - player][channel].First; node is not null; node = node.Next)
        {
            if (!QXUnitAI.IsOnField(node.Value)) continue;
            var enemy = node.Value.unit;
            var hasPassed = (enemy.position.y - unit.position.y) * forward < 0;
            if (!hasPassed && IsInReach(enemy, range, out var distance) && distance < best) (nearest, best) = (enemy, distance);
        }
        return nearest;
    }

    private bool IsInReach(Unit enemy, float range, out float distance)
    {
        distance = KestDir2D.DistanceSqr(enemy.position, unit.position);
        var reach = enemy.boundRadius + range + unit.boundRadius;
        return distance < reach * reach;
    }
}
