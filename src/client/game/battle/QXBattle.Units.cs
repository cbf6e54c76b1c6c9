namespace Game;

public partial class QXBattle
{
    /// <summary>Registers a created unit; nothing once the outcome is decided.</summary>
    public static void AddUnit(Unit unit, QXUnitAI unitAi) => throw new NotImplementedException();

    public static void OnUnitDead(Unit unit) => throw new NotImplementedException();

    /// <summary>The walk over all units of each frame, which also keeps the lanes in order.</summary>
    public static void UpdateList(Action<QXUnitAI, int, int>? updateUnitListFunc) => throw new NotImplementedException();

    public static Unit? CreateUnitSummon(Unit summoner, string name, Vector3 position, float faceZ) =>
        CreateUnitByCreator(summoner, name, summoner.level, summoner.star, position, faceZ, true, "QXUnitAI_Summoned");

    public static Unit? CreateUnitByCreator(
        Unit creator, string name, int level, int star, Vector3 position, float faceZ, bool additionalUseCreatorDriver, string? defaultAi) => throw new NotImplementedException();

    public static void Enemy1BossCreate() => throw new NotImplementedException();
    public static void Enemy1BossDead() => throw new NotImplementedException();
}
