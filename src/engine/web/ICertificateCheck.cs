using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Orrery;

/// <summary>Has a say in whether a server is trusted, besides the usual rules, which always hold.</summary>
public interface ICertificateCheck
{
    /// <summary>Gets what the usual rules have found, which know the whole chain that the server sent.</summary>
    bool ValidateCertificate(X509Certificate2 certificate, SslPolicyErrors errors);
}
