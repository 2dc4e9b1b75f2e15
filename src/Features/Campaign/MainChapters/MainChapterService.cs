/*
 * Keeps the player's progress through the main chapters: chapters and waves completed, today's
 * attempts, streaks and the equipped hero. Getters read the repository's data, while setters save
 * through its Change and, where others must know, raise an event afterwards. The demo and scenario
 * heroes live in memory alone. Each load passes through OnLoaded, which compares the data with
 * what was last announced and raises events for the differences. Chapters are numbered from 1, and
 * a completed chapter of 0 means none.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameVersion;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;
using Brimvale.Common.Stages;
using Brimvale.Common.Time;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterService : IMainChapterService, IDisposable
{
    static readonly TimeSpan DailyStreakLife = TimeSpan.FromHours(24);

    readonly MainChapterRepository _repository;
    readonly IHeroesService _heroes;
    readonly ChaptersConfig _chapters;
    /// <summary>
    /// Lazy, so that building this service does not read the chapter sheets; the first request for
    /// a stage does.
    /// </summary>
    readonly Lazy<StagesContainer> _stages;
    readonly IGameVersionService _version;
    readonly IDateTimeService _time;
    string? _demoHeroId;

    // Laid over the player's choice and never saved, so a game that is killed in the story still has his own hero.
    string? _scenarioHeroId;

    /// <summary>
    /// Set when the game version changes before the data is loaded; OnLoaded then drops the battle
    /// again.
    /// </summary>
    bool _isBattleOutdated;
    /// <summary>
    /// What listeners were last told, kept so that a load can tell news from what they know. While
    /// one is null, a load announces nothing for it.
    /// </summary>
    int? _announcedTopChapter;
    string? _announcedHeroId;

    /// <summary>
    /// The fields are filled before this object is handed to the analytics and the load callback,
    /// as either may call back into it.
    /// </summary>
    public MainChapterService(MainChapterRepository repository, IHeroesService heroes, ChaptersConfig chapters,
        Lazy<StagesContainer> stages, IGameVersionService version, IDateTimeService time, IAnalyticsService analytics,
        IMainChapterAnalytics chapterAnalytics, IPetsAnalyticsService? petsAnalytics = null, IGearAnalyticsService? gearAnalytics = null)
    {
        (_repository, _heroes, _chapters, _stages, _version, _time) = (repository, heroes, chapters, stages, version, time);
        analytics.SetMainChapterInfoProvider(this);
        chapterAnalytics.RegisterMainChapterService(this);
        petsAnalytics?.RegisterMainChapterService(this);
        gearAnalytics?.RegisterMainChapterService(this);
        repository.WhenLoaded(OnLoaded);
        version.SubscribeToGameVersionChanged(DropOutdatedBattle);
    }

    public event Action? OnTopCompletedChapterChanged;
    public event Action? OnEquippedHeroChanged;
    public event Action? OnLeaveMainChapter;
    public event Action? OnChapterLevelEnded;

    public bool Loaded => _repository.IsLoaded();
    /// <summary>
    /// True until the first wave is passed: with wave 1 of chapter 1 completed the player starts
    /// outside the battle.
    /// </summary>
    public bool ShouldEnterBattleAtStart => GetTopCompletedChapter() == 0 && GetTopCompletedWave() == 0;

    public bool FirstVSBurstHappened
    {
        get => Data.FirstVSBurstHappened;
        set => _repository.Change(data => data.FirstVSBurstHappened = value);
    }

    MainChapterData Data => _repository.Data;

    public bool IsLoaded() => Loaded;
    public int GetTopCompletedChapter() => Math.Max(Data.TopCompletedChapterLevel, 0);
    public int GetTopCompletedWave() => Data.TopCompletedWave;
    /// <summary>
    /// A stored 0, as in fresh data, reads as chapter 1.
    /// </summary>
    public int GetSelectedChapterLevel() => Math.Max(Data.SelectedChapterLevel, 1);
    /// <summary>
    /// Past the reset time the stored count is ignored, not cleared; the next
    /// SetAttemptedChaptersToday overwrites it.
    /// </summary>
    public int GetAttemptedChaptersToday() => _time.IsOver(Data.ChapterCounterResetTime, EClock.Device) ? 0 : Data.AttemptedChaptersToday;
    public bool IsChapterLevelInProgress() => Data.IsChapterLevelInProgress;

    public void SetTopCompletedWave(int wave) => _repository.Change(data => data.TopCompletedWave = wave);
    public void SetSelectedChapterLevel(int chapter) => _repository.Change(data => data.SelectedChapterLevel = chapter);
    public void LeaveMainChapter() => OnLeaveMainChapter?.Invoke();

    // Nothing is saved at midnight itself: that would bring an idle device's older choices to those that were played on.
    public void SetAttemptedChaptersToday(int count) => _repository.Change(data =>
    {
        data.AttemptedChaptersToday = count;
        // The coming midnight: a count set at 23:50 holds for ten minutes.
        data.ChapterCounterResetTime = _time.Now.Date.AddDays(1);
    });

    public void SetIsChapterLevelInProgress(bool isChapterLevelInProgress)
    {
        _repository.Change(data => data.IsChapterLevelInProgress = isChapterLevelInProgress);
        // Raised after the save and on each call with false, even if no level was in progress.
        if (!isChapterLevelInProgress) OnChapterLevelEnded?.Invoke();
    }

    public void SetTopCompletedChapter(int chapter)
    {
        _repository.Change(data => data.TopCompletedChapterLevel = chapter);
        // Noted before the event, so that a later load with the same chapter does not announce it
        // twice.
        _announcedTopChapter = chapter;
        OnTopCompletedChapterChanged?.Invoke();
    }

    public IChapterDefinition GetChapterDefinition(int chapter) => _chapters.GetChapterArtForLevel(chapter);
    public IChapterDifficultyDefinition GetChapterDifficultyDefinition(int chapter) => _chapters.GetChapterDifficultyForLevel(chapter);
    /// <summary>
    /// Stages are indexed from 0, so chapter 1 is stage 0.
    /// </summary>
    public StageInfo? GetStageInfoForChapter(int chapter) => _stages.Value.GetStageForStageIndex(chapter - 1);
    public IChapterDefinition GetSelectedChapterDefinition() => GetChapterDefinition(GetSelectedChapterLevel());
    public IChapterDifficultyDefinition GetSelectedChapterDifficultyDefinition() =>
        GetChapterDifficultyDefinition(GetSelectedChapterLevel());
    public StageInfo? GetStageInfoForSelectedChapter() => GetStageInfoForChapter(GetSelectedChapterLevel());

    public IHeroDefinition? GetEquippedHeroDefinition() => _heroes.GetHeroDefinition(GetEquippedHeroId());
    public string? GetEquippedDemoHeroId() => _demoHeroId;
    public IHeroDefinition? GetEquippedDemoHeroDefinition() => _demoHeroId == null ? null : _heroes.GetHeroDefinition(_demoHeroId);
    public void EquipDemoHero(string heroId) => _demoHeroId = heroId;

    /// <summary>The first unlocked hero stands in for one who is unknown or locked.</summary>
    public string GetEquippedHeroId()
    {
        // The story's hero goes before the saved choice and skips the ownership check below.
        if (_scenarioHeroId != null) return _scenarioHeroId;

        // This getter can write. If the chosen id is unknown and heroes a and b are unlocked, a is
        // stored, saved and announced. Listeners may ask again from within that event: a is then
        // among the owned, so the second call returns at once.
        var chosen = Data.EquippedHeroId ?? "";
        var owned = _heroes.GetHeroServiceItems().Where(hero => hero.IsUnlocked()).Select(hero => hero.GetDefinitionId()).ToList();
        if (owned.Count == 0 || owned.Contains(chosen)) return chosen;

        // One who is locked was won on another device, whose heroes are still to come: the choice is kept for then.
        if (_heroes.GetHeroDefinition(chosen) == null) StoreHero(owned[0]);
        return owned[0];
    }

    public void EquipHero(string heroId)
    {
        // Compared with the hero in effect, so that picking him again neither saves nor raises the
        // event.
        if (heroId != GetEquippedHeroId()) StoreHero(heroId);
    }

    public void SetTemporaryScenarioHero(string scenarioHeroId)
    {
        if (_heroes.GetHeroDefinition(scenarioHeroId) == null) return;
        // The hero already in effect needs no overlay, and listeners are spared a change that is
        // none. Case is ignored here.
        if (GetEquippedHeroId().Equals(scenarioHeroId, StringComparison.OrdinalIgnoreCase)) return;
        if (_heroes.GetHeroServiceItem(scenarioHeroId) is { } hero && !hero.IsUnlocked()) hero.Unlock();
        // Set before the event, because listeners answer it by asking GetEquippedHeroId.
        _scenarioHeroId = scenarioHeroId;
        OnEquippedHeroChanged?.Invoke();
    }

    public void RestoreEquippedHeroAfterTemporary()
    {
        // Without an overlay nothing changes, so no event is raised and the call may be repeated.
        if (_scenarioHeroId == null) return;
        _scenarioHeroId = null;
        OnEquippedHeroChanged?.Invoke();
    }

    /// <summary>
    /// The two streaks exclude each other: counting a win zeroes the defeats, and
    /// IncrementLoseStreak does the reverse. The start time moves with each win, so the streak's
    /// life runs from the latest one.
    /// </summary>
    public void IncrementWinStreak() => _repository.Change(data =>
    {
        data.CurrentWinStreakStartTime = _time.ServerNow;
        data.CurrentWinStreak++;
        data.CurrentLoseStreak = 0;
    });

    public void IncrementLoseStreak() => _repository.Change(data =>
    {
        data.CurrentLoseStreakStartTime = _time.ServerNow;
        data.CurrentLoseStreak++;
        data.CurrentWinStreak = 0;
    });

    public int GetWinStreak(bool daily)
    {
        // A daily reader ends a lapsed streak for good. Three wins, the last at 10:00, read as 3
        // until 10:00 the next day; then a daily call saves 0, which calls with false also get
        // from there on. Until such a call they still get 3.
        if (daily && HasLapsed(Data.CurrentWinStreak, Data.CurrentWinStreakStartTime))
        {
            _repository.Change(data => data.CurrentWinStreak = 0);
        }

        return Data.CurrentWinStreak;
    }

    public int GetLoseStreak(bool daily)
    {
        // Works as in GetWinStreak, with the defeats' own count and time.
        if (daily && HasLapsed(Data.CurrentLoseStreak, Data.CurrentLoseStreakStartTime))
        {
            _repository.Change(data => data.CurrentLoseStreak = 0);
        }

        return Data.CurrentLoseStreak;
    }

    public void Dispose() => _version.UnsubscribeFromGameVersionChanged(DropOutdatedBattle);

    /// <summary>
    /// A streak of zero has nothing to lapse, which keeps repeated daily reads from saving 0 again
    /// and again.
    /// </summary>
    bool HasLapsed(int streak, DateTime lastCounted) => streak > 0 && _time.ServerNow - lastCounted >= DailyStreakLife;

    void StoreHero(string heroId)
    {
        // Stored and noted before the event, so that listeners read the new hero and a later load
        // does not announce him again.
        _repository.Change(data => data.EquippedHeroId = heroId);
        _announcedHeroId = heroId;
        OnEquippedHeroChanged?.Invoke();
    }

    void OnLoaded()
    {
        // Loading may have restored the flag that was dropped too early. With the data loaded,
        // this second drop also clears _isBattleOutdated.
        if (_isBattleOutdated) DropOutdatedBattle();

        // A later load is a merge, which may bring chapters won and a hero chosen on another device.
        var hasMoved = _announcedTopChapter is { } announced && announced != Data.TopCompletedChapterLevel;
        // Both comparisons are made before the next line overwrites the announced values. If
        // chapter 3 was announced, a load that brings 5 raises the event and one that brings 3
        // does not.
        var hasNewHero = _announcedHeroId is { } heroId && heroId != Data.EquippedHeroId;
        (_announcedTopChapter, _announcedHeroId) = (Data.TopCompletedChapterLevel, Data.EquippedHeroId);
        // Raised once both announced values are up to date, since a listener's look at the hero
        // may store another one.
        if (hasNewHero) OnEquippedHeroChanged?.Invoke();
        if (hasMoved) OnTopCompletedChapterChanged?.Invoke();
    }

    // The update may be noticed before this document is loaded, which would bring the flag back.
    void DropOutdatedBattle()
    {
        _isBattleOutdated = !Loaded;
        SetIsChapterLevelInProgress(false);
    }
}
