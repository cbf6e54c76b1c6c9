namespace Game;

/// <summary>A unit built from a predefined design.</summary>
public class PrefabUnit : AssembleUnit
{
    /// <summary>The name of the design; pools go by it.</summary>
    public string prefabUnitName = "";

    public override int score => throw new NotImplementedException();

    public void Init(PlayerData player, string prefabUnitName, int level, int star, bool useAttackDistance2, UnitHideFlag hiddenFlag) => throw new NotImplementedException();
}
