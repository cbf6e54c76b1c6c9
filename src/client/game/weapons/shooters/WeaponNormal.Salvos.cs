namespace Game;

/// <content>Shots that leave one by one after the weapon has fired. They are lost when it is switched off.</content>
public abstract partial class WeaponNormal
{
    private readonly List<PlannedShot> planned = [];

    private readonly record struct PlannedShot(float due, int firstFrame, int firePoint, int number, Unit? target);

    /// <summary>The unit that was locked when the shot that now leaves was planned.</summary>
    protected Unit? plannedTarget { get; private set; }

    private void ShootDue()
    {
        for (var i = 0; i < planned.Count; i++)
        {
            var shot = planned[i];
            if (shot.due > Time.now || shot.firstFrame > Time.frame) continue;
            planned.RemoveAt(i--);
            Release(shot);
        }
    }

    private void Release(PlannedShot shot)
    {
        plannedTarget = shot.target;
        ShootPlanned(shot.firePoint, shot.number);
    }

    /// <summary>Plans one of the shots of a salvo; with nothing to wait for it leaves at once.</summary>
    /// <param name="frames">It waits so many frames at least, however short its delay.</param>
    protected void Plan(int firePoint, float delay, int frames, int number = 0)
    {
        var shot = new PlannedShot(Time.now + delay, Time.frame + frames, firePoint, number, lockedTarget);
        if (delay > 0 || frames > 0) planned.Add(shot);
        else Release(shot);
    }

    /// <summary>Plans one shot for each fire point, evenly from now until the end of the duration.</summary>
    /// <param name="order">The order of the fire points, to be drawn anew; null for their own.</param>
    protected void PlanEvenly(float duration, int[]? order)
    {
        var count = _firePoints.Count;
        if (order is not null) KestRandom.Shuffle(order);
        if (count == 1)
        {
            ShootPlanned(firePoint: 0, number: 0);
            return;
        }
        var interval = duration / (count - 1);
        for (var i = 0; i < count; i++)
        {
            if (order is null) Plan(i, interval * i, frames: i);
            else Plan(order[i], interval * i, frames: 1);
        }
    }

    /// <summary>Plans one shot for each fire point, each at a time of its own.</summary>
    protected void PlanAtRandom(float duration)
    {
        if (_firePoints.Count == 1)
        {
            ShootPlanned(firePoint: 0, number: 0);
            return;
        }
        for (var i = 0; i < _firePoints.Count; i++) Plan(i, EngineRandom.Range(0, duration), frames: 1);
    }

    /// <summary>Fires a planned shot; its number tells the place in its burst.</summary>
    protected virtual void ShootPlanned(int firePoint, int number) => Shoot(firePoint);
}
