/*
 * Adds up four recovery speeds and draws 36 strokes for each whole 1 of the sum, so 0.5 gives 18.
 */
namespace Game;

/// <summary>Shows how fast skill points come back.</summary>
public sealed class QX2BattleSkillPointRecoverText : RecoverText
{
    protected override float StrokesFor(QX2PlayerBuilding building) => strokes *
        (building.skillRecoverSpeed + building.captureSkillRecoverSpeedAdd + building.buffSkillRecoverSpeedAdd
            + building.techSkillRecoverSpeedAdd);
}
