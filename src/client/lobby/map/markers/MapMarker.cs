namespace Game;

/// <summary>Base of what the player taps on a map. A press that lasts or moves is a drag of the map, and means nothing here.</summary>
public abstract class MapMarker : Component, IPointerDown, IPointerUp
{
    private const float longestTap = 0.5f;
    private const float messageTime = 3;

    private bool clickStart;
    private float clickTimer;

    /// <summary>How many pixels a tap may move.</summary>
    protected virtual float slack => 12;

    /// <summary>The guide may lead the player here, and then no release gets lost.</summary>
    protected virtual bool isGuided => false;

    protected abstract void OnTap(Vector2 screenPoint);

    public void OnPointerDown(PointerEvent e)
    {
        clickStart = true;
        clickTimer = 0;
    }

    public void OnPointerUp(PointerEvent e)
    {
        clickStart = false;
        var isTap = clickTimer <= longestTap && (e.position - e.pressPosition).lengthSquared <= slack * slack;
        if (isTap || (isGuided && KestUIGuide.isShown)) OnTap(e.position);
    }

    protected override void OnStep()
    {
        if (clickStart) clickTimer += Time.step;
    }

    /// <summary>Keeps the map still while what was tapped opens.</summary>
    protected static void HoldCamera() => QXWorldMapCamera.current.Living()?.LockForAMoment();

    internal static void Refuse(string reason, Vector2 screenPoint)
    {
        KestPopupFixWindow.ShowMsg(reason, screenPoint, messageTime);
        QXAudioPlayer.PlayOneShot(QXAudio.UIError);
    }

    protected static void Say(string text, Vector2 screenPoint, QXAudio sound)
    {
        KestPopupTextWindow.ShowMsg(text, screenPoint, messageTime);
        QXAudioPlayer.PlayOneShot(sound);
    }

    internal static IEnumerator<Wait> AfterLogin(Action action)
    {
        while (!GameClient.isLoginOK) yield return Wait.frame;
        action();
    }
}
