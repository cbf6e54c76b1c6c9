/*
 * Shows the cooldown of the base's skill and casts it. A skill of type Click is cast on pointer
 * down; the others are aimed with a LaneDrag and cast on release. Init has to come first, and
 * starts firstCDTimer, which OnStep counts down. Until it reaches 0, isLocked holds the pointer
 * handlers back, whatever the skill's own state is.
 */
namespace Game;

/// <summary>Casts the skill of the player's base: at once, on a lane, or at a point.</summary>
public sealed class QX2BattleSkillButton : CoolingButton, IPointerDown, IBeginDrag, IDrag, IEndDrag
{
    private const float firstCooldown = 15;

    public BaseSkill? skill;

    /// <summary>Hangs above the finger; its first child marks how far the skill reaches.</summary>
    public SceneObject skillCastShow = null!;

    /// <summary>Before it has run down no skill can be cast.</summary>
    public float firstCDTimer { get; set; }

    /// <summary>
    /// Without a skill this compares null with Ready and is false, so code behind isReady may use
    /// skill without a check.
    /// </summary>
    private bool isReady => skill?.GetSkillState() == SkillState.Ready;
    private bool isLocked => disable || firstCDTimer > 0;
    private bool canAim => skill is { castType: not BaseSkill.CastType.Click };

    public void Init(QX2PlayerBuilding building, BaseSkill? skill, int faction)
    {
        this.building = building;
        this.skill = skill;
        lastReadyState = false;
        firstCDTimer = firstCooldown;
        imageIcon.sprite = (skill is null ? null : Icon("SkillIcon", skill.name)).Living() ?? noIcon;
        if (skill is null) imageCDMask.fillAmount = 0;
        skillCastShow = MakePreview("SkillCastShow", previewDepth);
        LayerManager.SetLayer(skillCastShow, 0);
        drag = new LaneDrag(skillCastShow, previewDepth);
        var radius = skillCastShow.children[0];
        // Only a skill cast at a point shows its reach, as the child scaled by castRadius.
        if (skill is { castType: BaseSkill.CastType.Position }) radius.localScale = new Vector3(skill.castRadius, skill.castRadius, 1);
        else radius.SetActive(false);
        // Only ever adds to the flag: a button authored as disabled stays so after the tutorial.
        // ShowDisabled reads the result and so comes last.
        disable |= !isTutorialDone;
        ShowDisabled();
    }

    protected override void OnStep()
    {
        if (skill is null || disable) return;
        firstCDTimer = Math.Max(firstCDTimer - Time.step, 0);
        if (beginDrag) Show(spriteHighlight, cyan, 1);
        else if (firstCDTimer > 0) ShowCooling(firstCDTimer / firstCooldown);
        else if (skill.GetSkillState() == SkillState.Casting) ShowCasting(skill);
        else if (isReady) ShowReady(spriteHighlight);
        else ShowCooling(skill.GetLeftRatio());
    }

    private void ShowCasting(BaseSkill cast)
    {
        var mask = cast.mode is SkillMode.Active or SkillMode.Passive ? yellow : cyan;
        Show(spriteHighlight, mask, cast.GetLeftRatio());
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (isLocked || QXBattle.isGameQuit) return;
        if (isReady && skill!.castType == BaseSkill.CastType.Click) skill.Cast();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        // A locked skill just ignores the drag: beginDrag stays false, and so the later events do
        // nothing. Without a skill the code goes on to the next check, which cancels the drag.
        if (skill is not null && isLocked) return;
        if (!isReady)
        {
            e.CancelDrag();
            return;
        }
        // Set for a Click skill too, which lights the button up but has no preview to move.
        beginDrag = true;
        if (canAim) drag.Begin(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (beginDrag && canAim && !isLocked) drag.Step(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!beginDrag || isLocked) return;
        if (canAim && drag.Drop(e, out var lane, out var finger)) Cast(lane, finger);
        EndDrag();
    }

    private void Cast(int lane, Vector3 finger)
    {
        // The point is the one where the preview hung, 400 above the finger: a finger at y 100
        // aims at y 500. The lane isn't used then, though Drop still asks for a lit one. The
        // target has to be set before Cast.
        if (skill!.castType == BaseSkill.CastType.Position) skill.castPosition = LaneDrag.Above(finger);
        else skill.castChannel = lane;
        skill.Cast();
    }
}
