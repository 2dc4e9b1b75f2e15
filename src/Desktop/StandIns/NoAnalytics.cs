/*
 * Takes the game's analytics calls and drops them, so callers can report without checking whether
 * analytics exist. The tracking methods have empty bodies and keep nothing of their arguments.
 * Only the last two members give something back, because their callers expect a value.
 */
using System.Numerics;
using Brimvale.Common.Analytics;

namespace Brimvale.Desktop.StandIns;

/// <summary>Nothing is reported to anybody.</summary>
sealed class NoAnalytics : IAnalyticsService
{
    public void TrackCurrencyEarned(BigInteger balance, BigInteger amount, string currencyType, string placement,
        EAnalyticsRewardSourceType rewardSource)
    { }

    public void TrackCurrencySpent(BigInteger balance, BigInteger amount, string currencyType, string placement,
        EAnalyticsRewardSourceType rewardSource)
    { }

    public void TrackGameStarted(int selectedChapterAttemptsCount, string wave, bool isLastWave, int playerLevel, string equippedHeroName,
        int equippedHeroLevel, bool isTryMode)
    { }

    public void TrackCustomEvent(string eventName, string? type, EAnalyticaProviderType providerType,
        Dictionary<string, object>? eventContextProperties)
    { }

    public void TrackGameFinished(GameFinishedReport report) { }
    public void TrackGamePauseButtonClicked(bool pauseStatus) { }
    public void TrackGameInteractable() { }
    public void AddZKASessionContextParameter(string key, string value) { }
    public void SetMainChapterInfoProvider(Common.Campaign.IMainChapterInfoProvider provider) { }
    public string GetAdjustUserID() => "";
    /// <summary>
    /// Callers get a real provider rather than null, since currency names are still asked for when
    /// nothing is sent. Each call builds a new one, so no instance is shared.
    /// </summary>
    public IAnalyticsCurrencyTypeProvider GetCurrencyTypeProvider() => new CurrencyNames();
}
