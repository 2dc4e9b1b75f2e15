namespace Brimvale.GameServer;

/// <summary>A player, as the store keeps them.</summary>
sealed class StoredAccount
{
    public required string Id { get; init; }
    public long Created { get; set; }
    public long Updated { get; set; }
    public long LastActive { get; set; }
    public int UtcOffset { get; set; }
    public List<string> ZarnokIds { get; set; } = [];
    public PlayerData Profile { get; set; } = new();
    public ClientAttributes Client { get; set; } = new();
}

/// <summary>A way to sign in to an account: a device, or an e-mail address with its password's hash.</summary>
/// <param name="TiedBy">The session that a device had when it came to the account; empty for the one that made it.</param>
sealed record Identity(string Kind, string Name, string UserId, string PasswordHash = "", string TiedBy = "")
{
    public const string Device = "device";
    public const string Email = "email";
}
