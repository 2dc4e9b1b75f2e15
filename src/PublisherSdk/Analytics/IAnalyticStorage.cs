namespace Zarnok.Analytics;

/// <summary>What the SDK counts on this device. An increment returns the new count.</summary>
public interface IAnalyticStorage
{
    int IncrementGameCount();
    void DecreaseGameCount();
    int GetGameCount();
    int IncrementSuccessfulGameCount();
    int GetSuccessfulGameCount();

    /// <summary>From 0 to 1; 0 before the first game.</summary>
    double GetWinRate();

    bool HasWinRate();

    string GetCurrentLevel();
    void UpdateCurrentLevel(string? level);
    bool HasCurrentLevel();

    float GetGameHighestScore();
    bool HasGameHighestScore();

    /// <summary>Whether the score is the highest now; a tie counts.</summary>
    bool UpdateGameHighestScore(float score);

    string? GetGameRoundId();
    void CreateRoundId();

    int GetAppLaunchCount();
    bool IsFirstAppLaunch();
    int IncrementAppLaunchCount();
    DateTime? GetFirstAppLaunchDate();
    void SaveFirstAppLaunchDate();
    DateTime? GetLastActiveDate();
    void SaveLastActiveDate();

    /// <summary>Days of the local calendar.</summary>
    int GetDaysSinceInstall();

    /// <summary>From the session before this one.</summary>
    int GetDaysSinceLastSession();

    /// <summary>The days with a session, today's included.</summary>
    int GetActivityDays();

    int IncrementShownCount(AdUnitFormat format);
    int GetShownCount(AdUnitFormat format);
    int IncrementWatchedCount(AdUnitFormat format);
    int GetWatchedCount(AdUnitFormat format);

    /// <summary>The rewarded videos of the running game.</summary>
    int GetRvUsed();

    void IncreaseRvUsed();
    void ResetRvUsed();
}
