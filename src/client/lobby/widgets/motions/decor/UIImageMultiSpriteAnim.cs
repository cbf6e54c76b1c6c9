namespace Game;

/// <summary>Shows sprites one after another on the image beside it, without end and in real time.</summary>
public sealed class UIImageMultiSpriteAnim : Component
{
    [Authored] public float durationTime = 0.5f;

    /// <summary>Without them it loads from a folder those that have a prefix and the numbers from start to end.</summary>
    [Authored] public Sprite[] sprites = [];

    [Authored] public string abName = "GUI/EffectImage";
    [Authored] public string spriteNamePrefix = "";
    [Authored] public int startIndex, endIndex;

    private readonly AnimImage anim = new(unscaleTime: true);
    private Image image = null!;

    protected override void OnCreate()
    {
        image = sceneObject.Get<Image>()!;
        if (spriteNamePrefix != "" && sprites.Length == 0) sprites = [.. Load().OfType<Sprite>()];
        anim.Init(sprites, durationTime, TransparentRamp.None);
    }

    private IEnumerable<Sprite?> Load()
    {
        for (var i = startIndex; i <= endIndex; i++) yield return IconCacheManager.GetIcon(abName, $"{spriteNamePrefix}{i}");
    }

    protected override void OnStart() => anim.Play(loopTimes: 0, showLast: true, loopInterval: 0);
    protected override void OnStep() => anim.OnUpdate(image);
}
