/*
 * Gathers measurements during a battle and sends them as started, finished and narration events.
 * Both campaign services must have registered before anything is logged, since the reports read
 * them. Setters fill in ball balances, hero health and pauses while a wave runs; FinishWave sends
 * them, then resets them and restarts the clock. Movie reports read that clock too but leave it
 * running. While a demo battle is set, it takes the campaign battle's place as the source of waves
 * and stage.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Players;
using Brimvale.Common.Stages;

namespace Brimvale.Features.GameModes.MainChapters;

// The campaign's two services need this one, and much of what it reports needs them: so they register, and the rest is lazy.
public sealed class MainChapterAnalytics(IAnalyticsService analytics, Lazy<PlayerSnapshot> player,
    Lazy<IPlayerStatisticService> statistics, GameClock clock) : IMainChapterAnalytics
{
    /// <summary>
    /// Lets a report tell a value that was not set in this wave from a real 0.
    /// </summary>
    const int NotMeasured = -1;

    IMainChapterService _chapters;
    IMainChaptersBattleService _campaignBattle;
    IMainChaptersBattleService? _demoBattle;
    /// <summary>
    /// Null until the clock is first started, and until then WaveDuration is 0.
    /// </summary>
    double? _waveStartTime;
    float _pauseTime;
    int _ballsBeforePurchase = NotMeasured, _ballsAfterPurchase = NotMeasured;
    int _heroHpStartPercent = NotMeasured, _heroHpEndPercent = NotMeasured, _heroDamageTakenPercent = NotMeasured;

    /// <summary>From the resuming of a battle until its next wave starts.</summary>
    public bool IsNextStartResumed { get; private set; }

    IMainChaptersBattleService Battle => _demoBattle ?? _campaignBattle;
    /// <summary>
    /// Losses are looked up by an index counted from 0, and the current try is added. Two losses on
    /// chapter 5 are found under index 4 and give attempt 3.
    /// </summary>
    int Attempts => statistics.Value.GetLoseCountOnChapter(_chapters.GetSelectedChapterLevel() - 1) + 1;
    string Wave => $"{Battle.GetWaveIndex() + 1}";
    StageInfo? Stage => _demoBattle?.GetStageInfo() ?? _chapters.GetStageInfoForSelectedChapter();
    /// <summary>
    /// The wave index counts from 0, so of 10 waves index 9 is the last. Without a stage the count
    /// is null, which equals no number, and the answer is false.
    /// </summary>
    bool IsLastWave => Stage?.Waves.Count == Battle.GetWaveIndex() + 1;
    /// <summary>
    /// A wave started at 100 and read at 130 with 12 seconds of pause lasted 18. The subtraction is
    /// done in double, before the cast, so a large clock value doesn't cost precision. Pauses
    /// longer than the elapsed time give 0, not a negative duration.
    /// </summary>
    float WaveDuration => _waveStartTime is { } start ? MathF.Max(0, (float)(clock.RealTime - start) - _pauseTime) : 0;

    public void RegisterMainChapterService(IMainChapterService mainChapterService) => _chapters = mainChapterService;
    public void RegisterMainChapterBattleService(IMainChaptersBattleService battleService) => _campaignBattle = battleService;
    public void SetDemoBattle(IMainChaptersBattleService? demoBattle) => _demoBattle = demoBattle;
    public void IgnoreNextStartLevel() => IsNextStartResumed = true;
    public void ClearChapterDuration() => statistics.Value.ClearCurrentChapterDuration();
    /// <summary>
    /// The pauses go back to 0 together with the start, since they are subtracted only from the
    /// time that follows it.
    /// </summary>
    public void SetWaveStartTime() => (_waveStartTime, _pauseTime) = (clock.RealTime, 0);
    public void AddPauseTime(float pauseDuration) => _pauseTime += pauseDuration;
    public void SetBallBalanceBeforePurchase(int balance) => _ballsBeforePurchase = balance;
    public void SetBallBalanceAfterPurchase(int balance) => _ballsAfterPurchase = balance;
    public void SetCurrentWaveHeroHpStartPercent(int heroHpStartPercent) => _heroHpStartPercent = Math.Clamp(heroHpStartPercent, 0, 100);

    /// <summary>
    /// Health is held between 0 and 100, but damage has only a lower limit: 130 is reported as 130.
    /// </summary>
    public void SetCurrentWaveHeroFinalStats(int heroHpEndPercent, int heroDamageTakenPercent) =>
        (_heroHpEndPercent, _heroDamageTakenPercent) = (Math.Clamp(heroHpEndPercent, 0, 100), Math.Max(heroDamageTakenPercent, 0));

    public void ResetBallBalanceAfterGameFinish() => _ballsBeforePurchase = _ballsAfterPurchase = NotMeasured;
    public void ResetHeroWaveSnapshotAfterGameFinish() => _heroHpStartPercent = _heroHpEndPercent = _heroDamageTakenPercent = NotMeasured;

    public void LogGameStarted(bool isTryMode) => Start(Wave, isTryMode);

    public void LogWaveStart(bool isTryMode)
    {
        // The mark is gone once the wave's start is logged, so whoever needs it must read it
        // before this call.
        IsNextStartResumed = false;
        // Only the first wave starts its clock here. FinishWave has already started it for a later
        // wave, and the campaign battle does so when it is initialized, which covers a resumed
        // one.
        if (Battle.GetWaveIndex() == 0)
        {
            SetWaveStartTime();
            player.Value.TrackPetsPowerUpdate();
        }

        Start(Wave, isTryMode);
    }

    public void LogWaveWin(bool isTryMode) => FinishWave(isWin: true, isTryMode);
    public void LogWaveLose() => FinishWave(isWin: false, isTryMode: false);

    public void LogMovieStart(string movieName)
    {
        player.Value.TrackPetsPowerUpdate();
        Start(movieName, isTryMode: false);
    }

    public void LogMovieSuccess(string movieName) => FinishMovie(movieName, isWin: true);
    public void LogMovieFail(string movieName) => FinishMovie(movieName, isWin: false);

    public void LogNarrationStart(string? placement) =>
        analytics.TrackCustomEvent("narration_start", "custom", EAnalyticaProviderType.Default, NarrationContext(placement));

    public void LogNarrationEnd(string? placement, string reason, int nbTexts)
    {
        // NarrationContext builds a new dictionary on each call, so the two extra entries don't
        // leak into other events.
        var context = NarrationContext(placement);
        (context["reason"], context["nb_texts"]) = (reason, nbTexts);
        analytics.TrackCustomEvent("narration_end", "custom", EAnalyticaProviderType.Default, context);
    }

    (string Name, int Level) Hero(bool isTryMode) =>
        player.Value.Describe(isTryMode ? _chapters.GetEquippedDemoHeroId() : _chapters.GetEquippedHeroId(), isTryMode);

    void Start(string wave, bool isTryMode)
    {
        var (hero, level) = Hero(isTryMode);
        analytics.TrackGameStarted(Attempts, wave, IsLastWave, player.Value.PlayerLevel, hero, level, isTryMode);
    }

    void FinishWave(bool isWin, bool isTryMode)
    {
        // The whole report is built and sent before the resets below; in the other order it would
        // carry only NotMeasured. A tried-out wave reports just its own time as the chapter's and
        // adds nothing to the saved total, while other waves are added to it and report the new
        // sum.
        analytics.TrackGameFinished(Report(Wave, isWin, isTryMode) with
        {
            ChapterDuration = isTryMode ? WaveDuration : statistics.Value.AddToCurrentChapterDuration(WaveDuration),
            TakenTakeAllData = Battle.GetAndClearAnalyticsTakenTakeAllData(),
            TakenSkillPurchaseData = Battle.GetAndClearAnalyticsTakenSkillPurchaseData(),
            BallBalanceBeforePurchase = _ballsBeforePurchase,
            BallBalanceAfterPurchase = _ballsAfterPurchase,
            CardSelectionDurationSec = Battle.GetCardSelectionDurationSec(),
            HeroHpStartPercent = _heroHpStartPercent,
            HeroHpEndPercent = _heroHpEndPercent,
            HeroDamageTakenPercent = _heroDamageTakenPercent,
        });
        ResetBallBalanceAfterGameFinish();
        ResetHeroWaveSnapshotAfterGameFinish();
        Battle.ResetCardSelectionDuration();
        // The next wave's clock starts as this one ends, so the time between two waves counts
        // towards the later one.
        SetWaveStartTime();
    }

    // The wave's clock runs on through a movie, so the wave's own report adds this time to the chapter's.
    void FinishMovie(string movieName, bool isWin) => analytics.TrackGameFinished(Report(movieName, isWin, isTryMode: false) with
    {
        ChapterDuration = statistics.Value.AddToCurrentChapterDuration(0) + WaveDuration,
    });

    /// <summary>
    /// PlayerSnapshot fills in the player's half and this adds the battle's. ChapterDuration is
    /// left to the callers, because a wave adds its time to the total and a movie only reads it.
    /// </summary>
    GameFinishedReport Report(string wave, bool isWin, bool isTryMode) => player.Value.Take(Hero(isTryMode), Battle.GetChapterIndex()) with
    {
        SelectedChapterAttemptsCount = Attempts,
        Wave = wave,
        IsLastWave = IsLastWave,
        IsWin = isWin,
        IsTryMode = isTryMode,
        WaveDuration = WaveDuration,
        NbRefreshButtonClicked = Battle.GetNbRefreshButtonClicked(),
        EquippedCardsData = Battle.GetEquippedCardsData(),
        TakeAllData = Battle.GetAnalyticsTakeAllData(),
        SkillSelectionCardsShown = Battle.GetAnalyticsSkillSelectionCardsShown(),
        DeckResumeBattlePhaseDurationSec = Battle.GetDeckResumeBattlePhaseDurationSec(),
        DeckResumePanelVisibleDurationSec = Battle.GetDeckResumePanelVisibleDurationSec(),
    };

    /// <summary>
    /// A chapter is "normal" until it has been completed: with 4 as the top completed one, chapter
    /// 5 is "normal" and chapter 4 is "replay".
    /// </summary>
    Dictionary<string, object> NarrationContext(string? placement) => new()
    {
        ["macro_level"] = $"{_chapters.GetSelectedChapterLevel()}",
        ["mode"] = _chapters.GetTopCompletedChapter() < _chapters.GetSelectedChapterLevel() ? "normal" : "replay",
        ["placement"] = placement ?? "",
    };
}
