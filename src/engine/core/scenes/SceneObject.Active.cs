namespace Orrery;

/// <content>Its switch; its components work only while it and all above it are on.</content>
public sealed partial class SceneObject
{
    /// <summary>The object's own switch; it is at work only while those of all above it are on as well.</summary>
    public bool activeSelf { get; private set; } = true;

    public bool activeInHierarchy { get; private set; }

    /// <summary>Switches the object and all below it on or off; the hooks run before this returns.</summary>
    public void SetActive(bool value)
    {
        if (activeSelf == value || isDestroyed) return;
        activeSelf = value;
        RefreshActive();
        UpdateLayout(parent);
    }

    internal void RefreshActive()
    {
        if (isDestroyed) return;
        var now = activeSelf && (parent is null ? scene is not null : parent.activeInHierarchy);
        if (now == activeInHierarchy) return;
        using var touched = Scratch<Component>.Rent();
        Spread(now, touched.list);
        if (now) Component.Start(touched.list);
        else Component.Stop(touched.list);
    }

    /// <summary>Switches on several roots as if they were one tree.</summary>
    internal static void Activate(IReadOnlyList<SceneObject> roots)
    {
        using var touched = Scratch<Component>.Rent();
        foreach (var root in roots)
            if (root.activeSelf) root.Spread(now: true, touched.list);
        Component.Start(touched.list);
    }

    private void Spread(bool now, List<Component> touched)
    {
        activeInHierarchy = now;
        touched.AddRange(componentList);
        foreach (var child in childList)
            if (child.activeSelf && child.activeInHierarchy != now) child.Spread(now, touched);
    }

    /// <summary>Runs the created hooks that an inactive tree still waits for.</summary>
    public static void Wake(SceneObject target)
    {
        using var all = Scratch<Component>.Rent();
        target.GetAllInChildren(all.list, inactive: true);
        foreach (var component in all.list) component.Create();
    }
}
