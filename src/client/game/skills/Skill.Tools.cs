namespace Game;

/// <content>What many classes of skills need: their lane, their unit's points, and time.</content>
public abstract partial class Skill
{
    /// <summary>When a warm-up ends; none while there is no such thing.</summary>
    private float? armedAt;

    /// <summary>What steers its unit. A unit from the pool may have another one, and another lane, in each life.</summary>
    protected QXUnitAI? ai => unit!.sceneObject.Get<QXUnitAI>();

    /// <summary>The foremost come first; none for a unit without a lane.</summary>
    protected KestLinkedList<QXUnitAI>? enemiesOnLane => OnLane(1 - unit!.playerId);

    protected KestLinkedList<QXUnitAI>? friendsOnLane => OnLane(unit!.playerId);

    private KestLinkedList<QXUnitAI>? OnLane(int playerId) =>
        ai.Living() is { channel: >= 0 and var lane } ? QXBattle.chlUnits?[playerId][lane] : null;

    /// <summary>The unit's own children whose names begin so; none for an empty beginning.</summary>
    protected List<SceneObject> PointsNamed(string prefix) =>
        prefix == "" ? [] : [.. unit!.sceneObject.children.Where(child => child.name.StartsWith(prefix, StringComparison.Ordinal))];

    /// <summary>Makes a beam or area that stays at a point of the unit.</summary>
    protected T Mount<T>(string bulletName, SceneObject point, string objectName, float depth = 0) where T : Component
    {
        var made = BulletManager.CreateUnmanaged(bulletName, unit) ?? throw new InvalidOperationException($"no bullet {bulletName}");
        made.name = objectName;
        made.SetParent(point, keepWorld: false);
        (made.localPosition, made.localAngles) = (new Vector3(0, 0, depth), Vector3.zero);
        return made.Get<T>() ?? throw new InvalidOperationException($"the bullet {bulletName} is no {typeof(T).Name}");
    }

    protected static void Unmount(Component? mounted)
    {
        if (mounted != null) EngineObject.Destroy(mounted.sceneObject);
    }

    /// <summary>Lets the buffs of the unit change an attack of the skill anew.</summary>
    protected void ApplyBuffsTo(AttackInfo attackInfo)
    {
        attackInfo.infoOrign?.MiniCopyTo(attackInfo);
        unit!.buffList.OnCalcSkillAttackInfo(attackInfo);
    }

    /// <summary>Allows no cast for the first seconds of this life, and outside a battle none at all.</summary>
    protected void WarmUp(float seconds)
    {
        allowCast = false;
        armedAt = Common.isInBattle ? Time.now + seconds : null;
    }

    internal void EndWarmUpIfDue()
    {
        if (armedAt <= Time.now)
        {
            allowCast = true;
            armedAt = null;
        }
    }

    /// <summary>Runs on after the cast has ended, while the battle lasts.</summary>
    protected static void StartRoutine(IEnumerator<Wait> steps) => QXBattle.monoInstance.Living()?.StartRoutine(steps);

    /// <summary>Does something later, also when the cast has ended by then, but not when the unit is gone.</summary>
    /// <param name="state">All that the action needs, so that the action can be static and leaves no garbage.</param>
    protected void After<TState>(float seconds, TState state, Action<TState> action)
    {
        if (seconds > 0) DelayedCall<TState>.Plan(seconds, this, state, action);
        else action(state);
    }

    /// <summary>The time between the members of a series that fills the cast; a single one comes at once.</summary>
    protected float Spacing(int count) => count > 1 ? duration / (count - 1) : 0;
}
