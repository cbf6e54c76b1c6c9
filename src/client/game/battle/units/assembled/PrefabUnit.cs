namespace Game;

/// <summary>A unit built from a predefined design.</summary>
public class PrefabUnit : AssembleUnit
{
    /// <summary>The name of the design; pools go by it.</summary>
    public string prefabUnitName = "";

    public override int score => player.prefabUnits?.Get(prefabUnitName)?.GetScore() ?? 0;

    public void Init(PlayerData player, string prefabUnitName, int level, int star, bool useAttackDistance2, UnitHideFlag hiddenFlag)
    {
        this.player = player;
        unitClass = UnitClass.Prefab;
        this.prefabUnitName = prefabUnitName;
        unitName = name = "Loading_" + prefabUnitName;
        if (player.prefabUnits?.GetOrCreate(player, prefabUnitName, level, star) is not { } design) return;
        _Init(design, useAttackDistance2, hiddenFlag);
        if (level <= 0 || star < 0 || (level == design.level && star == design.star)) return;
        // All units of one design in a battle should be alike.
        KestLog.Warning2("当前在一个player中，prefabUnit的等级和星级应该是唯一的");
        SetLevel(level, star, true);
    }
}
