namespace Game;

/// <summary>Sprite frames on an object, played at once or by the model.</summary>
public sealed class SpriteAnim : Component
{
    [Authored] public string animName = "";
    [Authored] public float durationTime = 0.5f;
    [Authored] public bool autoPlay;
    [Authored] public List<Sprite> sprites = [];

    /// <summary>Folder and name of a sheet below "Sprite", for an animation without sprites of its own.</summary>
    [Authored] public string spriteSetPath = "";

    [Authored] public TransparentRamp transparentRamp;
    [Authored] public SpriteRenderer? spriteRenderer;

    public readonly Anim anim = new();

    protected override void OnCreate()
    {
        if (spriteRenderer == null) spriteRenderer = sceneObject.Get<SpriteRenderer>();
        if (sprites.Count == 0 && spriteSetPath.Split('/') is [var folder, var name])
            sprites.AddRange(KestResourceManager.instance!.LoadSubAssets<Sprite>($"Sprite/{folder}", name));
        anim.Init([.. sprites], durationTime, transparentRamp);
    }

    protected override void OnStart()
    {
        if (autoPlay) PlayAnim(0);
    }

    protected override void OnStep()
    {
        if (spriteRenderer != null) anim.OnUpdate(spriteRenderer);
    }

    public void SetDuration(float seconds)
    {
        durationTime = seconds;
        anim.SetDuration(seconds);
    }

    public void PlayAnim(int loopTimes) => anim.Play(loopTimes, showLast: false, loopInterval: 0);
    public bool IsPlay() => anim.isPlay;
    public void StopAnim() => anim.Stop();
}
