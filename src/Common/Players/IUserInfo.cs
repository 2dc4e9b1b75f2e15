namespace Brimvale.Common.Players;

/// <summary>What everybody may know of a player.</summary>
public interface IUserInfo : IPlayerCustomizationInfo
{
    string UserID { get; }
    bool IsLocalPlayer { get; }
    string Name { get; }
}

/// <summary>A player's place in a leaderboard.</summary>
public interface IRankedUserInfo
{
    IUserInfo UserInfo { get; }
    long Score { get; }
    int Rank { get; }
}
