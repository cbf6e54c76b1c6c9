namespace Game;

/// <summary>The capture point of one lane: who owns it, who is taking it, and how high its bonus has grown.</summary>
public partial class QX2ChannelCapture : Component
{
    /// <summary>Whom a lane belongs to.</summary>
    public enum Own { Player, Enemy, Neutral }

    private const float levelSeconds = 15;
    private const int highestLevel = 2;

    [Authored] public int channel;
    [Authored] public TextMesh textProgress = null!;
    [Authored] public TextMesh textDesc = null!;
    [Authored] public Color colorPlayer;
    [Authored] public Color colorEnemy;
    [Authored] public Color colorNeutral;

    public Own curOwn = Own.Neutral;

    /// <summary>The side that is capturing the lane; its owner while nobody is.</summary>
    public Own newOwn = Own.Neutral;

    /// <summary>Seconds that the owner has held it undisputed.</summary>
    public float captureTime;

    public int captureLevel;
    public float captureProgress;

    /// <summary>Progress a second.</summary>
    public float captureRate;

    /// <summary>Set once the battle can begin.</summary>
    public bool start;

    public void Capture(Own who, float captureRate)
    {
        newOwn = who;
        this.captureRate = captureRate;
    }

    public void CancelCapture(float captureRate) => Capture(curOwn, captureRate);

    protected override void OnStep()
    {
        if (QXBattle.isGameStop) return;
        if (start && curOwn != newOwn) Advance();
        else Settle();
        ShowProgress();
    }

    /// <summary>A neutral lane is taken twice as fast as one that somebody holds.</summary>
    private void Advance()
    {
        captureProgress = Math.Min(captureProgress + captureRate * (curOwn == Own.Neutral ? 2 : 1) * Time.step, 1);
        if (captureProgress > 0.99999f) ChangeOwner();
        else Dispute(fadeIn: 1);
    }

    private void Settle()
    {
        captureProgress = Math.Max(captureProgress - captureRate * Time.step, 0);
        if (captureProgress > 0)
        {
            Dispute(fadeIn: 2);
            return;
        }
        if (show) Rest();
        if (curOwn != Own.Neutral) Hold();
    }

    /// <summary>The longer a lane is held, the more it gives.</summary>
    private void Hold()
    {
        captureTime += Time.step;
        var level = Math.Min(Numbers.Truncate(captureTime / levelSeconds), highestLevel);
        if (level <= captureLevel) return;
        captureLevel = level;
        ShowLevelUp();
    }

    private void ChangeOwner()
    {
        var oldOwn = curOwn;
        curOwn = newOwn;
        captureTime = 0;
        captureLevel = 0;
        captureProgress = 0;
        ShowOwner(oldOwn);
    }
}
