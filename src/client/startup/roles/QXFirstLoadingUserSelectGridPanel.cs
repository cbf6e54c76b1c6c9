/*
 * Fills one row with a role's level, name and picture, and passes the role's id on when the row is
 * clicked. The listener is added once, on creation, and reads the id and the callback only at the
 * click, so Init can set them afterwards.
 */
namespace Game;

/// <summary>One role in a list from which the player picks.</summary>
public sealed class QXFirstLoadingUserSelectGridPanel : Component
{
    [Authored] public Text textPlayerBaseLevel = null!;
    [Authored] public Text textNickname = null!;
    [Authored] public Image imageAvatar = null!;

    private Action<string>? onSelect;

    public string userId { get; private set; } = "";

    public void Init(ServerInfo.User userInfo, Action<string>? onSelect)
    {
        this.onSelect = onSelect;
        userId = userInfo.id;
        textPlayerBaseLevel.text = $"Lv.{userInfo.level}";
        // The nickname is shown only when robotName is empty.
        textNickname.text = userInfo.robotName != "" ? userInfo.robotName : userInfo.nickName;
        imageAvatar.sprite = QXUIUtils.LoadUserAvaterIcon(userInfo.avatar);
    }

    public void OnClick() => onSelect?.Invoke(userId);

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);
}
