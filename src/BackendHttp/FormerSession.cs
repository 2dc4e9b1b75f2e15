using System.Security.Cryptography;
using System.Text;

namespace BackendHttp;

/// <summary>
/// What a device keeps of a session when its player signs out. It opens nothing: it only tells the server that the account was used here,
/// so that strangers who guess its password don't keep the player waiting.
/// </summary>
public static class FormerSession
{
    /// <summary>The token with a hash in place of its signature.</summary>
    public static string ProofOf(string token)
    {
        var end = token.LastIndexOf('.') + 1;
        return token[..end] + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token[end..])));
    }
}
