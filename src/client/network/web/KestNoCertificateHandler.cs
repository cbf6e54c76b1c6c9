using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace KestNetwork;

/// <summary>For scripts that have no check of their own to add: the usual rules for certificates hold all the same.</summary>
public sealed class KestNoCertificateHandler : ICertificateCheck
{
    public bool ValidateCertificate(X509Certificate2 certificate, SslPolicyErrors errors) => errors == SslPolicyErrors.None;
}
