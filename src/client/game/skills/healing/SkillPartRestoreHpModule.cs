/*
 * Compares its unit's curHp in each update with a threshold fixed in OnInit, and casts when the
 * skill is ready and the hull is below it. During the cast, OnCasting applies one prepared
 * MedicInfo every quarter of a second. A text marks the start and the end, unless the unit is
 * dead.
 */
namespace Game;

/// <summary>Repairs its own unit once that is badly damaged.</summary>
public sealed class SkillPartRestoreHpModule : Skill
{
    private const float RECOVER_CIRCLE = 0.25f;

    /// <summary>What a cast restores, and below which part of its hit points the unit needs it; both in percent.</summary>
    [Attr("hpRecoverPercent")] public float hpRecoverPercent;

    [Attr("restorePercent")] public float restorePercent;

    private MedicInfo medicInfo = null!;
    private int restoreHp;
    private float timer;

    protected override void OnNew()
    {
        mode = SkillMode.TriggerCast;
        autoCast = false;
    }

    protected override void OnInit()
    {
        restoreHp = Numbers.Truncate(restorePercent * unit!.hp / 100);
        // Splits the whole amount over the cast: with a duration of 2 the share is 0.125, so 40
        // percent of 1000 comes as eight portions of 50. Without a duration one portion holds
        // everything.
        var share = duration > 0 ? RECOVER_CIRCLE / duration : 1;
        medicInfo = new MedicInfo
        {
            extraMedic = false,
            srcSkill = this,
            medicType = MedicType.DPC,
            dsc = RECOVER_CIRCLE,
            medicDistance = 1,
            genericLevel = genericLevel,
            unitMedic = Numbers.Truncate(hpRecoverPercent * unit.hp / 100 * share),
        };
        medicInfo.FinishLoad();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (GetSkillState() == SkillState.Ready && unit!.curHp < restoreHp) Cast();
    }

    protected override void OnStartCast()
    {
        base.OnStartCast();
        // Half a period puts the portions at about 0.125 s, 0.375 s and so on, away from the end
        // of the cast, where frame timing could cost one.
        timer = RECOVER_CIRCLE / 2;
        ShowText();
    }

    protected override bool OnCasting()
    {
        timer -= Time.step;
        if (timer >= 0) return true;
        timer += RECOVER_CIRCLE;
        medicInfo.MedicOn(unit!, unit!.position, unit, showTextPop: true, null);
        return true;
    }

    protected override void OnEndCast()
    {
        base.OnEndCast();
        ShowText();
    }

    private void ShowText()
    {
        if (!unit!.isAlive) return;
        var above = unit.position + new Vector3(0, unit.boundRadius * 2);
        var text = KestLocalization.GetScene("PartRestoreHpModuleStart");
        BattleTextPopManager.DrawGoodState(text, unit.playerId, above, crit: false, unit.boundRadius);
    }
}
