namespace Game;

/// <summary>The name that the player has given his ship.</summary>
public class AssembleUnitInfo_NickName : AssembleUnitText
{
    protected override string TextOf(AssembleUnit unit) => unit is CustomUnit custom ? custom.nickName : "";
}
