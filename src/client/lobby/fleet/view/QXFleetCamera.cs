namespace Game;

/// <summary>The camera behind the fleet's pages, which glides to the area of a kind of ships.</summary>
public class QXFleetCamera : DraggedCamera
{
    private const float farEnd = 57150;
    private const float glideTime = 0.75f;
    private const float glideDelay = 0.125f;

    // The middle of each area, and its upper limit.
    [Authored] public SceneObject customUnitPos = null!;
    [Authored] public SceneObject simpleUnitPos = null!;
    [Authored] public float worldYEndInCustom = farEnd;
    [Authored] public float worldYEndInSimple = farEnd;

    static QXFleetCamera() => Engine.OnReset(() => current = null);

    public static QXFleetCamera? current { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        current = this;
        QX2FleetUIEvent.onItemTypeChangeInShow += onItemTypeChangeInShow;
    }

    protected override void OnDestroy() => QX2FleetUIEvent.onItemTypeChangeInShow -= onItemTypeChangeInShow;

    public void SceneShowFirstGameRun() => current = this;

    /// <summary>Glides to a point; false while it is locked.</summary>
    public bool switchType(Vector3 target)
    {
        if (lockMove) return false;
        lockMove = inSpecialMoving = true;
        Tweens.Move(sceneObject, CalcZ(target), glideTime).Ease(Ease.Linear).Delay(glideDelay).Unscaled().Id(this).OnDone(EndMove);
        return true;
    }

    public void onItemTypeChangeInShow(GenericType type)
    {
        if (type is not (GenericType.Unit or GenericType.CustomUnit)) return;
        switchType((type == GenericType.Unit ? simpleUnitPos : customUnitPos).position);
        worldYEnd = type == GenericType.Unit ? worldYEndInSimple : worldYEndInCustom;
    }
}
