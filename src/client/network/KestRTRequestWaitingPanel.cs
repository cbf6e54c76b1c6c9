namespace KestNetwork;

/// <summary>
/// A panel that is seen until its request succeeds; after a failure it stays, since the client then takes over the screen.
/// </summary>
public class KestRTRequestWaitingPanel : Component
{
    protected IKestRequest? _request;

    /// <summary>Whatever the caller wants to have at hand when the answer comes.</summary>
    protected object? _data;

    protected override void OnCreate() => sceneObject.SetActive(_request is not null);

    public virtual void OnRspSucc(IKestRequest request)
    {
        if (Alive(this)) sceneObject.SetActive(false);
        Forget();
    }

    public virtual void OnRspFail(IKestRequest request) => Forget();

    public virtual void Show(IKestRequest request, object? data = null)
    {
        (_request, _data) = (request, data);
        sceneObject.localPosition = Vector3.zero;
        sceneObject.SetActive(true);
        request.AddRspSucc(OnRspSucc).AddRspFail(OnRspFail);
    }

    private void Forget() => (_request, _data) = (null, null);
}
