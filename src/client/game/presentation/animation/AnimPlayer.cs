/*
 * Keeps named animations that draw on one shared renderer. Play stops the others first, and
 * OnUpdate may then drive them all, because a stopped one returns before it touches the renderer.
 */
namespace Game;

/// <summary>Several frame animations for one renderer, of which one plays at a time.</summary>
public sealed class AnimPlayer
{
    public readonly Dictionary<string, Anim> anims = [];

    public void Add(string name, Sprite[] sprites, float duration, TransparentRamp transparentRamp)
    {
        var anim = new Anim();
        anim.Init(sprites, duration, transparentRamp);
        anims.Add(name, anim);
    }

    public void Play(string name, int loopTimes, bool showLast, float loopInterval)
    {
        foreach (var (other, anim) in anims)
            if (other != name) anim.Stop();
        // A name that was never added throws here, after the others have been stopped. One that is
        // already playing just goes on.
        anims[name].Play(loopTimes, showLast, loopInterval);
    }

    public void Stop(string name) => anims[name].Stop();

    public void StopAll()
    {
        foreach (var anim in anims.Values) anim.Stop();
    }

    public bool isPlaying(string name) => anims[name].isPlay;
    public bool NothingPlaying() => !anims.Values.Any(anim => anim.isPlay);

    public void OnUpdate(SpriteRenderer renderer)
    {
        foreach (var anim in anims.Values) anim.OnUpdate(renderer);
    }
}
