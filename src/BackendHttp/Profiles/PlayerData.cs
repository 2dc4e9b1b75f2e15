/*
 * Gives screens a read-only view of PlayerData through getters that add nothing but defaults. The
 * guild getters and the battle snapshot turn null into an empty string, while the other text
 * getters pass null on, so callers must test the two groups differently.
 */
namespace BackendHttp;

/// <summary>What screens may read of another player.</summary>
public interface IBackendPlayerData
{
    string GetGuildID();
    string GetGuildName();
    string GetGuildLogo();
    string GetBattleInfoJson();
    string? GetUserId();
    string? GetDisplayName();
    string? GetAvatarId();
    long GetPoints();
    int GetPositionInRanking();
    string? GetCountryCode();
    string? GetFrameId();
    long GetLastActiveUnix();
}

public sealed partial class PlayerData : IBackendPlayerData
{
    /// <summary>
    /// Empty both for a player without a guild and for a guild whose id is null.
    /// </summary>
    public string GetGuildID() => Guild?.Id ?? "";
    public string GetGuildName() => Guild?.Name ?? "";
    public string GetGuildLogo() => Guild?.Logo ?? "";

    /// <summary>The player's battle snapshot, which travels as the first badge entry.</summary>
    public string GetBattleInfoJson() => BadgeIds?.FirstOrDefault() ?? "";

    public string? GetUserId() => UserId;
    public string? GetDisplayName() => DisplayName;
    public string? GetAvatarId() => AvatarId;
    public long GetPoints() => Points;
    public int GetPositionInRanking() => PositionInRanking;
    public string? GetCountryCode() => CountryCode;
    public string? GetFrameId() => FrameId;
    public long GetLastActiveUnix() => LastActiveUnix;
}
