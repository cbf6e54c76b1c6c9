/*
 * Polls the player's data each frame after login and redraws the picture, the texts and the
 * experience bar only when one of the compared values has changed. A click shows level and
 * progress in a popup, read afresh and not from the last drawn state.
 */
namespace Game;

/// <summary>The player in the currency bar: his picture, name and level, and how far it is to the next one.</summary>
public sealed class UserStatePanel : Component
{
    [Authored] public Image imageAvatar = null!;
    [Authored] public Text textName = null!;
    [Authored] public Text textLevel = null!;
    [Authored] public Image imageExp = null!;

    private (string avatar, string nickName, int level, int exp)? written;

    private static DataPlayerBase playerBase => QXWorldData.playerBase;

    protected override void OnStep()
    {
        if (!GameClient.isLoginOK) return;
        var now = (QXWorldData.user.avatar, QXWorldData.user.nickName, playerBase.level, playerBase.exp);
        // Null equals no tuple, so the first step after login draws everything. Comparing here
        // keeps the avatar from being loaded and the texts from being formatted in every frame.
        if (written == now) return;
        written = now;
        imageAvatar.sprite = QXUIUtils.LoadUserAvaterIcon(now.avatar);
        textName.text = now.nickName;
        textLevel.text = KestLocalization.Format("LevelText", now.level);
        imageExp.fillAmount = playerBase.isMaxLevel ? 1 : playerBase.GetExpLevelUpRate();
    }

    public void OnClickInfo()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        // Experience no longer counts at the last level.
        var text = playerBase.isMaxLevel
            ? KestLocalization.FormatUIType("QXLobby", "UserInfoTop", playerBase.level)
            : KestLocalization.FormatUIType("QXLobby", "UserInfo", playerBase.level, playerBase.GetExpLevelUpText());
        KestPopupFixWidthWindow.ShowMsg(text, KestPopupWindowHelper.GetPopupScreenPoint(sceneObject.uiRect!, new Vector2(0, -2), 0));
    }
}
