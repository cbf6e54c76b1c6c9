/*
 * Gives pointAdd once and never takes it back, but raises buffRecoverSpeedAdd only until OnEndCast
 * subtracts recoverAdd, so that value must not change during a cast; without a living building
 * both steps do nothing.
 */
namespace Game;

/// <summary>Build points at once, and more of them while the cast lasts.</summary>
public class SkillBasePointAdd() : BaseSkill(CastType.Click)
{
    [Attr("pointAdd")] protected int pointAdd;
    [Attr("recoverAdd")] protected float recoverAdd;

    protected override void OnStartCast()
    {
        base.OnStartCast();
        if (building is not { } side) return;
        KestMsgScrollManager.ShowSceneMsgWithKey("SkillBasePointAddStart");
        side.AddPoint(pointAdd);
        side.buffRecoverSpeedAdd += recoverAdd;
    }

    protected override void OnEndCast()
    {
        base.OnEndCast();
        if (building is not { } side) return;
        KestMsgScrollManager.ShowSceneMsgWithKey("SkillBasePointAddOver");
        side.buffRecoverSpeedAdd -= recoverAdd;
    }
}
