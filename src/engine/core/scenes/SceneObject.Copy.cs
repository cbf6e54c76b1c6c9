namespace Orrery;

/// <content>Copies of objects and templates.</content>
public sealed partial class SceneObject
{
    /// <summary>Copies an object with all below it; the copy keeps the names, and its created hooks have run when this returns.</summary>
    public static SceneObject Instantiate(SceneObject template, SceneObject? parent = null)
    {
        var copy = CopyTemplate(template);
        if (parent == null) Scenes.active.Adopt(copy);
        else copy.Attach(parent);
        copy.RefreshActive();
        return copy;
    }

    /// <summary>Makes a copy that lives in no scene yet.</summary>
    internal static SceneObject CopyTemplate(SceneObject template)
    {
        var copies = new Dictionary<EngineObject, EngineObject>();
        var copy = template.CopyTree(copies);
        foreach (var (from, to) in copies)
            if (from is Component component) AuthoredMembers.Of(component.GetType()).Copy(component, to, copies);
        return copy;
    }

    /// <summary>Copies the object of a component and returns the copy's component.</summary>
    public static T Instantiate<T>(T template, SceneObject? parent = null) where T : Component
    {
        var index = template.sceneObject.componentList.IndexOf(template);
        return (T)Instantiate(template.sceneObject, parent).componentList[index];
    }

    private SceneObject CopyTree(Dictionary<EngineObject, EngineObject> copies)
    {
        var copy = new SceneObject { name = name, tag = tag, layer = layer, activeSelf = activeSelf };
        copy.localPosition = ownPosition;
        copy.localAngles = ownAngles;
        copy.localScale = ownScale;
        copies.Add(this, copy);
        foreach (var component in componentList)
        {
            var other = copy.AddSilently(component.GetType());
            other.CopySwitch(component);
            copies.Add(component, other);
        }
        foreach (var child in childList)
        {
            var other = child.CopyTree(copies);
            other.parent = copy;
            copy.childList.Add(other);
        }
        return copy;
    }
}
