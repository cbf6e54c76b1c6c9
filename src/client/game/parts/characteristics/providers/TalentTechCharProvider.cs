namespace Game;

/// <summary>Provides the characteristics of learnt talent techs; they grow with the player's level.</summary>
public sealed class TalentTechCharProvider : ICharProvider
{
    public static TalentTechCharProvider inst { get; } = new();
    public static string Remark() => "Tech";

    public int GetLevel() => QXWorldData.player.playerBase!.level;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public string GetCharProviderName() => KestLocalization.Get("CharRemark", "TalentTech");
    public int GetQuality() => 0;
}
