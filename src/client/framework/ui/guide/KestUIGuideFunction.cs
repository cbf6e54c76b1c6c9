namespace Game;

/// <summary>What a step of the guide needs to know of one screen: where to point, when to show, and when it is done.</summary>
public class KestUIGuideFunction : Component
{
    public KestUIGuideInfoFunction infoFunction = [];
    public KestUIGuideInfoItem infoItem = new();

    public virtual void Init(KestUIGuideInfoFunction infoFunction, KestUIGuideInfoItem infoItem)
    {
        this.infoFunction = infoFunction;
        this.infoItem = infoItem;
    }

    public virtual bool EnterCondition() => true;
    public virtual bool LeaveCondition() => true;

    /// <summary>May give the two focus slots other targets, or make them invalid.</summary>
    public virtual void OnFocusCheck(KestUIGuideFocus[] focus) { }

    public virtual void Show(KestUIGuideFocus[] focus) => sceneObject.SetActive(true);
    public virtual void Hide() => sceneObject.SetActive(false);

    /// <summary>Points a slot at what is found; it becomes invalid when nothing is, or when the search fails.</summary>
    protected void Aim(KestUIGuideFocus slot, Func<SceneObject?> find)
    {
        slot.Invalid();
        try
        {
            if (find().Living() is not { } target) return;
            slot.SetTarget(target);
            slot.UpdatePosition();
        }
        catch (Exception error)
        {
            KestLog.Error($"{GetType().Name}: target find error: {error.Message}\n{error.StackTrace}");
        }
    }
}
