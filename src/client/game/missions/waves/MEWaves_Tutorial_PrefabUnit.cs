/*
 * Passes the fields read by TutorialUnitEvent to CreatePrefabUnitSpecialPosition once the delay is
 * over.
 */
namespace Game;

/// <summary>Places one predefined unit.</summary>
public class MEWaves_Tutorial_PrefabUnit : TutorialUnitEvent
{
    protected override void Create(QX2BattleMain main) => main.CreatePrefabUnitSpecialPosition(player, info, channel, x, y, delayEnter);
}
