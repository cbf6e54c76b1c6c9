/*
 * Counts a timer down from effectDuration and picks the frame from the share of time gone by, then
 * frees itself. Init sets everything anew, so the effect can be used again.
 */
namespace Game;

/// <summary>An explosion from a sheet of frames, with its sound.</summary>
public sealed class ExplodeEffect : Effect
{
    /// <summary>Folder and name of the sheet below "Sprite".</summary>
    [Authored] public string spriteName = "";
    [Authored] public float effectDuration = 1;
    [Authored] public bool shake;

    private Sprite[] m_Sprites = [];
    private SpriteRenderer m_Renderer = null!;
    private float m_EffectTimer;

    protected override void OnCreate()
    {
        m_Renderer = sceneObject.Get<SpriteRenderer>()!;
        // The name needs exactly one slash; otherwise no frames are loaded, and the effect still
        // sounds and ends on time.
        if (spriteName.Split('/') is [var folder, var sheet])
            m_Sprites = [.. KestResourceManager.instance!.LoadSubAssets<Sprite>($"Sprite/{folder}", sheet)];
    }

    public override void Init(Color color, Model? model)
    {
        m_Renderer.enabled = true;
        m_EffectTimer = effectDuration;
        // Replaces the last frame of an earlier use before the first step comes.
        ShowFrame();
        if (shake) BattleCamera.Shake();
        QXAudioPlayer.Play(QXAudio.EffectExplode, loop: false, 1);
    }

    protected override void OnStep()
    {
        ShowFrame();
        m_EffectTimer -= Time.step;
        if (m_EffectTimer < 0) Free();
    }

    private void ShowFrame()
    {
        if (m_Sprites.Length == 0) return;
        // With 10 frames and half the time gone, part is 0.49 and frame 4 is shown.
        var part = Math.Clamp(1 - m_EffectTimer / effectDuration - 0.01f, 0, 1);
        var frame = Math.Min((int)(part * m_Sprites.Length), m_Sprites.Length - 1);
        m_Renderer.sprite = m_Sprites[frame];
    }
}
