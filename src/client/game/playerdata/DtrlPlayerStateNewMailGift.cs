namespace Game;

/// <summary>Asks for the gifts that a new player is sent as his base grows.</summary>
public class DtrlPlayerStateNewMailGift
{
    public const string stateName = "NewUserMailGift";

    private const int lastBeginnersLevel = 20;

    /// <summary>The level of the base for each gift.</summary>
    private static readonly int[] giftLevels = [3, 5, 10, 12, 15, 18];

    /// <summary>How many gifts he has had.</summary>
    public static int curLevel => QXWorldData.states.GetInt(stateName);

    private static bool hasGiftsLeft => curLevel <= ConfigMisc._.NewUserMailGiftMaxLevel;

    /// <summary>Null when no gift is due.</summary>
    public KestRequest? Require()
    {
        var level = QXWorldData.playerBase.level;
        var isDue = hasGiftsLeft && level <= lastBeginnersLevel && giftLevels.Skip(curLevel).Any(needed => level >= needed);
        return isDue ? DataAPI.NewUserMailGift_Require(this) : null;
    }

    /// <summary>Counts one more gift in a request.</summary>
    public static void AS_SetState(Json req)
    {
        if (hasGiftsLeft)
            QXWorldData.states.AS_SetValue(new PlayerStateValueSet(stateName) { setInt = true, valueInt = curLevel + 1 }, req);
    }
}
