namespace Orrery;

/// <summary>Finds what lies under a point of the screen: first the canvases from the front, then colliders in the world.</summary>
internal static class PointerHits
{
    /// <summary>A point within a collider can be measured to lie this far from it.</summary>
    private const float rounding = 0.01f;

    private static readonly Hit[] colliders = new Hit[256];

    internal static void Find(Vector2 screenPoint, List<PointerHit> into)
    {
        // What is parked beside the screen lies under the black sides of a wide window.
        if (!Screen.safeArea.Contains(screenPoint)) return;
        using var canvases = Scratch<Canvas>.Rent();
        Canvas.GetFrontFirst(canvases.list);
        foreach (var canvas in canvases.list)
        {
            var camera = canvas.drawingCamera;
            var ray = new PointerRay(screenPoint, camera);
            if (!IsOpen(canvas.sceneObject.parent)) continue;
            var first = into.Count;
            Walk(canvas.sceneObject, camera, ray, into);
            into.Reverse(first, into.Count - first);
        }
        FindInWorld(screenPoint, into);
    }

    /// <summary>Whether the groups above a nested canvas let the pointer take it.</summary>
    private static bool IsOpen(SceneObject? above)
    {
        for (; above is not null; above = above.parent)
            if (above.Get<CanvasGroup>() is { blocksPointer: false, enabled: true }) return false;
        return true;
    }

    /// <summary>Goes through a tree in the order of drawing.</summary>
    private static void Walk(SceneObject target, Camera? camera, in PointerRay ray, List<PointerHit> into)
    {
        if (!LetsIn(target, ray)) return;
        if (target.Get<Graphic>() is { takesPointer: true, isActiveAndEnabled: true } graphic)
        {
            var point = ray.On(target);
            if (graphic.uiRect.rect.Contains(point)) into.Add(new PointerHit(target, camera, target.ToWorld(point)));
        }
        foreach (var child in target.childList)
            if (child.activeSelf && child.Get<Canvas>() is not { isActiveAndEnabled: true }) Walk(child, camera, ray, into);
    }

    private static bool LetsIn(SceneObject target, in PointerRay ray)
    {
        foreach (var component in target.componentList)
        {
            if (component is CanvasGroup { blocksPointer: false, enabled: true }) return false;
            if (component is Mask { enabled: true } && !target.uiRect!.rect.Contains(ray.On(target))) return false;
        }
        return true;
    }

    private static void FindInWorld(Vector2 screenPoint, List<PointerHit> into)
    {
        if (Camera.main is not { } camera || !IsInView(camera, screenPoint)) return;
        var ray = new PointerRay(screenPoint, camera);
        // A camera with perspective sees a point of the screen at another place of each depth.
        var depth = camera.sceneObject.position.z;
        var (start, end) = ((Vector2)ray.At(depth), (Vector2)ray.At(depth + camera.far));
        var count = Contacts.Ray(start, end - start, (end - start).length, camera.layerMask, colliders);

        // A ray doesn't meet what it begins in, which is all that lies straight before the camera.
        if (start != end) count += Contacts.Circle(start, rounding, camera.layerMask, colliders.AsSpan(count));
        var first = into.Count;
        for (var i = 0; i < count; i++)
        {
            var target = colliders[i].collider.sceneObject;
            var point = ray.At(target.position.z);
            if (target.GetInParents<IPointerTarget>() is null || Meeting.Nearest(colliders[i].collider, point).distance > rounding)
                continue;
            var place = into.Count;
            while (place > first && into[place - 1].target.position.z >= target.position.z) place--;
            into.Insert(place, new PointerHit(target, camera, point));
        }
    }

    private static bool IsInView(Camera camera, Vector2 screenPoint) =>
        camera.viewport.Contains(new Vector2(screenPoint.x / Screen.width, screenPoint.y / Screen.height));
}
