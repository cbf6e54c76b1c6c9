namespace Game;

/// <summary>A place where a short tap opens the codex on the entry that is shown.</summary>
public class QX2FleetDescShow : ShortTapTarget
{
    private string unitName = "";
    private GenericType genericType;

    public void SetSource(QX2GenericSource source) => (genericType, unitName) = (source.type, source.genericName);

    public void MC_Show(QX2GenericSource source) => SetSource(source);

    protected override void OnTap()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        BookMainPanel.Open(KestLocalization.Core, genericType == GenericType.CustomUnit ? "MainFrameDesc" : "UnitDesc", unitName);
    }
}
