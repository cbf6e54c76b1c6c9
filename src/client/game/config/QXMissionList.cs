namespace Game;

/// <summary>The missions of one table.</summary>
public partial class QXMissionList
{
    /// <summary>One mission.</summary>
    public partial class Mission;
}
