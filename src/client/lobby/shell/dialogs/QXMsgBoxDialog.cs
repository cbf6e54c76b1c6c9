/*
 * Walks through the dialogItems of a stage: Init starts at the first, FindPlayable moves the index
 * to the next line that may be shown, and ShowItem sets up picture, speaker, effects and typing.
 * OnStep reveals the text, while a tap completes it, goes on or ends the conversation. The last
 * line, the skip button and a tap on a hidden line all lead to Finish, which sets stage to null;
 * from then on steps and taps do nothing.
 */
namespace Game;

/// <summary>Plays a conversation line by line; a tap completes a line or leads to the next one.</summary>
[OpenToRules("A battle opens the conversations of its story")]
public sealed class QXMsgBoxDialog : Component, IPointerDown
{
    private const string avatars = "GUI/Avatar";
    private const float fadeTime = 0.5f;
    private const float backgroundAlpha = 0.5f;
    private const float shakeHeight = 20, shakeTime = 0.2f;
    private const int shakeCount = 10;

    /// <summary>Seconds for each character; letters come faster than signs.</summary>
    private const float pace = 0.06f, englishPace = 0.03f;

    [Authored] public DialogBubble left = null!;
    [Authored] public DialogBubble right = null!;

    /// <summary>Marks that a line can show on either side, whoever speaks.</summary>
    [Authored] public SceneObject search_Left = null!;

    [Authored] public SceneObject search_Right = null!;
    [Authored] public Image background = null!;
    [Authored] public SceneObject lightning = null!;
    [Authored] public Button buttonSkip = null!;
    [Authored] public SceneObject dialogWindow = null!;

    /// <summary>Seen while a line gives way to what is behind the box.</summary>
    [Authored] public SceneObject textOnHide = null!;

    /// <summary>The sound of typing.</summary>
    [Authored] public AudioSource audioSource = null!;

    private QXDialogStage? stage;
    private SceneObject? uiShowPanel;
    private SceneObject? curUIShow;
    private bool setState;
    private int m_CurIdx;
    private Tween shake;

    /// <summary>Whose text appears.</summary>
    private DialogBubble? speaker;

    private float nextDuration, nextAddTimer;
    private bool contextAllShown;

    /// <summary>
    /// Valid only while stage is set and the index lies within the list, so callers test those
    /// first.
    /// </summary>
    private QXDialogItem item => stage!.dialogItems[m_CurIdx];

    protected override void OnCreate() => buttonSkip.clicked.Add(OnClickSkip);

    /// <summary>Begins a conversation; the panel holds pictures that its lines may show.</summary>
    public void Init(QXDialogStage stage, SceneObject? uiShowPanel, bool setState = true)
    {
        this.stage = stage;
        this.uiShowPanel = uiShowPanel;
        this.setState = setState;
        m_CurIdx = 0;
        nextDuration = KestLocalization.langEigen == "En" ? englishPace : pace;
        audioSource.mute = !SystemOptionHelper.soundEnable;
        if (!FindPlayable())
        {
            Finish();
            return;
        }
        Tweens.Fade(background, backgroundAlpha, fadeTime).From(0).Unscaled().Id(this);
        ShowItem();
    }

    /// <summary>Passes over lines whose picture says that they make no sense now.</summary>
    private bool FindPlayable()
    {
        while (m_CurIdx < stage!.dialogItems.Count && !MakesSense(item)) m_CurIdx++;
        // The search starts at the current index, so a line that fits stays chosen; an index equal
        // to the count means that none is left.
        return m_CurIdx < stage.dialogItems.Count;
    }

    /// <summary>
    /// A line without a picture, or whose picture carries no condition, counts as making sense;
    /// only a condition that answers false drops it.
    /// </summary>
    private bool MakesSense(QXDialogItem line) => PictureOf(line)?.Get<DialogShowContiditon>()?.IsShow() ?? true;

    private SceneObject? PictureOf(QXDialogItem item) => item.uiShow == "" ? null : uiShowPanel.Living()?.Find(item.uiShow);

    private void ShowItem()
    {
        ShowPicture(PictureOf(item));
        textOnHide.SetActive(item.hide);
        dialogWindow.SetActive(!item.hide);
        // A hidden line shows just its picture and textOnHide. It starts no typing, which is why
        // OnStep passes over it too.
        if (item.hide) return;
        ShowSpeaker(item.lr ? left : right);
        search_Left.SetActive(item.isSearchL);
        search_Right.SetActive(item.isSearchR);
        lightning.SetActive(item.bgEffect == BgEffect.Lightning);
        if (item.bgEffect == BgEffect.MoveShock) Shake();
        BeginTyping();
    }

    private void Shake()
    {
        // An earlier shake is completed before rest is read; taken in mid-shake, rest would be a
        // displaced position, and the background would end there.
        shake.Kill(complete: true);
        var shaken = background.sceneObject;
        var rest = shaken.localPosition;
        shake = Tweens.MoveLocalY(shaken, shakeHeight, shakeTime).Loops(shakeCount).Unscaled().OnDone(() => shaken.localPosition = rest);
    }

    private void ShowPicture(SceneObject? picture)
    {
        // The old picture goes off before the new one comes on, so one shared by two successive
        // lines stays visible.
        if (curUIShow != null) curUIShow.SetActive(false);
        curUIShow = picture;
        if (picture != null) picture.SetActive(true);
    }

    private void ShowSpeaker(DialogBubble bubble)
    {
        speaker = bubble;
        left.sceneObject.SetActive(item.lr);
        right.sceneObject.SetActive(!item.lr);
        Tweens.Fade(bubble.goChatPaopao, 1, fadeTime).From(0).Unscaled().Id(this);
        var resources = KestResourceManager.instance!;
        bubble.imageAvatar.sprite = resources.LoadAsset_Sprite(avatars, item.avatar) ?? resources.LoadAsset_Sprite(avatars, "Null");
        bubble.textName.text = item.name;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (stage is null) return;
        if (item.hide) Finish();
        else if (!contextAllShown) EndTyping();
        else ShowNext();
    }

    private void ShowNext()
    {
        m_CurIdx++;
        if (FindPlayable()) ShowItem();
        else Finish();
    }

    public void OnClickSkip() => Finish();

    private void Finish()
    {
        if (stage is not { } played) return;
        // Clearing stage before the rest makes a second call return above, so a conversation is
        // recorded and its window closed just once.
        stage = null;
        // With setState false, a one-time conversation can be played without being marked as seen.
        if (played.oneTimeOnly && setState) DataAPI.UserState_DialogAdd(played.name);
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
    }

    protected override void OnDisable()
    {
        // The pictures are found in the panel handed to Init, so they have to be switched off
        // here. The shake is killed through its own handle, as it lacks the id that the fades
        // carry.
        ShowPicture(null);
        Tweens.Kill(this);
        shake.Kill(complete: true);
        audioSource.Stop();
    }

    private void BeginTyping()
    {
        speaker!.textContent.text = item.content;
        speaker.textContent.shownCount = 0;
        speaker.textContinue.SetActive(false);
        nextAddTimer = 0;
        contextAllShown = false;
    }

    protected override void OnStep()
    {
        if (stage is null || item.hide || contextAllShown) return;
        if (!audioSource.isPlaying) audioSource.Play();
        var text = speaker!.textContent;
        nextAddTimer += Time.unscaledStep;
        // The remainder stays in the timer, and a slow frame can show several characters. The
        // duration must be above zero, or this loop would not end.
        while (nextAddTimer > nextDuration)
        {
            nextAddTimer -= nextDuration;
            text.shownCount++;
        }
        if (text.shownCount >= text.characterCount) EndTyping();
    }

    private void EndTyping()
    {
        contextAllShown = true;
        speaker!.textContent.shownCount = int.MaxValue;
        speaker.textContinue.SetActive(true);
        audioSource.Stop();
    }
}
