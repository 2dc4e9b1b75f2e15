using Brimvale.Common.Campaign;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Rewards;
using Brimvale.Common.Stages;

namespace Brimvale.Common.BattleRush;

/// <summary>A ladder of seven short battles, each with its prize. One run of the event is a season; stages count from 0.</summary>
public interface IBattleRushService : ILiveEvent
{
    /// <summary>Raised after each stage that was won.</summary>
    event Action? OnStageCompleted;

    BattleRushItemStatus GetRewardStatus(int index);
    void SetRewardStatus(int index, BattleRushItemStatus status);

    /// <summary>Made anew at each call, for the caller to grant.</summary>
    List<IReward> GetRewardsForClaim(int index);

    /// <summary>Under which the server notes that it was paid.</summary>
    string GetPrizeId(int index);

    List<IRewardInfo> GetPreviewForIndex(int index);

    /// <summary>The stage to fight next; the number of stages once all are won.</summary>
    int GetSelectionIndex();

    /// <summary>The last stage has been won.</summary>
    bool IsCompleted();

    /// <summary>Whether any prize waits.</summary>
    bool UnclaimedRewardsCount();

    /// <summary>Counts an attempt, and notes whose prize is fought for: the season may end meanwhile.</summary>
    void BeginStage();

    void EndStage(bool win);

    /// <summary>How the last stage ended, until the rush's screen has shown it.</summary>
    PendingBattleResult GetPendingBattleResult();

    void ResetPendingBattleResult();

    /// <summary>The place of the next stage, and the looks of its enemies.</summary>
    IChapterDefinition GetCurrentDifficultyChapterDefinition();

    StageInfo GetCurrentDifficultyStageInfo();

    /// <summary>The chapter that the next stage is about as hard as. Like the next, its first call fixes the season's measure.</summary>
    int GetCurrentDifficultyChapterIndex();

    /// <summary>The power of the next stage's enemies.</summary>
    BigFloat GetCurrentPowerScalingRevamp();

    /// <summary>The fights begun since the last win.</summary>
    int GetAttemptsCount();

    void SetAttemptsCount(int attemptsCount);
}

/// <summary>A stage is unlocked when it is won and its prize waits.</summary>
public enum BattleRushItemStatus { Locked, Unlocked, Claimed }

public enum PendingBattleResult { None, Win, Lose }
