namespace Game;

/// <summary>Switches that hold for the whole battle.</summary>
public static class GlobalCore
{
    /// <summary>Every weapon with a second attack distance uses it.</summary>
    public static bool useAttackDistance2;

    public static bool useHighSpeed;

    /// <summary>By how much the second attack distance is longer.</summary>
    public static float attackDistance2Add;

    static GlobalCore() => Engine.OnReset(() =>
    {
        useAttackDistance2 = false;
        useHighSpeed = false;
        attackDistance2Add = 0;
    });

    public static float GetAttackDistance(float distance, int distance2Flag, Unit? unit)
    {
        if (distance2Flag != 1) return distance;
        var usesSecond = useAttackDistance2 || (unit != null && unit.useAttackDistance2);
        return usesSecond ? distance + attackDistance2Add : distance;
    }
}
