using System.Security.Cryptography;
using System.Text;

namespace Brimvale.GameServer;

/// <summary>
/// How often a password may be guessed. Each caller has tries of their own, so that guessing locks out nobody else; only the tries of
/// very many callers together hold up strangers, and even then not a device that the account was used on before.
/// </summary>
sealed class PasswordTries(IGameStore store, TimeProvider time)
{
    const int MostOfOne = 5, MostOfStrangers = 50, Seconds = 60;
    const string FormerDevice = "device ";

    /// <summary>Names the caller of a sign-in.</summary>
    /// <param name="formerSession">Which the caller has had with that account, if any.</param>
    public static string CallerOf(ApiRequest request, string? formerSession) =>
        formerSession != null ? FormerDevice + formerSession : SignInLimit.HomeOf(request.RemoteAddress);

    /// <summary>Before the password is looked at, so that tries sent side by side all count; also for an address that nobody has.</summary>
    public void Count(string email, string caller) => store.Transact(data =>
    {
        var (address, now) = (Hidden(email), time.Seconds());
        // Many may guess at once.
        data.Claim($"password {address}");
        var tries = data.PasswordTriesFor(address, now - Seconds, now + Seconds);
        var isStranger = !caller.StartsWith(FormerDevice, StringComparison.Ordinal);
        if (tries.Count(other => other == caller) >= MostOfOne || isStranger && tries.Count >= MostOfStrangers)
            throw Refusal.TooOften("Too many tries. Wait a minute.");
        data.AddPasswordTry(address, caller, now, now - Seconds, now + Seconds);
        return 0;
    });

    public void Forget(string email, string caller) => store.Transact(data =>
    {
        data.ForgetPasswordTries(Hidden(email), caller);
        return 0;
    });

    // It may be somebody's who has no account.
    static string Hidden(string email) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(email)));
}
