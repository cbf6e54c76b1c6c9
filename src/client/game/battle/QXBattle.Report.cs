namespace Game;

public partial class QXBattle
{
    /// <summary>The text of a battle report.</summary>
    public static string Debug() => throw new NotImplementedException();

    public static string DebugUnit(QXUnitAI? ai) => throw new NotImplementedException();
}
