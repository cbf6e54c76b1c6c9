namespace Game;

/// <summary>A ship on a map, with its name above it and an outline in the colour of its faction.</summary>
public sealed class QXMapUnit : Component
{
    private const float nameHeight = 1.8f;

    /// <summary>Within this many squared radii the player meets another ship.</summary>
    private const float reach = 1.5f;

    /// <summary>Holds all ships of the map.</summary>
    [Authored] public SceneObject unitsNode = null!;

    [Authored] public TextMesh textName = null!;
    [Authored] public Unit unit = null!;

    public QXMapUnitsData.MapUnit? data;

    /// <summary>Whoever puts it on the map sets <see cref="data"/>.</summary>
    public QXMapUnit Init(QXMapUnitsData.MapUnit data) => this;

    protected override void OnStart()
    {
        var outline = RTEffectRenderer.FindOrCreate(unit, RTEffectType.Outterline);
        outline.color = Common.factions[unit.faction].mainColor;
        outline.Show();
    }

    protected override void OnStep()
    {
        textName.sceneObject.position = unit.sceneObject.position + new Vector3(0, nameHeight * unit.boundRadius, -1);
        textName.sceneObject.angles = default;
        if (data?.type != QXMapUnitsData.MapUnit.Type.Player) return;
        for (var i = 0; i < unitsNode.children.Count; i++)
            if (unitsNode.children[i] != sceneObject && IsNear(unitsNode.children[i]))
                Player_EnterBattle(unitsNode.children[i].Get<QXMapUnit>());
    }

    private bool IsNear(SceneObject other) =>
        ((Vector2)(other.position - sceneObject.position)).lengthSquared < reach * unit.boundRadius * unit.boundRadius;

    public static void Player_EnterBattle(QXMapUnit? other) => Scenes.Load("QXFleet");

    /// <param name="size">0 for large letters, above it for small ones, below it for those it has.</param>
    public void MC_ShowNameText(int size)
    {
        if (size >= 0) textName.characterSize = size == 0 ? 8 : 2;
        textName.sceneObject.SetActive(true);
    }

    public void MC_HideNameText() => textName.sceneObject.SetActive(false);
}
