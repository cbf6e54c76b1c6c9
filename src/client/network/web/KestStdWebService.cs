namespace KestNetwork;

/// <summary>Sends web requests and returns at once; they run in its routines, so its object has to live until they are answered.</summary>
public class KestStdWebService : Component
{
    public KestStdWebServiceRequest Post(string url, Json? jsonReq, int timeout) => Post<KestStdWebServiceRequest>(url, jsonReq, timeout);

    /// <summary>
    /// Sends it again, up to <paramref name="tryCount"/> times, while the server isn't reached or answers with an HTTP error.
    /// </summary>
    public KestStdWebServiceRequest PostRetry(string url, Json? jsonReq, int timeout, int tryCount, float tryWaitSeconds)
    {
        var request = new KestStdWebServiceRequest();
        request.Init(url, postOrGet: true, jsonReq, timeout, tryCount, tryWaitSeconds);
        StartRoutine(Repeat(request));
        return request;
    }

    /// <summary>Logs nothing of the answer.</summary>
    public KestStdWebServiceRequest PostSilent(string url, Json? jsonReq, int timeout) =>
        Send<KestStdWebServiceRequest>(url, postOrGet: true, jsonReq, timeout, isSilent: true);

    public KestStdWebServiceRequest Get(string url, int timeout) =>
        Send<KestStdWebServiceRequest>(url, postOrGet: false, null, timeout, isSilent: true);

    public T Post<T>(string url, Json? jsonReq, int timeout) where T : KestStdWebServiceRequest, new() =>
        Send<T>(url, postOrGet: true, jsonReq, timeout, isSilent: false);

    public T Get<T>(string url, int timeout) where T : KestStdWebServiceRequest, new() =>
        Send<T>(url, postOrGet: false, null, timeout, isSilent: false);

    public KestStdWebServiceRequest2 Post2(string url, object req, Type rspType, int timeout) =>
        Send(new KestStdWebServiceRequest2(rspType), KestStdWebServiceHelper.CreateRequestPost(url, Json.FromRecord(req), timeout));

    public KestStdWebServiceRequest2 Get2(string url, Type rspType, int timeout) =>
        Send(new KestStdWebServiceRequest2(rspType), KestStdWebServiceHelper.CreateRequestGet(url, timeout));

    public T Post2<T>(string url, object req, int timeout) where T : KestStdWebServiceRequest2, new() =>
        Send(new T(), KestStdWebServiceHelper.CreateRequestPost(url, Json.FromRecord(req), timeout));

    public T Get2<T>(string url, int timeout) where T : KestStdWebServiceRequest2, new() =>
        Send(new T(), KestStdWebServiceHelper.CreateRequestGet(url, timeout));

    /// <summary>Puts a service on an object; without one, on a new object of its name.</summary>
    protected static T AddTo<T>(SceneObject? host) where T : KestStdWebService =>
        (host.Living() ?? new SceneObject(typeof(T).Name)).Add<T>();

    protected static string WithSlash(string url) => url.EndsWith('/') ? url : url + "/";

    private T Send<T>(string url, bool postOrGet, Json? body, int timeout, bool isSilent) where T : KestStdWebServiceRequest, new()
    {
        var request = new T();
        request.Init(url, postOrGet, body, timeout, tryCount: 0, tryWaitSeconds: 0);
        StartRoutine(Await(request.Start(), isSilent ? request.OnRspSilent : request.OnRsp));
        return request;
    }

    private T Send<T>(T request, WebRequest attempt) where T : KestStdWebServiceRequest2
    {
        request.Init(attempt, attempt.url);
        StartRoutine(Await(attempt.Send(), request.OnRsp));
        return request;
    }

    private static IEnumerator<Wait> Await(WebRequest attempt, Action onRsp)
    {
        // Never within the call that sends it: the caller has yet to add his callbacks.
        do yield return Wait.frame;
        while (!attempt.isDone);
        onRsp();
    }

    private static IEnumerator<Wait> Repeat(KestStdWebServiceRequest request)
    {
        while (true)
        {
            var attempt = request.Start();
            do yield return Wait.frame;
            while (!attempt.isDone);
            if (!request.OnRspNetworkErrorRetry()) yield break;
            if (request.tryWaitSeconds > 0) yield return Wait.RealSeconds(request.tryWaitSeconds);
        }
    }
}
