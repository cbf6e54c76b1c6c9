namespace Game;

/// <summary>Base of the rows of pips; the first child is the pattern for more of them.</summary>
public abstract class PointGrid : PointDisplay
{
    protected void ShowPips(int count)
    {
        var pips = sceneObject.children;
        while (pips.Count < count) SceneObject.Instantiate(pips[0], sceneObject);
        for (var i = 0; i < pips.Count; i++) pips[i].SetActive(i < count);
    }
}
