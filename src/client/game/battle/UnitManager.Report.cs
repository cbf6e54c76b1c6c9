/*
 * Offers debug text, for one unit, which may be null, or without an argument.
 */
namespace Game;

public partial class UnitManager
{
    public static string DebugMsg(Unit? unit) => throw new NotImplementedException();
    public static string Debug() => throw new NotImplementedException();
}
