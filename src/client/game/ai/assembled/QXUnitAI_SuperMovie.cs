namespace Game;

/// <summary>The AI of assembled units in story battles, where all fight from one distance.</summary>
public sealed class QXUnitAI_SuperMovie : QXUnitAI_Super
{
    public override float attackDistance => 1150;
}
