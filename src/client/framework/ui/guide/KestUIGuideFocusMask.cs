/*
 * Drives a mask material that has two holes, each given to the shader as a center and an extent.
 * Show opens the first hole so far that nothing looks dark; Execute then fades the dark in while
 * the holes shrink onto their focuses. From there OnStep moves the centers along with the targets,
 * while tweens set the extents. A focus slot and a hole belong together by their index.
 */
namespace Game;

/// <summary>A dark mask of the guide with a hole around each focus; the holes close in on their places and then pulse.</summary>
public sealed class KestUIGuideFocusMask : KestUIGuideMask
{
    private const float closeInTime = 0.5f;
    private const float pulseTime = 0.2f;
    private const float holeShare = 0.75f;
    private const float widerThanAnyScreen = 10000;

    /// <summary>
    /// The shader properties of each hole; the index is that of the focus slot.
    /// </summary>
    private static readonly (string center, string width, string height)[] holes =
        [("_Center", "_Width", "_Height"), ("_Center2", "_Width2", "_Height2")];

    private Material material = null!;

    public float alpha => _maskAlpha;

    protected override void OnCreate()
    {
        base.OnCreate();
        // The mask gets a material of its own, as its properties are rewritten all the time.
        material = new Material(Shader.Find("Hidden/KestUI/UIGuide-FocusMask")!);
        _imageMask.material = material;
    }

    public override void Show()
    {
        base.Show();
        Open();
        material.SetVector(holes[0].center, default);
        // The second hole starts without extent and stays so unless its focus is valid in Execute.
        SetHole(1, default);
    }

    public override void Hide()
    {
        base.Hide();
        Open();
    }

    public override void Execute(KestUIGuideFocus[] focus, KestUIGuideInfoMask infoMask, Action? onLeave, float inputDelay)
    {
        // A delay of 0 becomes the 0.5 seconds that the holes take to close in; one of 0.2 stays
        // 0.2.
        base.Execute(focus, infoMask, onLeave, inputDelay > 0 ? inputDelay : closeInTime);
        OnStep();
        Tweens.Fade(_imageMask, alpha, closeInTime).Unscaled().Id(this);
        for (var slot = 0; slot < holes.Length; slot++)
            if (focus[slot].isValid) CloseIn(slot);
    }

    protected override void OnStep()
    {
        for (var slot = 0; slot < focus.Length; slot++)
        {
            if (!focus[slot].isValid) continue;
            focus[slot].UpdatePosition();
            var center = sceneObject.uiRect!.FromScreen(focus[slot].position);
            material.SetVector(holes[slot].center, new Vector4(center.x, center.y, 0, 0));
        }
    }

    private void Open()
    {
        SetHole(0, new Vector2(widerThanAnyScreen, widerThanAnyScreen));
        _imageMask.color = _imageMask.color.WithAlpha(0);
    }

    /// <summary>
    /// For a focus 200 wide the hole shrinks from 750 (200 * 5 * 0.75) to 150, then pulses between
    /// 150 and 165. The pulse has no end of its own; it runs until the tweens with this mask as key
    /// are killed.
    /// </summary>
    private void CloseIn(int slot)
    {
        var watched = focus[slot];
        void Resize(float factor) => SetHole(slot, watched.size * factor * holeShare);
        void Pulse() => Tweens.Value(1, 1.1f, pulseTime, Resize).Loops(-1, Loop.ThereAndBack).Unscaled().Id(this);
        Tweens.Value(5, 1, closeInTime, Resize).Unscaled().Id(this).OnDone(Pulse);
    }

    private void SetHole(int slot, Vector2 extent)
    {
        material.SetFloat(holes[slot].width, extent.x);
        material.SetFloat(holes[slot].height, extent.y);
    }
}
