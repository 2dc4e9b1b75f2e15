/*
 * Checks device ids, addresses and passwords before they are stored or looked up, and turns
 * passwords into salted PBKDF2 hashes. HashPassword writes the salt and the rounds beside the
 * hash, and PasswordMatches reads them back to derive the same bytes again.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Brimvale.GameServer;

/// <summary>What counts as a device id, an e-mail address and a password, and how a password is kept.</summary>
static class Credentials
{
    const int Rounds = 210_000;

    public static string DeviceId(AccountDevice device) => Refusal.Require(device.Id, "device id", shortest: 10);

    public static string Email(AccountEmail account)
    {
        // Trimmed and in lower case, so that one address typed in two ways gives the same name.
        var email = Refusal.Require(account.Email?.Trim(), "e-mail address", shortest: 3, longest: 255).ToLowerInvariant();
        return email.Split('@') is [{ Length: > 0 }, { Length: > 0 }] ? email : throw Refusal.Invalid("That is no e-mail address.");
    }

    public static string HashPassword(string? password)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        var hash = Derive(Refusal.Require(password, "password", shortest: 8), salt, Rounds);
        return $"pbkdf2-sha512${Rounds}${Convert.ToBase64String(salt)}${Convert.ToBase64String(hash)}";
    }

    /// <summary>No password's. To compare one with it takes as long as with any other.</summary>
    public static string Nobodys { get; } = HashPassword(Convert.ToHexString(RandomNumberGenerator.GetBytes(32)));

    /// <summary>
    /// The rounds come from the stored text, so hashes made before a change of Rounds still match.
    /// Text without four parts matches nothing.
    /// </summary>
    public static bool PasswordMatches(string? password, string stored) =>
        stored.Split('$') is [_, var rounds, var salt, var hash] && CryptographicOperations.FixedTimeEquals(
            Derive(password ?? "", Convert.FromBase64String(salt), int.Parse(rounds, CultureInfo.InvariantCulture)),
            Convert.FromBase64String(hash));

    static byte[] Derive(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), salt, rounds, HashAlgorithmName.SHA512, 32);
}
