namespace Brimvale.Common.Players;

/// <summary>What everybody may know of a player. Another player's words are short and hold no tags.</summary>
public interface IUserInfo : IPlayerCustomizationInfo
{
    string UserID { get; }
    bool IsLocalPlayer { get; }

    /// <summary>Empty for somebody who has chosen none.</summary>
    string Name { get; }

    IPlayerAvatarIconDefinition? AvatarIconDefinition { get; }

    /// <summary>There is a guild record. The local player always has one, with an empty id outside a guild.</summary>
    bool HasGuild();

    string GetGuildID();
    string GetGuildName();
    string GetGuildBackgroundIconID();
    string GetGuildMainIconID();
}

/// <summary>A glance at a player's strength.</summary>
public interface IUserBattleInfo
{
    string GetSelectedHeroID();
    float GetGearRarityAverage();
    float GetGearLevelAverage();
    int GetHeroLevel();
    string ToJson();
}

/// <summary>A player's place in a leaderboard.</summary>
public interface IRankedUserInfo
{
    IUserInfo GetUserInfo();
    IUserBattleInfo GetUserBattleInfo();
    void SetUserInfo(IUserInfo userInfo);
    long GetPoints();
    void SetPoints(long points);
    int GetRank();
    void SetRank(int rank);
}
