namespace Game;

/// <content>The named points of a model, and what others attach to it.</content>
public partial class Model
{
    /// <summary>What others have attached; destroyed with the model.</summary>
    public readonly List<SceneObject> extraObjects = [];

    /// <summary>How many hits can be seen at once on a ship in heavy fire.</summary>
    private const int roomForEffects = 64;

    private readonly Dictionary<string, SceneObject> _points = [];
    private readonly Dictionary<string, List<SceneObject>> _pointLists = [];
    private SceneObject? effectNode, genNode;

    /// <summary>Where effects sit that name no point; made when it is first needed, since shots do without.</summary>
    public SceneObject effectTempNode => effectNode.Living() ?? (effectNode = MakeNode("EffectNode", roomForEffects));

    /// <summary>Where others put what they attach.</summary>
    public SceneObject extraDefaultNode => genNode.Living() ?? (genNode = MakeNode("GenNode"));

    private SceneObject MakeNode(string nodeName, int room = 0) =>
        new(nodeName, sceneObject) { layer = sceneObject.layer, roomForChildren = room };

    /// <summary>All points of a name, in the order of the tree.</summary>
    public List<SceneObject> FindPoints(string name)
    {
        if (_pointLists.TryGetValue(name, out var points)) return points;
        points = [];
        KestTransformFind.FindChildren(sceneObject, name, points);
        _pointLists[name] = points;
        return points;
    }

    /// <summary>The point of a name, or the model's own object.</summary>
    public SceneObject FindPoint(string name) => FindPoint(name, sceneObject);

    /// <summary>The point of a name, or else where effects sit.</summary>
    public SceneObject FindPoint_Effect(string name) => FindPoint(name, effectTempNode);

    private SceneObject FindPoint(string name, SceneObject otherwise)
    {
        if (_points.TryGetValue(name, out var point)) return point;
        point = sceneObject.FindDeep(name) ?? otherwise;
        _points[name] = point;
        return point;
    }

    public void AddExtraObject(SceneObject obj) => extraObjects.Add(obj);

    public void DeleteExtraObject()
    {
        foreach (var extra in extraObjects)
            if (extra != null) Destroy(extra);
        extraObjects.Clear();
    }
}
