/*
 * Describes another player, and pairs a player with battle figures, score and place for a ranking.
 * UserInfo keeps what it was made with, while a RankedUserInfo can have its user, score and place
 * replaced later.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;

namespace Brimvale.Features.Users;

/// <summary>Another player, as the server's record had them.</summary>
public sealed class UserInfo(
    string userId, string name, IPlayerAvatarIconDefinition? icon, IPlayerAvatarDefinition? avatar,
    IPlayerFrameDefinition? frame, IUserGuildInfo? guild) : PlayerCustomizationInfo(avatar, frame), IUserInfo
{
    public string UserID => userId;
    public bool IsLocalPlayer => false;
    /// <summary>
    /// The default name becomes an empty one, which matches what OwnUserInfo gives for a player
    /// without a custom name.
    /// </summary>
    public string Name => name == IPlayerInfoService.DefaultName ? "" : name;
    public IPlayerAvatarIconDefinition? AvatarIconDefinition => icon;

    /// <summary>
    /// A null guild means none, and the getters below then return empty strings instead of failing.
    /// </summary>
    public bool HasGuild() => guild != null;
    public string GetGuildID() => guild?.GetID() ?? "";
    public string GetGuildName() => guild?.GetName() ?? "";
    public string GetGuildBackgroundIconID() => guild?.GetBackgroundIconID() ?? "";
    public string GetGuildMainIconID() => guild?.GetMainIconID() ?? "";
}

public sealed class RankedUserInfo(IUserInfo user, IUserBattleInfo battle, long score, int place) : IRankedUserInfo
{
    public IUserInfo GetUserInfo() => user;
    public IUserBattleInfo GetUserBattleInfo() => battle;
    /// <summary>
    /// Assigns the captured constructor parameter, which serves as the field, so GetUserInfo
    /// returns the new user from then on.
    /// </summary>
    public void SetUserInfo(IUserInfo userInfo) => user = userInfo;
    public long GetPoints() => score;
    public void SetPoints(long points) => score = points;
    public int GetRank() => place;
    public void SetRank(int rank) => place = rank;
}
