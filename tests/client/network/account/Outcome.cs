namespace ClientTests;

/// <summary>Waits for a request and gives its code.</summary>
internal static class Outcome
{
    internal static int Of(IKestRequest request) => Session.Await(request).rspCode;
}
