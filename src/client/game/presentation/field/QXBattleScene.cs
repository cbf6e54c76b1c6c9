namespace Game;

/// <summary>Puts the planet of the mission behind the field.</summary>
public sealed class QXBattleScene : Component
{
    private const string folder = "Model/Planet";

    /// <summary>Smaller ones have no air that could be seen.</summary>
    private const float leastHalo = 300;

    public SceneObject? plant;

    protected override void OnStart()
    {
        if (PlanetName() is not { } name || KestResourceManager.instance!.LoadAsset<SceneObject>(folder, name) is not { } template) return;
        plant = SceneObject.Instantiate(template, sceneObject);
        plant.localPosition = default;
        CreateHalo(plant);
    }

    private static string? PlanetName() => QXBattle.gameMode switch
    {
        QXGameMode.Mission => Numbers.Text((QXBattle.missionId + 2) / 3),
        QXGameMode.Endless => Numbers.Text(QXEndlessPlanetHelper.plants[QXWorldData.endless.levelId % QXEndlessPlanetHelper.plants.Length]),
        QXGameMode.Pirate => "0",
        _ => null,
    };

    /// <summary>Gives a large planet its light, as wide as its widest part.</summary>
    public static void CreateHalo(SceneObject? plantModel)
    {
        if (plantModel == null || plantModel.children.Count == 0) return;
        var size = plantModel.children.Max(part => part.localScale.x);
        if (size <= leastHalo || KestResourceLoad.LoadAsset<SceneObject>($"{folder}/PlanetHalo") is not { } template) return;
        var halo = SceneObject.Instantiate(template, plantModel);
        halo.localPosition = new Vector3(0, 0, 100);
        halo.localScale = new Vector3(size, size, 1);
    }
}
