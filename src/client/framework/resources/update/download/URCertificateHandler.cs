using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Game;

/// <summary>Trusts a resource server only with a certificate that leads to a trusted root, is valid today and names its host.</summary>
public sealed class URCertificateHandler : ICertificateCheck
{
    public static URCertificateHandler instance { get; } = new();

    public bool ValidateCertificate(X509Certificate2 certificate, SslPolicyErrors errors) => errors == SslPolicyErrors.None;
}
