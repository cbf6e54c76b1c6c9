using System.Text;

namespace KestNetwork;

/// <summary>Makes the engine's web requests in the form that all our services take.</summary>
public static class KestStdWebServiceHelper
{
    public static WebRequest CreateRequestPost(string url, Json? dataReq, int timeout)
    {
        var request = new WebRequest(url) { body = Encoding.UTF8.GetBytes(dataReq?.ToString() ?? "{}"), timeout = timeout };
        request.SetHeader("Content-Type", "application/json");
        return request;
    }

    public static WebRequest CreateRequestGet(string url, int timeout) => new(url) { timeout = timeout };
}
