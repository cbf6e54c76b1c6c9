namespace Game;

/// <summary>The share bridge of a channel in which nothing can be shared.</summary>
public class KestShareBase : IKestShare
{
    public virtual bool isInitOK => true;

    public virtual void Init(KestChlCfg cfg, KestShareInitParams p) { }
    public virtual void Free() { }
    public virtual void Open(string title, string content, string url, string? imagePath) { }
}
