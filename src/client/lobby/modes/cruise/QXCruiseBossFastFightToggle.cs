/*
 * Binds a toggle to the saved option for fast fights against bosses. _SetState copies privilege
 * and option to the view when the object is enabled and again every half second, so that changes
 * made elsewhere show up. In the other direction OnValueChanged writes the player's choice to the
 * option, and OnPointerDown tells a player without the privilege why he is refused.
 */
namespace Game;

/// <summary>Lets a player with the privilege choose whether fast fights take on bosses.</summary>
public sealed class QXCruiseBossFastFightToggle : Component, IPointerDown
{
    private const float refreshInterval = 0.5f;

    [Authored] public Toggle toggle = null!;
    [Authored] public Text text = null!;

    private readonly KestRepeatExecutor _reUpdate = new(unscaledTime: true, KestRepeatExecutor.CatchUpMode.Simple);
    private Color orignColor;
    private Action refresh = null!;

    /// <summary>Tells from which rank on bosses can be beaten without a battle.</summary>
    public static string refusal => KestLocalization.FormatSceneType(
        "Msg", "FleetBossPVEFastBattleVipLevelRuquire", ConfigPrivilege.GetVipLevelWithPrivilege(PrivilegeType.CruiseBossModeFastBattle));

    private static bool hasPrivilege => ConfigPrivilege.cruiseBossModeFastBattle;
    private static KestPerfBool option => QXOption.cruiseBossModeFastFightEnable;

    public void OnPointerDown(PointerEvent e)
    {
        // A toggle that is not interactable reports no change, so the refusal hangs on the press
        // itself.
        if (!hasPrivilege) QXUIUtils.Refuse(refusal, toggle.sceneObject.uiRect);
    }

    protected override void OnCreate()
    {
        orignColor = text.color;
        refresh = _SetState;
        toggle.changed.Add(OnValueChanged);
    }

    protected override void OnEnable() => _SetState();

    protected override void OnStep() => _reUpdate.Update(refreshInterval, refresh);

    private void _SetState()
    {
        toggle.interactable = GameClient.isLoginOK && hasPrivilege;
        if (!GameClient.isLoginOK) return;
        // A choice that has outlived its privilege is taken back in the saved option too, not just
        // in the view.
        if (!hasPrivilege && option.value) option.value = false;
        text.color = hasPrivilege ? orignColor : Color.grey;
        // A change event here would run OnValueChanged and play its click sound though nobody
        // clicked.
        toggle.SetSilently(option.value);
    }

    private static void OnValueChanged(bool isOn)
    {
        if (!hasPrivilege) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        option.value = isOn;
    }
}
