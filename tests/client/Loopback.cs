using System.Net;
using System.Net.Sockets;

namespace ClientTests;

/// <summary>Addresses on this machine for servers of tests; several runs can go on beside each other.</summary>
internal static class Loopback
{
    internal static string FreeUrl()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
    }
}
