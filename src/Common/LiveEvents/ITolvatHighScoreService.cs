using Brimvale.Common.Rewards;

namespace Brimvale.Common.LiveEvents;

/// <summary>The contest for the best single board.</summary>
public interface ITolvatHighScoreService : IServerEvent
{
    /// <summary>True at every start of the game, until the player has been invited.</summary>
    bool ShouldTriggerIntroPopup { get; }

    void SetShouldTriggerIntroPopup(bool shouldTrigger);

    /// <summary>The player's record in the round that they last entered.</summary>
    long GetLocalScore();

    /// <summary>Saves a new record and shows it on the boards. It counts only while the player is in a running round.</summary>
    void SetLocalScore(long score, bool syncServer);

    /// <summary>Alone in a group, every place has the last prize.</summary>
    List<IReward> GetLocalRewardsForRank(int rank);

    /// <summary>Nothing for a player who is alone in their group.</summary>
    List<IReward> GetGlobalRewardsForRank(int rank);

    /// <summary>Puts the player's present name and face on the boards.</summary>
    void RefreshPlayerAvatar();

    /// <summary>Asks the server for the boards, once in twenty seconds at most.</summary>
    void ForceRefresh();
}
