/*
 * Receives the game's events: currency movements, the start and end of games, and custom events.
 * Currency calls take a name from the provider that GetCurrencyTypeProvider returns, along with
 * the balance, the amount and what paid for it. Session parameters and the chapter provider affect
 * only later reports, so they should be set before the events that need them.
 */
using System.Numerics;
using Brimvale.Common.Campaign;

namespace Brimvale.Common.Analytics;

/// <summary>Reports what the player does.</summary>
public interface IAnalyticsService
{
    void TrackCurrencyEarned(BigInteger balance, BigInteger amount, string currencyType, string placement,
        EAnalyticsRewardSourceType rewardSource);

    void TrackCurrencySpent(BigInteger balance, BigInteger amount, string currencyType, string placement,
        EAnalyticsRewardSourceType rewardSource);

    /// <summary>
    /// Turns the placement into its member name and calls the overload above, so an implementation
    /// need only write the text version. Renaming a member of EAnalyticsPlacementType therefore
    /// changes what is reported.
    /// </summary>
    void TrackCurrencyEarned(BigInteger balance, BigInteger amount, string currencyType, EAnalyticsPlacementType placement,
        EAnalyticsRewardSourceType rewardSource) => TrackCurrencyEarned(balance, amount, currencyType, placement.ToString(), rewardSource);

    void TrackCurrencySpent(BigInteger balance, BigInteger amount, string currencyType, EAnalyticsPlacementType placement,
        EAnalyticsRewardSourceType rewardSource) => TrackCurrencySpent(balance, amount, currencyType, placement.ToString(), rewardSource);

    /// <summary>
    /// Attempts, wave, last-wave flag, player level and try mode appear again in
    /// GameFinishedReport, so both calls should be given matching values.
    /// </summary>
    void TrackGameStarted(int selectedChapterAttemptsCount, string wave, bool isLastWave, int playerLevel, string equippedHeroName,
        int equippedHeroLevel, bool isTryMode);

    void TrackGameFinished(GameFinishedReport report);

    /// <summary>
    /// Providers are flags and can be combined: GameAnalytics | FirebaseAnalytics is 2 + 4 = 6.
    /// Default is 0 and sets no flag, so an implementation has to treat it as a case of its own and
    /// not test for it with a mask.
    /// </summary>
    void TrackCustomEvent(string eventName, string? type = null, EAnalyticaProviderType providerType = EAnalyticaProviderType.Default,
        Dictionary<string, object>? eventContextProperties = null);

    void TrackGamePauseButtonClicked(bool pauseStatus);
    void TrackGameInteractable();

    /// <summary>Adds a pair that goes with every later event of the session.</summary>
    void AddZKASessionContextParameter(string key, string value);

    /// <summary>The identifier by which installations are attributed to campaigns.</summary>
    string GetAdjustUserID();

    /// <summary>Names the progress with which every later report is stamped.</summary>
    void SetMainChapterInfoProvider(IMainChapterInfoProvider provider);

    IAnalyticsCurrencyTypeProvider GetCurrencyTypeProvider();
}
