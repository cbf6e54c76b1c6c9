namespace Orrery;

/// <summary>A named place in a scene: it stands in the tree, has a transform and carries components.</summary>
public sealed partial class SceneObject : EngineObject
{
    internal readonly List<SceneObject> childList = [];
    internal readonly List<Component> componentList = [];
    private int ownLayer;

    /// <summary>The enabled colliders of this object, which have to know when it moves.</summary>
    internal Collider? firstCollider;

    /// <summary>One free word by which rules tell objects apart.</summary>
    public string tag { get; set; } = "";

    /// <summary>A number from 0 to 31; cameras and queries choose layers by mask.</summary>
    public int layer
    {
        get => ownLayer;
        set
        {
            if (ownLayer == value) return;
            ownLayer = value;
            for (var collider = firstCollider; collider is not null; collider = collider.nextOnObject) collider.ChangeLayer();
        }
    }

    /// <summary>The object's rectangle, if it belongs to the user interface.</summary>
    public UIRect? uiRect { get; internal set; }

    public SceneObject? parent { get; private set; }
    public Scene? scene { get; private set; }
    public IReadOnlyList<SceneObject> children => childList;
    public IReadOnlyList<Component> components => componentList;
    public SceneObject root => parent is null ? this : parent.root;

    /// <summary>How many children it can take before their list has to grow.</summary>
    public int roomForChildren { get => childList.Capacity; set => childList.EnsureCapacity(value); }

    /// <summary>Makes an object that is active at once; without a parent it belongs to the active scene.</summary>
    public SceneObject(string name = "", SceneObject? parent = null)
    {
        this.name = name;
        if (parent == null) Scenes.active.Adopt(this);
        else Attach(parent);
        activeInHierarchy = parent == null || parent.activeInHierarchy;
    }

    private SceneObject() { }

    /// <summary>Makes the root of a template: it lives in no scene, and nothing below it runs.</summary>
    public static SceneObject NewTemplate(string name) => new() { name = name };

    /// <summary>Gives it another parent, or none; its place in the world stays unless told otherwise.</summary>
    public void SetParent(SceneObject? newParent, bool keepWorld = true)
    {
        if (isDestroyed || ReferenceEquals(parent, newParent)) return;
        for (var above = newParent; above is not null; above = above.parent)
            if (ReferenceEquals(above, this)) throw new ArgumentException($"{path} can't go below itself");
        var (place, turn, size) = keepWorld ? (position, angles, worldScale) : default;
        Detach();
        if (newParent == null) Scenes.active.Adopt(this);
        else Attach(newParent);
        Invalidate();
        if (keepWorld) SetWorld(place, turn, size);
        RefreshActive();
    }

    private void Attach(SceneObject newParent)
    {
        parent = newParent;
        newParent.childList.Add(this);
        if (scene != newParent.scene) SetScene(newParent.scene);
        UpdateLayout(newParent);
    }

    internal void SetScene(Scene? newScene)
    {
        scene = newScene;
        foreach (var child in childList) child.SetScene(newScene);
    }

    private static void UpdateLayout(SceneObject? container)
    {
        if (container?.uiRect is { } rect) rect.ChildrenChanged();
    }

    private void Detach()
    {
        LeaveList();
        if (uiRect is not null) uiRect.Forget();
        parent = null;
    }

    private void LeaveList()
    {
        if (parent is null) scene?.Release(this);
        else parent.childList.Remove(this);
        UpdateLayout(parent);
    }

    /// <summary>The object's place among the children of its parent; later ones are drawn over earlier ones.</summary>
    public int siblingIndex
    {
        get => parent is null ? scene?.IndexOf(this) ?? 0 : parent.childList.IndexOf(this);
        set
        {
            if (parent is null || isDestroyed) return;
            var list = parent.childList;
            list.Remove(this);
            list.Insert(Math.Clamp(value, 0, list.Count), this);
            UpdateLayout(parent);
        }
    }

    public void SetFirstSibling() => siblingIndex = 0;
    public void SetLastSibling() => siblingIndex = int.MaxValue;

    /// <summary>Moves it out of its scene, so that loading another scene leaves it alive.</summary>
    public void KeepAcrossScenes()
    {
        if (isDestroyed) return;
        SetParent(null);
        scene?.Release(this);
        Scenes.persistent.Adopt(this);
        RefreshActive();
    }

    /// <summary>The object's place in the tree, as "root/child/grandchild".</summary>
    public string path => parent is null ? name : $"{parent.path}/{name}";

    internal override void BeginDestroy()
    {
        if (isDestroyed) return;
        // It still knows its parent, so that its last hooks find it where it was.
        LeaveList();
        MarkDestroyed();
        Destroys.Add(this);
        if (parent is null) Destroys.AddRoot(this);
    }

    private void MarkDestroyed()
    {
        isDestroyed = true;
        foreach (var component in componentList) component.MarkDestroyed();
        foreach (var child in childList) child.MarkDestroyed();
    }

    internal override void EndDestroy()
    {
        activeInHierarchy = false;
        for (var i = 0; i < componentList.Count; i++) componentList[i].FinishDisable();
        for (var i = 0; i < childList.Count; i++) childList[i].EndDestroy();
        for (var i = 0; i < componentList.Count; i++) componentList[i].FinishDestroy();
    }

    /// <summary>Takes a destroyed tree apart, so that whoever still holds one object of it doesn't keep all the others.</summary>
    internal void Dissolve()
    {
        foreach (var child in childList) child.Dissolve();
        childList.Clear();
        componentList.Clear();
        parent = null;
    }

    /// <summary>Destroys all children, last to first.</summary>
    public void DestroyChildren()
    {
        for (var i = childList.Count - 1; i >= 0; i--) Destroy(childList[i]);
    }
}
