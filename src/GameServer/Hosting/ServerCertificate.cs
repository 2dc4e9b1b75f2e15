using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Brimvale.GameServer;

/// <summary>What the server proves its name with. Certificates are renewed, so the files are read anew when they have changed.</summary>
/// <param name="file">In PEM, with the certificates that lead up to a known authority.</param>
/// <param name="keyFile">In PEM too; it may be the same.</param>
sealed class ServerCertificate(string file, string keyFile, Action<string> log)
{
    readonly Lock _lock = new();
    (DateTime, DateTime) _seen;
    SslStreamCertificateContext? _lastGood;

    /// <summary>Throws only while none could be read.</summary>
    public SslStreamCertificateContext Read()
    {
        lock (_lock)
        {
            var state = (File.GetLastWriteTimeUtc(file), File.GetLastWriteTimeUtc(keyFile));
            if (_lastGood != null && state == _seen) return _lastGood;
            _seen = state;
            try
            {
                return _lastGood = Load();
            }
            catch (Exception failure) when (_lastGood != null)
            {
                log($"{file}: {failure.Message} The last good certificate stays.");
                return _lastGood;
            }
        }
    }

    SslStreamCertificateContext Load()
    {
        var chain = new X509Certificate2Collection();
        chain.ImportFromPemFile(file);
        return SslStreamCertificateContext.Create(X509Certificate2.CreateFromPemFile(file, keyFile), chain, offline: true);
    }
}
