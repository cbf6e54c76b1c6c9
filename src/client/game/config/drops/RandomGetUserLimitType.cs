namespace Game;

/// <summary>How far a player must be for a random reward.</summary>
public enum RandomGetUserLimitType
{
    None, TutorialL1, TutorialL2, NewUser,
}

/// <summary>Tells whether the signed-in player may get a random reward.</summary>
public static class RandomGetUserLimitTypeChecker
{
    private const int firstLesson = 3;
    private const int secondLesson = 5;

    public static bool Check(RandomGetUserLimitType type) => type switch
    {
        RandomGetUserLimitType.TutorialL1 => QXWorldData.missionPass.IsPassNormal(firstLesson),
        RandomGetUserLimitType.TutorialL2 => QXWorldData.missionPass.IsPassNormal(secondLesson),
        _ => true,
    };

    /// <summary>Asks a function of the scripts.</summary>
    public static bool CheckFunc(string func) => KestLuaClient.Invoke<bool>(func);
}
