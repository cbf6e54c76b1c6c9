/*
 * Draws a line and a marker to the target that the finder returns, and thins the line as the next
 * shot comes nearer. _Update_Part looks up the target, lowers the share that is left and hands the
 * target to Show, while FireImp fills the share up again.
 */
namespace Game;

/// <summary>Shows by a line that grows thinner how soon it will shoot at its target.</summary>
public class NormalShooterLine : NormalShooter
{
    /// <summary>The marker on the target never gets smaller than this part of it.</summary>
    private const float smallestMark = 1 / 3f;

    private LineRenderer? line;
    private SceneObject? targetPoint;
    private float width;
    private Vector3 pointScale;
    private Unit? target;

    /// <summary>How much of the line is left.</summary>
    private float left = 1;

    protected override void OnCreate()
    {
        base.OnCreate();
        line = sceneObject.GetInChildren<LineRenderer>(inactive: true);
        targetPoint = sceneObject.FindDeep("TargetPoint");
        if (line == null || targetPoint == null) EngineLog.Error("line or targePoint is null");
        else
        {
            width = line.startWidth;
            pointScale = targetPoint.localScale;
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        target = null;
        left = 1;
        Show(null);
    }

    protected override void _Update_Part()
    {
        base._Update_Part();
        var before = target;
        target = _weaponTargetFinder?.Find();
        // The share falls from 1 to 0 in 1 / fireRateBuffed seconds: at 2 shots a second, a step
        // of 0.1 takes away 0.2.
        left = MathF.Max(left - fireRateBuffed * Time.step, 0);
        // A change of target restarts the line and the cooldown timer together, so that they don't
        // drift apart.
        if (!ReferenceEquals(target, before))
        {
            left = 1;
            _fireCDTimer = period;
        }
        Show(target);
    }

    protected override bool FireImp()
    {
        left = 1;
        return base.FireImp();
    }

    private void Show(Unit? at)
    {
        if (line == null || targetPoint == null) return;
        line.enabled = at != null;
        targetPoint.SetActive(at != null);
        if (at == null) return;
        line.SetPoints(sceneObject.position, at.position);
        line.startWidth = line.endWidth = width * left;
        targetPoint.position = at.position;
        // With 0.2 left the line has a fifth of its width, but the marker stays at a third of its
        // size.
        targetPoint.localScale = (pointScale * MathF.Max(left, smallestMark)) with { z = 1 };
    }
}
