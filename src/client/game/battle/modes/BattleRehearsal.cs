namespace Game;

/// <summary>Loads and draws once, while the screen is still covered, all that a battle can show.</summary>
internal static class BattleRehearsal
{
    private static readonly string[] folders = ["Model/Effect", "Model/Shield", "Prefab/HpBar", "Prefab/BattleMisc"];

    internal static void Run()
    {
        if (Rehearsal.Begin() is not { } rehearsal) return;
        var models = InfoModel.types.Select(name => InfoModel.Get(name)!.infoBasic.prefabType).OfType<SceneObject>();
        foreach (var template in models.Concat(folders.SelectMany(Assets.LoadAll<SceneObject>))) rehearsal.Show(template);
        foreach (var material in Assets.LoadAll<Material>("Material")) rehearsal.Show(material);
        rehearsal.Show(KestLocalization.GetScene("ShieldBroken"));
    }
}
