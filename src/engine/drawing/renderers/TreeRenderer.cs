namespace Orrery;

/// <summary>One entry of a frame that holds all below its object: drawables and renderers, in the order of the tree.</summary>
public abstract class TreeRenderer : Renderer
{
    private readonly List<(Component component, Kind kind)> steps = [];

    private enum Kind { Draw, Begin, End }

    /// <summary>
    /// The camera that draws it; without one it lies flat on the screen, and its world is counted in pixels of the screen.
    /// </summary>
    [Authored]
    public Camera? camera
    {
        get;
        set
        {
            field = value;
            OnCameraChange();
        }
    }

    private protected virtual void OnCameraChange() { }

    /// <summary>The tree's own camera, or that of the next tree above it.</summary>
    internal Camera? drawingCamera
    {
        get
        {
            if (camera != null) return camera;
            for (var above = sceneObject.parent; above is not null; above = above.parent)
                if (above.Get<TreeRenderer>() is { camera: not null } tree && tree.camera != null) return tree.camera;
            return null;
        }
    }

    /// <summary>What is left of its alpha by what stands above it.</summary>
    private protected virtual float alphaFromAbove => 1;

    /// <summary>Writes down what to draw, and marks the renderers among it so that they aren't drawn for themselves too.</summary>
    internal void Collect(int mark)
    {
        steps.Clear();
        Collect(sceneObject, mark);
    }

    private void Collect(SceneObject target, int mark)
    {
        var components = target.components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is TreeRenderer && components[i] != this && components[i].isActiveAndEnabled) return;
        var first = steps.Count;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ICanvasScope && components[i].isActiveAndEnabled) steps.Add((components[i], Kind.Begin));
        var scopes = steps.Count - first;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ICanvasDrawable && components[i] != this && components[i].isActiveAndEnabled) Add(components[i], mark);
        for (var i = 0; i < target.children.Count; i++)
            if (target.children[i].activeSelf) Collect(target.children[i], mark);
        for (var i = scopes - 1; i >= 0; i--) steps.Add((steps[first + i].component, Kind.End));
    }

    private void Add(Component drawable, int mark)
    {
        steps.Add((drawable, Kind.Draw));
        if (drawable is Renderer renderer) renderer.canvasMark = mark;
    }

    internal sealed override void Draw(QuadBatch batch)
    {
        batch.BeginFade(alphaFromAbove);
        foreach (var (component, kind) in steps)
            if (kind == Kind.Draw) Drawing.Draw((ICanvasDrawable)component, batch);
            else if (kind == Kind.Begin) ((ICanvasScope)component).Begin(batch);
            else ((ICanvasScope)component).End(batch);
        batch.EndFade();
    }
}
