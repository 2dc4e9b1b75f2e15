using BackendHttp;

namespace Brimvale.Common.Players;

/// <summary>Knows players as others see them.</summary>
public interface IUserInfoService
{
    /// <summary>Follows every later change of name, face and frame.</summary>
    IUserInfo GetPlayerUserInfo();

    IUserBattleInfo GetPlayerBattleUserInfo();

    /// <summary>The empty one for a text that can't be read.</summary>
    IUserBattleInfo CreateUserBattleInfo(string? json);

    /// <param name="unsplittedIconsNames">The guild's background, a slash, and its main icon.</param>
    IUserInfo CreateUserInfo(
        string? id, string? name, string? iconID, string? frameID, string? guildID, string? guildName, string? unsplittedIconsNames);

    IRankedUserInfo CreateRankedUserInfo(IUserInfo userInfo, IUserBattleInfo battleInfo, long score, int rank);

    /// <summary>The local player's own record gives their own info, whatever it says.</summary>
    IRankedUserInfo? CreateRankedUserInfo(IBackendPlayerData? record);

    /// <summary>Publishes name, avatar and frame; without a session it does nothing.</summary>
    void UpdateServerPlayerProfile();
}

/// <summary>The server's calls about players. Exactly one of the two callbacks runs.</summary>
public interface IUserInfoBackendService
{
    /// <summary>Answers the player's id and the JSON of each document that exists. The server shows only a few kinds; trust none.</summary>
    void ReadOtherPlayerStorage(
        IReadOnlyList<string> keys, string playerID, Action<string, Dictionary<string, string>> onSuccess, Action? onFailure);

    void UpdateServerPlayerProfile(
        string name, string avatarID, string frameID, string? battleJson, Action? successCallback, Action? onFailure);
    void GetPlayerProfile(Action<IBackendPlayerData?> successCallback, Action? onFailure);
}
