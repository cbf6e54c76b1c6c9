using System.Security.Cryptography.X509Certificates;

namespace Game;

/// <summary>Trusts a resource server only with a certificate that leads to a trusted root and is valid today.</summary>
public sealed class URCertificateHandler : ICertificateCheck
{
    public static URCertificateHandler instance { get; } = new();

    public bool ValidateCertificate(X509Certificate2 certificate)
    {
        using var chain = new X509Chain();
        return chain.Build(certificate);
    }
}
