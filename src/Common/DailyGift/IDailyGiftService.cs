using Brimvale.Common.Data;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.DailyGift;

public enum DailyGiftStatus { Locked, Unlocked, Claimed }

/// <summary>The calendar of gifts for a player's first days. Each date on which the game runs unlocks one; days count from 0.</summary>
public interface IDailyGiftService : IRepositoryContainer
{
    /// <summary>Raised after every load and reset.</summary>
    event Action? OnInitialized;

    /// <summary>Raised when a day is unlocked or claimed, and at every load.</summary>
    event Action? OnDataChanged;

    int GetGiftsCount();

    /// <summary>A new, unclaimed reward at each call.</summary>
    IReward? GetGift(int day);

    DailyGiftStatus GetRewardStatus(int day);

    /// <summary>Whoever marks a day as claimed grants its gift in the same frame.</summary>
    void SetRewardStatus(int day, DailyGiftStatus status);

    bool HasRewardToCollect();

    /// <summary>-1 when there is none, like the next.</summary>
    int GetFirstUnlockedRewardIndex();

    int GetFirstLockedRewardIndex();

    /// <summary>The date on which the calendar last went on. It lies ahead if the clock has been set back since.</summary>
    DateTime GetLastDate();

    /// <summary>Every day of it has been claimed.</summary>
    bool IsUnavailable();

    /// <summary>Whether a gift has come that the player has not looked at.</summary>
    bool GetIsDailyGiftChanged();

    void SetIsDailyGiftChanged(bool isDailyGiftChanged);

    /// <summary>Starts again with the first day, unless a day has been claimed.</summary>
    void ResetService();

    void SetLastLoginDateTimeAndDailyGiftStatuses(DateTime dateTime, IReadOnlyList<DailyGiftStatus> dailyGiftStatuses);
}
