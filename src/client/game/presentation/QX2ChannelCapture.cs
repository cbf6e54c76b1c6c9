namespace Game;

/// <summary>The capture point of one lane: who owns it, who is taking it, and how high its bonus has grown.</summary>
public class QX2ChannelCapture : Component
{
    /// <summary>Whom a lane belongs to.</summary>
    public enum Own { Player, Enemy, Neutral }

    private const float levelSeconds = 15;
    private const int highestLevel = 2;

    /// <summary>How much brighter than the point its words are; in its own colour they can't be read on it.</summary>
    private const float textLight = 0.6f;

    private static readonly QXAudio[] laneSounds = [QXAudio.BattleChl0, QXAudio.BattleChl1, QXAudio.BattleChl2];

    [Authored] public int channel;
    [Authored] public TextMesh textProgress = null!;
    [Authored] public TextMesh textDesc = null!;
    [Authored] public Color colorPlayer;
    [Authored] public Color colorEnemy;
    [Authored] public Color colorNeutral;

    /// <summary>Darkens what is behind the texts, and fades with them.</summary>
    [Authored] public SpriteRenderer? plate;

    /// <summary>Keeps the owner's colour after the point has faded.</summary>
    [Authored] public SpriteRenderer? ownerRing;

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

    public float orignAlpha;
    public Color _curColor;
    public Color _dstColor;

    /// <summary>The dispute is being shown.</summary>
    public bool show = true;

    private SpriteRenderer sprite = null!;

    protected override void OnCreate()
    {
        sprite = sceneObject.Get<SpriteRenderer>()!;
        orignAlpha = sprite.color.a;
        sprite.enabled = true;
        SetAlpha(0);
    }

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

    /// <summary>Takes the point and its texts out of the battle.</summary>
    public void Disable()
    {
        sceneObject.SetActive(false);
        textDesc.sceneObject.SetActive(false);
        textProgress.sceneObject.SetActive(false);
    }

    private Color ColorOf(Own own) => own switch
    {
        Own.Player => colorPlayer,
        Own.Enemy => colorEnemy,
        _ => colorNeutral,
    };

    private Color TextColorOf(Own own) => Color.Lerp(ColorOf(own), Color.white, textLight);

    private void SetAlpha(float alpha)
    {
        sprite.color = KestColor.Alpha(sprite.color, alpha);
        textDesc.color = KestColor.Alpha(textDesc.color, alpha * 2);
        if (plate != null) plate.color = KestColor.Alpha(plate.color, alpha * 2);
    }

    private void ShowTexts(bool progress, bool desc)
    {
        textProgress.enabled = progress;
        if (plate != null) plate.enabled = progress || desc;
        textDesc.enabled = desc;
    }

    private void ShowProgress() => textProgress.text = Numbers.Percent(Numbers.Truncate(captureProgress * 100));

    private void Fade(float from, float to, float seconds, float delay = 0) =>
        Tweens.Value(from, to, seconds, SetAlpha).Delay(delay).Id(this);

    private void Dispute(float fadeIn)
    {
        ShowTexts(progress: true, desc: false);
        if (show) return;
        show = true;
        Tweens.Kill(this);
        Fade(0, orignAlpha, fadeIn);
    }

    private void Rest()
    {
        show = false;
        ShowTexts(progress: false, desc: curOwn == Own.Neutral);
        if (curOwn == Own.Neutral)
        {
            textDesc.text = KestLocalization.GetScene("NeutralCaptureChannel");
            textDesc.color = colorNeutral;
        }
        // A short dispute ends while the point is still fading in.
        Tweens.Kill(this);
        SetAlpha(0);
    }

    private void ShowLevelUp()
    {
        textDesc.text = KestLocalization.GetScene("CaptureLevelUp");
        textDesc.color = TextColorOf(curOwn);
        Notify(curOwn == Own.Player ? "OurCaptureChannelLevelUp" : "EnemyCaptureChannelLevelUp");
        sprite.color = KestColor.Alpha(ColorOf(curOwn), orignAlpha);
        ShowTexts(progress: false, desc: true);
        Tweens.Kill(this);
        Fade(orignAlpha, 0, 2);
    }

    /// <summary>The texts have a form for each lane, with the bonus that it gives now.</summary>
    private void Notify(string key) =>
        KestMsgScrollManager.ShowMsg(
            KestLocalization.FormatScene($"{key}{channel}", BuffQXBattleChannelCapture.GetPercentAdd(captureLevel)));

    private void ShowOwner(Own oldOwn)
    {
        (_curColor, _dstColor) = (ColorOf(oldOwn), ColorOf(curOwn));
        if (ownerRing != null) ownerRing.color = KestColor.Alpha(_dstColor, curOwn == Own.Neutral ? 0 : orignAlpha);
        if (curOwn != Own.Neutral)
        {
            var key = curOwn == Own.Player ? "OurCaptureChannel" : "EnemyCaptureChannel";
            textDesc.text = KestLocalization.FormatScene(key);
            Notify(key);
            if (curOwn == Own.Player) QXAudioPlayer.PlayOneShot(laneSounds[channel], 1);
        }
        ShowTexts(progress: false, desc: true);
        textDesc.color = KestColor.Alpha(TextColorOf(curOwn), orignAlpha * 2);
        if (!show) return;
        show = false;
        Tweens.Kill(this);
        Tweens.Value(0, 1, 0.5f, Blend).Id(this);
        Fade(orignAlpha, 0, 2, delay: 0.5f);
    }

    private void Blend(float part) => sprite.color = KestColor.Alpha(Color.Lerp(_curColor, _dstColor, part), sprite.color.a);
}
