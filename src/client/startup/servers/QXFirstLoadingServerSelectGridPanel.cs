/*
 * Shows one server in the selection list and decides whether the player may enter it. Init binds
 * the cell to an entry, draws what is known and subscribes to the server's role data; when that
 * arrives, OnRoles redraws the role. Clicks only pass the cell to the callback given to Init, and
 * Admit is a separate check that judges the entry at the moment it is called. Init has to come
 * first, since serverEntryInfo is null until then.
 */
namespace Game;

/// <summary>One entry of the server list: its name, its state as a colour, and the account's role there as soon as that is known.</summary>
public sealed class QXFirstLoadingServerSelectGridPanel : Component
{
    private const float fadeSeconds = 0.1f;

    [Authored] public SceneObject goUseBaseInfo = null!;
    [Authored] public Text textPlayerBaseLevel = null!;
    [Authored] public Text textNickname = null!;
    [Authored] public Image imageAvatar = null!;
    [Authored] public Text textServerName = null!;
    [Authored] public Image imageStateIcon = null!;
    [Authored] public Button? buttonServerSelect;
    [Authored] public Color colorStateNormal, colorStateCrowd, colorStateFull, colorStateOffline, colorStateStop, colorUnknown;

    private Action<QXFirstLoadingServerSelectGridPanel>? onClick;
    private ServerInfo? serverInfo;

    public ServerEntryInfo serverEntryInfo { get; private set; } = null!;

    private Color stateColor => serverEntryInfo.state switch
    {
        ServerEntryInfo.State_Normal => colorStateNormal,
        ServerEntryInfo.State_Crowd => colorStateCrowd,
        ServerEntryInfo.State_Full => colorStateFull,
        ServerEntryInfo.State_Offline => colorStateOffline,
        ServerEntryInfo.State_Stop => colorStateStop,
        _ => colorUnknown,
    };

    /// <summary>The key of the reason why the player can't log in here; a full server only takes those who have a role on it.</summary>
    private string? refusal => serverEntryInfo.state switch
    {
        ServerEntryInfo.State_Full when serverInfo is not { hasUser: true } =>
            string.Create(Numbers.culture, $"ServerStateMsg_Crowd{serverInfo?.userDataLoadState ?? 0}"),
        ServerEntryInfo.State_Stop => "ServerStateMsg_Stop",
        ServerEntryInfo.State_Offline => "ServerStateMsg_Offline",
        _ => null,
    };

    public void Init(ServerEntryInfo serverEntryInfo, Action<QXFirstLoadingServerSelectGridPanel> onClick)
    {
        this.serverEntryInfo = serverEntryInfo;
        this.onClick = onClick;
        // Must come before serverInfo is replaced: afterwards the old server could no longer be
        // reached, and its roles would go on redrawing a cell that shows another one.
        StopListening();
        serverInfo = serverEntryInfo.server;
        serverInfo?.onUserDataLoaded += OnRoles;
        imageStateIcon.color = stateColor;
        textServerName.text = serverEntryInfo.fullName;
        ShowRole();
    }

    /// <summary>Whether the player may log in here; if not, he is told why at what he has clicked.</summary>
    internal bool Admit(Component clicked)
    {
        // Read once, so that sound, hint and result agree. As it is worked out at the call, a role
        // that has loaded since Init already opens a full server.
        var key = refusal;
        QXAudioPlayer.PlayOneShot(key is null ? QXAudio.UIButtonClick : QXAudio.UIError);
        if (key is not null) Hint.Above(clicked, KestLocalization.GetUI("ServerSelect", key));
        return key is null;
    }

    protected override void OnCreate()
    {
        // The cell itself gets a button if it has none, and the optional inner button leads to the
        // same handler.
        sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);
        buttonServerSelect.Living()?.clicked.Add(OnClick);
    }

    /// <summary>
    /// Only Init subscribes, so a cell that has been disabled hears of new roles again only after
    /// another Init.
    /// </summary>
    protected override void OnDisable() => StopListening();

    private void OnClick() => onClick?.Invoke(this);
    private void StopListening() => serverInfo?.onUserDataLoaded -= OnRoles;

    private void OnRoles(ServerInfo server)
    {
        // Read before ShowRole changes it, so that role data already in view is refreshed without
        // fading in again.
        var isShowUserInfo = goUseBaseInfo.activeSelf;
        ShowRole();
        if (!isShowUserInfo) Tweens.Fade(goUseBaseInfo.GetOrAdd<CanvasGroup>(), 1, fadeSeconds).From(Color.clear).Unscaled();
    }

    private void ShowRole()
    {
        // Only the first role is shown. With no server object or no role the block is hidden, and
        // the texts of a former entry stay in it unseen.
        var role = serverInfo?.users.FirstOrDefault();
        goUseBaseInfo.SetActive(role is not null);
        if (role is null) return;
        textPlayerBaseLevel.text = $"Lv.{role.level}";
        textNickname.text = role.nickName;
        imageAvatar.sprite = QXUIUtils.LoadUserAvaterIcon(role.avatar);
    }
}
