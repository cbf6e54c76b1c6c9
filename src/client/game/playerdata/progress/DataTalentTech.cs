namespace Game;

/// <summary>One talent tech of a player.</summary>
public class DataTalentTech
{
    public QXTalentTechType type;
    public int level;
}
