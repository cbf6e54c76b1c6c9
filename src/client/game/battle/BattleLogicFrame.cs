/*
 * Offers battle timers whose rate is a whole number of frames, reached through static methods. The
 * shorter AddTimer overloads only fill in what the caller left out, a null owner or 0 ticks, and
 * end in the overload with four arguments. The id it returns is an int, which is also what tells
 * the two RemoveTimer overloads apart.
 */
namespace Game;

/// <summary>Timers that count frames instead of seconds.</summary>
public class BattleLogicFrame : Component
{
    public static BattleLogicFrame? instance { get; private set; }

    public static void Create(SceneObject? attachTo) => throw new NotImplementedException();
    public static void Clear() => throw new NotImplementedException();
    public static int AddTimer(int rate, Action callBack) => AddTimer(null, rate, 0, callBack);
    public static int AddTimer(object? objId, int rate, Action callBack) => AddTimer(objId, rate, 0, callBack);
    public static int AddTimer(int rate, int ticks, Action callBack) => AddTimer(null, rate, ticks, callBack);
    public static int AddTimer(object? objId, int rate, int ticks, Action callBack) => throw new NotImplementedException();

    /// <summary>Spreads the timers of one rate over the frames of their period.</summary>
    public static int AddAutoBalanceTimer(int rate, Action callBack, int random) => AddAutoBalanceTimer(null, rate, callBack, random);

    public static int AddAutoBalanceTimer(object? objId, int rate, Action callBack, int random) => throw new NotImplementedException();
    /// <summary>
    /// Takes the id of one timer; an id held in a variable of type object would choose the overload
    /// by owner instead.
    /// </summary>
    public static void RemoveTimer(int timerId) => throw new NotImplementedException();
    public static void RemoveTimer(object? objId) => throw new NotImplementedException();
}
