/*
 * Compares the mail state with the object's own active flag at each lobby update and acts only on
 * a change: it switches the object and slides the face in from the left.
 */
namespace Game;

/// <summary>The side button that is there while the player has unread mail; its first child is its face.</summary>
public sealed class LobbySideButtonMail : Component
{
    private const float slideDistance = 150;
    private const float slideTime = 0.25f;

    protected override void OnCreate()
    {
        sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);
        sceneObject.GetInChildren<ToDoTipsPoint>()?.Show(() => ToDoTipsType.Normal);
    }

    /// <summary>
    /// The lobby's event reaches this method even while the object is inactive, so the button can
    /// switch itself on again.
    /// </summary>
    protected override void OnStart() => QXLobbyMain.onUpdate += OnUpdateAlways;
    protected override void OnDestroy() => QXLobbyMain.onUpdate -= OnUpdateAlways;

    public void OnUpdateAlways()
    {
        var hasMail = QXWorldData.HasNewMail();
        if (hasMail == sceneObject.activeSelf) return;
        sceneObject.SetActive(hasMail);
        var face = sceneObject.children[0];
        // Completing an earlier slide puts the face at its resting place, which is read next;
        // otherwise a halfway position would become the new target.
        Tweens.Kill(face, complete: true);
        if (!hasMail) return;
        var place = face.localPosition;
        face.localPosition = place - new Vector3(slideDistance, 0, 0);
        Tweens.MoveLocalX(face, place.x, slideTime).Unscaled();
    }

    public void OnClick()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIMenuSwitch);
        QXLobbyMain.pageManager.Show("Mail");
    }
}
