/*
 * OnStartCast speeds up the friends already on the lane, listens for new ones, creates the shield
 * ship and shows the effect. OnUpdate cancels the cast once the ship is gone, and OnEndCast ends
 * the listening and the display. The lane field doubles as the mark of a running cast: while it is
 * null, as after a start outside a standard battle, OnUpdate cancels nothing and OnEndCast has
 * nothing to undo.
 */
namespace Game;

/// <summary>Sends a ship with a wide shield up one lane, and speeds up all friends on that lane while it lives.</summary>
public class SkillBaseDefenceField() : BaseSkill(CastType.Channel)
{
    private const string defenceFieldUnitName = "Human_DefenceField";
    private const string effectName = "DefenceFieldSpeedUp";

    /// <summary>The field appears so far before the start line, and the effect so far behind it.</summary>
    private const float offset = 400;

    private const float effectDepth = 10;

    /// <summary>What of the field grows with the characteristics of the skill.</summary>
    private static readonly CharType[] gains =
        [CharType.ShieldDefenceAddPercent, CharType.ShieldHpAddPercent, CharType.HpAddPercent, CharType.DefenceAddPercent];

    [Attr("lifeTimeAfterArrive")] protected float lifeTimeAfterArrive;
    private Unit? fieldUnit;
    private SceneObject? effect;

    /// <summary>The lane of the running cast; the caller may already aim at the next one.</summary>
    private int? lane;

    /// <summary>
    /// A ref to the static delegate of the own side, so that += and -= change that field itself and
    /// not a copy.
    /// </summary>
    private ref QXUnitCreatedDelegate? onFriendCreated =>
        ref isPlayer0 ? ref QXBattle.onUnitCreatedPlayer0 : ref QXBattle.onUnitCreatedEnemy1;
    private ParticleSystem? particles => effect.Living()?.GetInChildren<ParticleSystem>();

    protected override void OnNew()
    {
        base.OnNew();
        if (KestResourceManager.instance!.LoadAsset<SceneObject>("Model/Effect", effectName) is not { } template) return;
        effect = SceneObject.Instantiate(template, QXBattleSceneMain.instance.Living()?.sceneObject);
        particles.Living()?.Stop();
    }

    public override void ApplySkillAttrToUnitAttr() => Strengthen(defenceFieldUnitName, gains);

    protected override void OnStartCast()
    {
        base.OnStartCast();
        if (main == null) return;
        // Comes before the subscription, because OnUnitCreated lets through only units whose
        // channel equals it.
        lane = castChannel;
        onFriendCreated += OnUnitCreated;
        foreach (var friend in QXBattle.chlUnits![playerId][castChannel]) SpeedUp(friend.unit);
        var info = new DataGenericUnit(defenceFieldUnitName, level, star);
        fieldUnit = main.CreateUnit(unit!.playerId, info, castChannel, offsetY: -offset, center: true, offsetX: 0, mustCreate: true);
        fieldUnit.Living()?.sceneObject.Get<QXUnitAI_DefenceField>()?.InitDefenceField(lifeTimeAfterArrive);
        ShowEffect();
        main.channelIndictor[castChannel].Show(isPlayer0);
    }

    private void OnUnitCreated(Unit friend, int channel)
    {
        if (channel == lane) SpeedUp(friend);
    }

    private void SpeedUp(Unit? friend) => Buff.CreateAndAdd<BuffSpeedUp>(friend, this, "SpeedUp", BuffGetMode.Normal);

    private void ShowEffect()
    {
        if (effect == null) return;
        // The minus keeps the effect on the own side: at -(battleStartPosY + 400) for the player,
        // whose forward.y is 1, and at the positive value for the opponent.
        effect.position = new Vector3(LaneX(castChannel), -forward.y * (QXBattle.battleStartPosY + offset), effectDepth);
        effect.up = forward;
        particles.Living()?.Play();
    }

    public override void OnUpdate()
    {
        // A ship that could not be created leaves fieldUnit null, so the cast is cancelled at the
        // next update instead of running on.
        if (lane is not null && (fieldUnit == null || fieldUnit.isDie)) Cancel();
        base.OnUpdate();
    }

    protected override void OnEndCast()
    {
        base.OnEndCast();
        if (lane is not { } ended) return;
        lane = null;
        fieldUnit = null;
        onFriendCreated -= OnUnitCreated;
        particles.Living()?.Stop();
        main.Living()?.channelIndictor[ended].Hide();
    }

    protected override void OnDelete()
    {
        base.OnDelete();
        // Needed when the skill is deleted in mid-cast, as the static delegate would go on calling
        // it; removing a handler that isn't there does nothing.
        onFriendCreated -= OnUnitCreated;
        EngineObject.Destroy(effect);
        effect = null;
    }
}
