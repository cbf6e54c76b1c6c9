using System.Security.Cryptography.X509Certificates;

namespace Orrery;

/// <summary>Has a say in whether a server is trusted, besides the usual rules, which always hold.</summary>
public interface ICertificateCheck
{
    bool ValidateCertificate(X509Certificate2 certificate);
}
