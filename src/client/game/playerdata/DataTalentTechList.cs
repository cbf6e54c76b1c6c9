namespace Game;

/// <summary>The talent techs that a player has learnt.</summary>
public partial class DataTalentTechList
{
    /// <summary>0 when it isn't learnt.</summary>
    public int GetTech(QXTalentTechType type) => throw new NotImplementedException();

    /// <summary>Adds what learnt techs give to all units.</summary>
    public void SetGlobal(PlayerGlobalChars globalChars) => throw new NotImplementedException();
}
