/*
 * Builds the descriptions of players that the game shows, and shares the local player's own.
 * Server records go through CreateRankedUserInfo, which gives a live view for the local player's
 * id and a fixed description for others. Foreign ids and names are cut and cleaned with Tamed on
 * the way in. UpdateServerPlayerProfile goes the other way and does nothing without a session.
 */
using BackendHttp;
using Brimvale.Common.Customization;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Zarnok.Backend.Server;
using static Brimvale.Features.Users.ForeignWords;

namespace Brimvale.Features.Users;

public sealed class UserInfoService(
    IPlayerInfoService playerInfo, BackendServer server, IUserGuildInfoProvider guild, IUserInfoBackendService backend,
    ICustomizationService? customization = null) : IUserInfoService
{
    public IUserInfo GetPlayerUserInfo() => new OwnUserInfo(server.UserId, playerInfo, guild, customization);

    public IUserBattleInfo GetPlayerBattleUserInfo() => new UserBattleInfo();

    public IUserBattleInfo CreateUserBattleInfo(string? json) => UserBattleInfo.FromJson(json);

    /// <summary>
    /// An unknown or missing icon falls back to the first one defined, so that list mustn't be
    /// empty. Avatar and frame have no such fallback and may be null.
    /// </summary>
    public IUserInfo CreateUserInfo(
        string? id, string? name, string? iconID, string? frameID, string? guildID, string? guildName, string? unsplittedIconsNames) =>
        new UserInfo(id.Tamed(LongestId), name.Tamed(LongestName),
            playerInfo.GetAvatarIconDefinition(iconID ?? "") ?? playerInfo.GetAvatarIconDefinitions()[0],
            customization?.GetAvatarDefinitionById(iconID ?? ""), customization?.GetFrameDefinitionById(frameID ?? ""),
            TryToCreateGuildInfo(guildID, guildName, unsplittedIconsNames));

    public IRankedUserInfo CreateRankedUserInfo(IUserInfo userInfo, IUserBattleInfo battleInfo, long score, int rank) =>
        new RankedUserInfo(userInfo, battleInfo, score, rank);

    public IRankedUserInfo? CreateRankedUserInfo(IBackendPlayerData? record)
    {
        if (record == null) return null;

        // The pattern turns down null and empty ids first, so a record without an id isn't taken
        // for the local player even if UserId is empty too.
        var (user, battle) = record.GetUserId() is { Length: > 0 } id && id == server.UserId
            ? (GetPlayerUserInfo(), GetPlayerBattleUserInfo())
            : (CreateUserInfo(record.GetUserId(), record.GetDisplayName(), record.GetAvatarId(), record.GetFrameId(), record.GetGuildID(),
                record.GetGuildName(), record.GetGuildLogo()), CreateUserBattleInfo(record.GetBattleInfoJson()));
        return CreateRankedUserInfo(user, battle, record.GetPoints(), record.GetPositionInRanking());
    }

    public void UpdateServerPlayerProfile()
    {
        if (!server.IsOnline) return;

        var info = GetPlayerUserInfo();
        // Without an equipped avatar definition the icon's id goes out in its place.
        // CreateUserInfo fits this: it looks up the one id it receives both as an icon and as an
        // avatar.
        var avatarId = info.GetAvatarDefinition()?.GetDefinitionId() ?? playerInfo.GetEquippedAvatarIconId();
        var frameId = info.GetFrameDefinition()?.GetDefinitionId() ?? "";
        backend.UpdateServerPlayerProfile(playerInfo.GetPlayerName(), avatarId, frameId, GetPlayerBattleUserInfo().ToJson(), null, null);
    }

    static UserGuildInfo? TryToCreateGuildInfo(string? id, string? name, string? logo)
    {
        // The id alone decides whether there is a guild; a name or logo without one is ignored.
        if (string.IsNullOrEmpty(id)) return null;

        // Needs exactly two parts: "sky/wolf" gives the background sky and the main icon wolf,
        // while "sky" or "a/b/c" gives two empty ids.
        var (background, main) = logo?.Split('/') is [var first, var second] ? (first, second) : ("", "");
        // The constructor takes the main icon before the background, the reverse of their order in
        // the text.
        return new UserGuildInfo(id.Tamed(LongestId), name.Tamed(LongestName), main.Tamed(LongestId), background.Tamed(LongestId));
    }
}
