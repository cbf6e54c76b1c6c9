using System.Net;

namespace Orrery;

/// <summary>The system's proxy, except for this machine: a proxy elsewhere can't reach it.</summary>
public sealed class Proxy : IWebProxy
{
    public static Proxy instance { get; } = new();

    public ICredentials? Credentials
    {
        get => HttpClient.DefaultProxy.Credentials;
        set => HttpClient.DefaultProxy.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
}
