/*
 * Serves the tutorial's flags, thresholds, unlock tips and trigger sequences to the rest of the
 * game. The constructor hooks into the repository: once it has loaded, debug flags may be copied
 * in, IsInitialized is set and listeners are told. A newly created repository instead waits for
 * all other data and then has PassedLessons mark what the player has outgrown. The flags
 * themselves are read and changed through the accessors in the other part of the class.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Sequence;

namespace Brimvale.Features.Tutorial;

public sealed partial class TutorialService : ITutorialService
{
    readonly TutorialConfig _config;
    readonly TutorialRepository _repository;
    readonly ILocalizationService _texts;
    readonly Lazy<IPlayerLevelService> _levels;
    readonly World _world;

    /// <summary>
    /// PassedLessons needs ITutorialService itself, so it comes as a Lazy: asking for it directly
    /// would close a circle while this service is being built.
    /// </summary>
    public TutorialService(TutorialConfig config, TutorialRepository repository, ILocalizationService texts,
        Lazy<IPlayerLevelService> levels, Lazy<PassedLessons> passed, IDataHandler saves, World world)
    {
        (_config, _repository, _texts, _levels, _world) = (config, repository, texts, levels, world);
        // Comes after the fields are assigned, since the callback reads the config, the world and
        // the repository.
        repository.WhenLoaded(OnRepositoryLoaded);

        // A save from before there were lessons must not find its tabs locked.
        repository.WhenRepositoryCreated(() => saves.WhenAllDataLoaded(() => passed.Value.MarkForAnOldSave()));
    }

    public event Action? OnPantheonIntroCompleted;
    public event Action? OnLessonsChanged;

    public bool IsInitialized { get; private set; }

    public Routine RunSequence(List<ISequenceTrigger> triggers, CancellationToken dropTheRest = default)
    {
        var runner = new SequenceRunner();
        runner.AddRange(triggers);
        // Registered after the triggers are added: a token that is already cancelled runs Clear at
        // once, and the runner then starts empty. The default token never cancels.
        dropTheRest.Register(runner.Clear);
        return _world.Scheduler.Start(runner.Run());
    }

    public int GetChapterIndexForDailyGift() => _config.chapterIndexToShowDailyGift;
    public int GetChapterIndexForGuild() => _config.chapterIndexToShowGuild;
    public int GetPackOpenedForGuild() => _config.packOpenedToShowGuild;
    public int GetChapterIndexForSeasonPass() => _config.chapterIndexToShowSeasonPass;
    public int GetChapterIndexForBountyRoad() => _config.chapterIndexToShowBountyRoad;
    public int GetChapterNumberForBattleRush() => _config.chapterNumberForBattleRush;
    public int GetChapterNumberForCardUpgrade() => _config.chapterNumberForCardUpgrade;
    public int GetChapterNumberForMining() => _config.chapterNumberForMining;
    public int GetChapterNumberForSkins() => _config.chapterNumberForSkins;
    public int GetPackOpenedForEvents() => _config.packOpenedForEvents;
    public int GetChapterIndexForShop() => _config.chapterIndexForShop;

    public string GetShopUnlockTip() => _texts.GetTranslation(_config.shopUnlockTip);
    public string GetGearUnlockTip() => LevelTip(_config.gearUnlockTip, FeatureEnum.Gear);
    public string GetHeroesUnlockTip() => LevelTip(_config.heroesUnlockTip, FeatureEnum.Heroes);
    public string GetGuildsUnlockTipRevamp() => LevelTip(_config.guildsUnlockTipRevamp, FeatureEnum.Guild);
    /// <summary>
    /// Takes the chapter number as it is configured, unlike the level tips, which add one.
    /// </summary>
    public string GetDeckUnlockTipRevamp() => _texts.GetTranslation(_config.deckUnlockTipRevamp, _config.chapterNumberForCardUpgrade);
    public string GetEndGameUnlockTipRevamp() => _texts.GetTranslation(_config.endgameUnlockTip);

    /// <summary>
    /// The tip shows one more than the service's unlock level: a level of 4 is given to the text as
    /// 5.
    /// </summary>
    string LevelTip(StringWithTranslation? tip, FeatureEnum feature) =>
        _texts.GetTranslation(tip, _levels.Value.GetFeatureUnlockLevel(feature) + 1);

    void OnRepositoryLoaded()
    {
        if (_config.GetDebugTutorialData(_world.Application.IsDevelopmentBuild) is { } forced)
        {
            // Copies false as well as true, so a debug start can also take lessons back. It writes
            // past Set, which gives one save for all flags and no event while they are half
            // copied.
            foreach (var flag in TutorialData.Flags.Where(flag => flag.Name != nameof(TutorialData.IsEndGameCompleted)))
                flag.SetValue(Data, flag.GetValue(forced));
            _repository.Save();
        }
        // Set before the events, so that a listener that checks it finds the service ready.
        IsInitialized = true;

        // A merge may bring what was taught on another device.
        if (Data.IsEndGameIntroCompleted) OnPantheonIntroCompleted?.Invoke();
        OnLessonsChanged?.Invoke();
    }
}
