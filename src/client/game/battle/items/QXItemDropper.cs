namespace Game;

/// <summary>Lets enemy units drop items when enough of them have died; its state is shared by all of a battle.</summary>
public class QXItemDropper : Component
{
    private const int pointsPerStrength = 10;

    public static int curDropPoints;

    /// <summary>More points than these make something drop.</summary>
    public static int dropNext;

    public static bool start = true;

    /// <summary>What the next drop has to be; empty leaves it to the loot.</summary>
    public static string categorySpecified = "";

    public static int countSpecified;
    public static QXItemDropNotify? onItemDrop;
    public static QXItemGetNotify? onItemGet;

    static QXItemDropper() => Engine.OnReset(() =>
    {
        curDropPoints = 0;
        dropNext = 0;
        start = true;
        categorySpecified = "";
        countSpecified = 0;
        (onItemDrop, onItemGet) = (null, null);
    });

    public static void Init() => Plan(0);

    private static void Plan(int seconds)
    {
        curDropPoints = 0;
        var points = Numbers.Truncate(QXBattle.loot?.pointForDrop?.Get(seconds, 0) ?? 0);
        dropNext = Numbers.Truncate(KestRandom.GaussianDistribution(points, 1));
    }

    /// <summary>Called when its unit dies: counts the unit's strength, and drops an item when enough has come together.</summary>
    public void Drop()
    {
        if (QXBattle.isGameStop || QXBattle.isGameQuit || !start) return;
        var wasBoss = QXBattle.CreateBossDrop(sceneObject.Get<Unit>()!);
        if (wasBoss || QXBattle.loot is not { disableDrop: false }) return;
        var strength = QXUnitConfigDefine.Get(name)?.strength ?? 0;
        curDropPoints += (int)MathF.Round(strength * pointsPerStrength, MidpointRounding.ToEven);
        if (curDropPoints <= dropNext) return;
        var category = categorySpecified;
        categorySpecified = "";
        QXBattle.CreateDrop(sceneObject.position, category, category == "" ? 0 : countSpecified, isHQ: false);
        Plan(Numbers.Truncate(QXBattle.gameTimer));
    }
}
