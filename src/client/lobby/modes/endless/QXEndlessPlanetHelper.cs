namespace Game;

/// <summary>Shows the planet of the current endless level.</summary>
[OpenToRules("An endless level draws one of its planets")]
public sealed class QXEndlessPlanetHelper : Component
{
    /// <summary>The names of their models, level after level.</summary>
    public static readonly int[] plants = [1, 2, 4, 5, 8, 9, 13, 14, 16, 18, 23, 25, 28, 31, 33, 37, 38, 39];

    public SceneObject? plant;

    /// <summary>The place of the shown planet in the list.</summary>
    private int shown = -1;

    // A jump or a new run changes the level while the page is open.
    protected override void OnStep()
    {
        var wanted = QXWorldData.endless.levelId % plants.Length;
        if (wanted == shown) return;
        shown = wanted;
        if (plant != null) Destroy(plant);
        if (KestResourceManager.instance!.LoadAsset<SceneObject>("Model/Planet", Numbers.Text(plants[shown])) is not { } model) return;
        plant = SceneObject.Instantiate(model, sceneObject);
        plant.localPosition = new Vector3(0, 0, -1000);
        // In a battle the globe stands at the edge of the field, dimmed; here it is the main thing.
        foreach (var globe in plant.GetAllInChildren<SpriteRenderer>())
        {
            globe.sceneObject.localPosition = default;
            globe.color = Color.Lerp(globe.color, Color.white, 0.6f);
        }
    }
}
