namespace Game;

/// <summary>Switches the arcs and guide lines of the weapons, which show for a moment by themselves when their layer opens.</summary>
public abstract class SlotRangeShowButton<THub> : KestSceneLoadBehaviour where THub : UnitHub<THub>
{
    private const float glimpseTime = 3;

    [Authored] public Image imageHighlight = null!;

    public bool showRange { get; private set; }

    public override void SceneInit() => UnitHub<THub>.onSlotLayerChange += OnSlotLayerChange;

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(() => Switch(!showRange));

    protected override void OnDestroy() => Tweens.Kill(this);

    private void OnSlotLayerChange(int unitId, SlotLayer slotLayer)
    {
        Switch(slotLayer == SlotLayer.Weapon);
        sceneObject.SetActive(showRange);
        if (showRange) Tweens.Call(glimpseTime, () => Switch(false)).Unscaled().Id(this);
    }

    private void Switch(bool isOn)
    {
        Tweens.Kill(this);
        showRange = imageHighlight.enabled = isOn;
    }
}
