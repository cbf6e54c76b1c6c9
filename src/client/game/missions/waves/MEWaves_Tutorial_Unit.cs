/*
 * Passes the fields read by TutorialUnitEvent to CreateUnitSpecialPosition after the delay.
 */
namespace Game;

/// <summary>Places one ship.</summary>
public class MEWaves_Tutorial_Unit : TutorialUnitEvent
{
    protected override void Create(QX2BattleMain main) => main.CreateUnitSpecialPosition(player, info, channel, x, y, delayEnter);
}
