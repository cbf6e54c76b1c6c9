namespace Orrery;

/// <summary>Fades, blocks or frees an object and all below it together.</summary>
public sealed class CanvasGroup : Component, ICanvasScope, IColored
{
    [Authored] public float alpha { get; set; } = 1;

    /// <summary>Off, the controls below don't answer and look disabled.</summary>
    [Authored]
    public bool interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ShowStates();
        }
    } = true;

    /// <summary>Off, the pointer goes through to what lies behind.</summary>
    [Authored] public bool blocksPointer { get; set; } = true;

    /// <summary>Only its alpha counts; so it fades like everything else.</summary>
    Color IColored.color { get => Color.white.WithAlpha(alpha); set => alpha = value.a; }

    /// <summary>What the groups from here upwards leave of an alpha.</summary>
    internal static float AlphaOf(SceneObject target)
    {
        var left = 1f;
        for (var at = target; at is not null; at = at.parent)
            if (at.Get<CanvasGroup>() is { enabled: true } group) left *= group.alpha;
        return left;
    }

    /// <summary>Whether all groups from here upwards let controls answer.</summary>
    internal static bool IsInteractable(SceneObject target)
    {
        for (var at = target; at is not null; at = at.parent)
            if (at.Get<CanvasGroup>() is { interactable: false, enabled: true }) return false;
        return true;
    }

    protected override void OnEnable() => ShowStates();
    protected override void OnDisable() => ShowStates();

    private void ShowStates()
    {
        using var controls = Scratch<Control>.Rent();
        sceneObject.GetAllInChildren(controls.list);
        foreach (var control in controls.list) control.ShowState();
    }

    void ICanvasScope.Begin(QuadBatch batch) => batch.BeginFade(alpha);
    void ICanvasScope.End(QuadBatch batch) => batch.EndFade();
}
