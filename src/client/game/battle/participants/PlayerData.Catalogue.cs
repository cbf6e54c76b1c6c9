namespace Game;

/// <content>His units as the screens list them.</content>
public partial class PlayerData
{
    /// <summary>The catalogues that were made to look at somebody; a battle needs their memory.</summary>
    private static readonly List<QX2GenericSourceList> tempSourceLists = [];

    public QX2GenericSourceList? sourceList;

    static PlayerData() => Engine.OnReset(tempSourceLists.Clear);

    public QX2GenericSourceMainPlayerList? sourceMainPlayerList => sourceList as QX2GenericSourceMainPlayerList;

    public void LoadSourceList()
    {
        if (sourceList is null)
        {
            sourceList = new QX2GenericSourceList();
            tempSourceLists.Add(sourceList);
        }
        sourceList.Load(this);
    }

    public void CalcSourceList() => sourceList?.Recalc();

    public void ClearSourceList()
    {
        if (sourceList is null) return;
        tempSourceLists.Remove(sourceList);
        sourceList.Clear();
        sourceList = null;
    }

    /// <summary>Empties the catalogues of all but the signed-in player.</summary>
    public static void ClearTempSourceList()
    {
        foreach (var list in tempSourceLists) list.Clear();
        tempSourceLists.Clear();
    }
}
