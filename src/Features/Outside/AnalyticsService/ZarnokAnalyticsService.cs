/*
 * Passes the game's events on to the SDK, after turning enums, big numbers and report objects into
 * texts, doubles and JSON. Currency and game reports need the player's chapter progress:
 * SetMainChapterInfoProvider has to be called first, or an error is logged and the report is
 * dropped. Custom events go out even without it, only lacking the chapter. The four currency
 * tracking methods end in TrackCurrency, and both game reports start with BeginGameReport, which
 * sets session parameters before the report is sent. Initialize warms up the JSON writer on a
 * background thread.
 */
using System.Globalization;
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Engine.Injection;
using Newtonsoft.Json;
using Zarnok;
using Zarnok.Analytics;

namespace Brimvale.Features.Analytics;

/// <summary>Shapes the game's reports as the publisher's SDK expects them, and stamps them with the player's progress.</summary>
public sealed class ZarnokAnalyticsService(IAnalyticsCurrencyTypeProvider currencyTypeProvider, Pemberkit sdk, AnalyticsUserIdHelper userId,
    ILog log) : IAnalyticsService, IInitializable
{
    /// <summary>
    /// Chapter 100 itself still reports coins; from a top completed chapter of 101 on they are
    /// dropped.
    /// </summary>
    const int LastChapterWithCoinReports = 100;
    const string NoProgress = "AnalyticsChapterNumberProvider is not set";

    /// <summary>
    /// TrackCustomEvent walks this table, so a flag without a row here is ignored, and the SDK gets
    /// its providers in this order.
    /// </summary>
    static readonly (EAnalyticaProviderType Flag, AnalyticsProvider Provider)[] BackEnds =
    [
        (EAnalyticaProviderType.GameAnalytics, AnalyticsProvider.GameAnalytics),
        (EAnalyticaProviderType.FirebaseAnalytics, AnalyticsProvider.FirebaseAnalytics),
        (EAnalyticaProviderType.Adjust, AnalyticsProvider.Adjust),
        (EAnalyticaProviderType.ZarnokAnalytics, AnalyticsProvider.ZarnokAnalytics),
    ];

    IMainChapterInfoProvider? _mainChapterInfoProvider;

    // The JSON writer studies each class when it first meets it, which would hold up the frame in which the first wave ends.
    public void Initialize() => Task.Run(() => JsonConvert.SerializeObject(
        new object[] { new AnalyticsHeroesAndGearData(new()), new BattleStatisticData(), new AnalyticsReviveData() }));

    public void SetMainChapterInfoProvider(IMainChapterInfoProvider provider) => _mainChapterInfoProvider = provider;
    public IAnalyticsCurrencyTypeProvider GetCurrencyTypeProvider() => currencyTypeProvider;
    public string GetAdjustUserID() => userId.GetUserId();
    public void TrackGamePauseButtonClicked(bool pauseStatus) => sdk.OnGamePauseButtonClicked(pauseStatus);
    public void TrackGameInteractable() => sdk.OnGameInteractable();
    public void AddZKASessionContextParameter(string key, string value) => sdk.AddZKASessionContextParameter(key, value, null);

    public void TrackCurrencyEarned(BigInteger balance, BigInteger amount, string currencyType, string placement,
        EAnalyticsRewardSourceType rewardSource) =>
            TrackCurrency(TransactionType.In, balance, amount, currencyType, placement, rewardSource);

    public void TrackCurrencySpent(BigInteger balance, BigInteger amount, string currencyType, string placement,
        EAnalyticsRewardSourceType rewardSource) =>
        TrackCurrency(TransactionType.Out, balance, amount, currencyType, placement, rewardSource);

    /// <summary>
    /// Both enums become their member names, and the text overload then applies the same rules as
    /// for other callers.
    /// </summary>
    public void TrackCurrencyEarned(BigInteger balance, BigInteger amount, EAnalyticsCurrencyType currencyType,
        EAnalyticsPlacementType placement, EAnalyticsRewardSourceType rewardSource) =>
        TrackCurrencyEarned(balance, amount, currencyType.ToString(), placement.ToString(), rewardSource);

    public void TrackCurrencySpent(BigInteger balance, BigInteger amount, EAnalyticsCurrencyType currencyType,
        EAnalyticsPlacementType placement, EAnalyticsRewardSourceType rewardSource) =>
        TrackCurrencySpent(balance, amount, currencyType.ToString(), placement.ToString(), rewardSource);

    public void TrackGameStarted(int selectedChapterAttemptsCount, string wave, bool isLastWave, int playerLevel, string equippedHeroName,
        int equippedHeroLevel, bool isTryMode)
    {
        if (Progress() is not { } progress) return;
        var context = BeginGameReport(progress, selectedChapterAttemptsCount, wave, isLastWave, playerLevel, purpleStars: 0, isTryMode);
        context["hero_name"] = equippedHeroName;
        context["hero_level"] = equippedHeroLevel;
        // The chapter after the top completed one, whichever is being played: with 4 completed and
        // chapter 2 selected this is "5", while macro_level is "2".
        sdk.OnGameStarted(Digits(progress.GetTopCompletedChapter() + 1), null, context);
    }

    public void TrackGameFinished(GameFinishedReport report)
    {
        if (Progress() is not { } progress) return;
        var context = BeginGameReport(progress, report.SelectedChapterAttemptsCount, report.Wave, report.IsLastWave, report.PlayerLevel,
            report.PurpleStars, report.IsTryMode);
        context["chapter_duration"] = report.ChapterDuration;
        context["wave_duration"] = report.WaveDuration;
        context["ball_balance_before_purchase"] = report.BallBalanceBeforePurchase;
        context["ball_balance_after_purchase"] = report.BallBalanceAfterPurchase;
        context["nb_refresh_button_clicked"] = report.NbRefreshButtonClicked;
        context["skin_equipped"] = report.CustomizationData.EquippedSkin;
        context["avatar_equipped"] = report.CustomizationData.EquippedAvatar;
        context["frame_equipped"] = report.CustomizationData.EquippedFrame;
        context["music_volume"] = report.AnalyticsSoundData.MusicVolume;
        context["sfx_volume"] = report.AnalyticsSoundData.SfxVolume;
        // This and the next two values are JSON inside a text, not nested objects, so a reader of
        // the report has to parse them again.
        context["damage_dealt"] = JsonConvert.SerializeObject(report.BattleStatisticData);
        context["hero_used"] = JsonConvert.SerializeObject(new AnalyticsHeroesAndGearData(report));
        context["nb_revive_done"] = JsonConvert.SerializeObject(report.ReviveData);

        // If either duration is negative, the ratio is left out. 5 s visible in 20 s of battle
        // gives 0.25, 30 s in 20 s is capped at 1, and a battle of 0 s gives 0 without dividing.
        var (battle, visible) = (report.DeckResumeBattlePhaseDurationSec, report.DeckResumePanelVisibleDurationSec);
        if (battle >= 0 && visible >= 0) context["deck_resume_visible_ratio"] = battle > 0 ? MathF.Min(visible / battle, 1) : 0f;
        // Here and below a negative number leaves the key out, while 0 is a real value: a hero_hp
        // of 0 is sent.
        if (report.CardSelectionDurationSec >= 0) context["card_selection_duration"] = report.CardSelectionDurationSec;
        if (report.HeroHpStartPercent >= 0) context["hero_hp_start"] = report.HeroHpStartPercent;
        if (report.HeroHpEndPercent >= 0) context["hero_hp"] = report.HeroHpEndPercent;
        if (report.HeroDamageTakenPercent >= 0) context["hero_damage_taken"] = report.HeroDamageTakenPercent;
        sdk.OnGameFinished(report.IsWin, 0, Digits(progress.GetTopCompletedChapter() + 1), null, context);
    }

    public void TrackCustomEvent(string eventName, string? type = null,
        EAnalyticaProviderType providerType = EAnalyticaProviderType.Default, Dictionary<string, object>? eventContextProperties = null)
    {
        // A copy, since the caller's map may travel on with a purchase.
        var context = eventContextProperties?.ToDictionary(pair => pair.Key, pair => pair.Value is Enum named ? $"{named}" : pair.Value);
        // TryAdd keeps a chapter number that the caller has set. If the caller gave no map, one is
        // made here; without progress either, the SDK gets null.
        if (Progress() is { } progress) (context ??= []).TryAdd("max_chapter_completed", Digits(progress.GetTopCompletedChapter()));
        var providers = BackEnds.Where(backEnd => providerType.HasFlag(backEnd.Flag)).Select(backEnd => backEnd.Provider).ToList();
        // If no flag matched, the SDK gets null and not an empty list.
        sdk.TrackCustomEvent(eventName, null, type, providers.Count > 0 ? providers : null, context);
    }

    /// <summary>
    /// Invariant, so that the device's locale can't change the text.
    /// </summary>
    static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    // Only logged: reports come from the middle of a claim or a payment, which must go on.
    IMainChapterInfoProvider? Progress()
    {
        if (_mainChapterInfoProvider == null) log.Error(NoProgress);
        return _mainChapterInfoProvider;
    }

    /// <summary>
    /// The direction tells earning from spending; the amount goes through with the sign it came
    /// with.
    /// </summary>
    void TrackCurrency(TransactionType direction, BigInteger balance, BigInteger amount, string currencyType, string placement,
        EAnalyticsRewardSourceType rewardSource)
    {
        if (Progress()?.GetTopCompletedChapter() is not { } top) return;
        if (top > LastChapterWithCoinReports && currencyType == currencyTypeProvider.GetCoinCurrencyType()) return;
        var item = new ItemTransactionInfo(currencyType, ItemType.soft_currency);
        // A double holds whole numbers exactly only up to 2^53, so larger amounts may be rounded.
        // The level is the top completed chapter itself, without the 1 that game reports add.
        sdk.OnItemTransaction(new ItemTransactionParameters(item, (double)amount, direction)
        {
            level = Digits(top),
            balance = (double)balance,
            placement = $"{placement}_{rewardSource}",
        });
    }

    /// <summary>
    /// Makes the part that both game reports share; each call returns a new map, which the caller
    /// may add to.
    /// </summary>
    Dictionary<string, object> BeginGameReport(IMainChapterInfoProvider progress, int attempts, string wave, bool isLastWave,
        int playerLevel, int purpleStars, bool isTryMode)
    {
        var selected = progress.GetSelectedChapterLevel();
        // Set before the caller sends its report. The chapter goes as text, the attempt count as a
        // number.
        sdk.AddZKASessionContextParameter("macro_level", Digits(selected), null);
        sdk.AddZKASessionContextParameter("attempt_count", attempts, null);
        // A selected chapter that is already completed is a replay: with 5 completed, chapter 5
        // gives normal_replay and chapter 6 gives normal.
        return new()
        {
            ["wave"] = wave,
            ["is_last_wave"] = isLastWave,
            ["mode"] = progress.GetTopCompletedChapter() >= selected ? "normal_replay" : "normal",
            ["xp_level"] = playerLevel,
            ["purple_stars"] = purpleStars,
            ["is_try_new_hero_game"] = isTryMode,
        };
    }
}
