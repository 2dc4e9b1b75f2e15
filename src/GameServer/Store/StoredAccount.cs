namespace Brimvale.GameServer;

/// <summary>A player, as the store keeps them.</summary>
sealed class StoredAccount
{
    /// <summary>Nobody can have played before. A machine that has lost its date begins in 1970 or 2000.</summary>
    static readonly long FirstDayOfTheGame = new DateTimeOffset(2026, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();

    const int MostBeginnings = 4;

    public required string Id { get; init; }
    public long Created { get; init; }

    /// <summary>First sign-ins by a clock that had been wrong until then. Each may itself be the one with a wrong date.</summary>
    public List<long> BegunAgain { get; set; } = [];

    public long Updated { get; set; }
    public long LastActive { get; set; }
    public int UtcOffset { get; set; }
    public List<string> ZarnokIds { get; set; } = [];
    public PlayerData Profile { get; set; } = new();
    public ClientAttributes Client { get; set; } = new();

    /// <summary>From when the player's gifts are counted: the latest beginning that can be.</summary>
    public long BeginningAt(long now) =>
        BegunAgain.Append(Created).Where(begun => begun >= FirstDayOfTheGame && begun <= now).DefaultIfEmpty(Created).Max();

    public void SignIn(long now)
    {
        LastActive = now;
        if (now < FirstDayOfTheGame || BeginningAt(now) is var begun && begun >= FirstDayOfTheGame && begun <= now) return;
        BegunAgain.Add(now);
        if (BegunAgain.Count > MostBeginnings) BegunAgain.RemoveAt(0);
    }
}

/// <summary>A way to sign in to an account: a device, or an e-mail address with its password's hash.</summary>
/// <param name="TiedBy">The session that a device had when it came to the account; empty for the one that made it.</param>
sealed record Identity(string Kind, string Name, string UserId, string PasswordHash = "", string TiedBy = "")
{
    public const string Device = "device";
    public const string Email = "email";
}
