namespace Game;

/// <summary>Glows while the player has points for the research tree.</summary>
public class QXTechToDo : GlowingToDo
{
    protected override bool isLit => QXWorldData.talentTech.techPointLeft > 0;
}
