namespace ClientTests;

/// <summary>Requests that have their answer already.</summary>
internal static class Answered
{
    internal static KestRequest With(string answer)
    {
        var request = new KestRequest();
        request.OnRsp(Json.Parse($"[{answer}]"));
        return request;
    }
}
