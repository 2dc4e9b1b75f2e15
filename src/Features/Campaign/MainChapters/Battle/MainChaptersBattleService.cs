/*
 * Ties a chapter's battle to its saved document and to the campaign's progress. Starting,
 * resuming, recording and saving are passed to the repository, whose Data is the running level and
 * whose Saved is the snapshot to resume from. Initialize connects the service to analytics, to the
 * end of a chapter level and to the check of the loaded snapshot. A new level takes its hero and
 * pets from the campaign, except that the story chapter starts without pets and gets them through
 * TryApplyBossLevelPetsAfterIntro.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>The battle of a chapter: it is saved, and it raises the campaign's best wave.</summary>
public sealed class MainChaptersBattleService(MainChapterLevelRepository repository, IMainChapterService chapters,
    IMainChapterMetaStatsProvider metaStats, IHeroesService heroes, IMainChapterAnalytics analytics, GameConfig config,
    IDifficultySettingsService difficulty, IChapterStatsCheatsService? cheats = null)
    : ABattleService, IInitializable, IDisposable
{
    /// <summary>
    /// Counted from 0, so this is chapter 16.
    /// </summary>
    const int StoryChapterIndex = 15;
    const string StoryPet = "Rudiv";
    const int OwnPetsInTheStory = 2;

    protected override ABattleLevelData Level => repository.Data;

    bool IsStory => config.NarrationConfig.UseNewScenario && GetChapterIndex() == StoryChapterIndex;

    public void Initialize()
    {
        analytics.RegisterMainChapterBattleService(this);
        chapters.OnChapterLevelEnded += repository.End;
        // The snapshot can be judged only once the document has been read, so the check waits for
        // that.
        repository.WhenLoaded(DropBattleThatCannotBeResumed);
    }

    /// <summary>
    /// A delegate for the same method of the same object compares equal, so this removes the
    /// handler added in Initialize.
    /// </summary>
    public void Dispose() => chapters.OnChapterLevelEnded -= repository.End;

    public override void InitializeBattle(bool isChapterLevelInProgress)
    {
        // A resumed battle goes on adding to its chapter's time, while a new one starts that total
        // again.
        if (isChapterLevelInProgress) analytics.IgnoreNextStartLevel();
        else analytics.ClearChapterDuration();
        base.InitializeBattle(isChapterLevelInProgress);
        // A story battle may have been saved before its pets were given. On resuming they are
        // added here, and a list that already has pets is left alone.
        if (isChapterLevelInProgress) TryApplyBossLevelPetsAfterIntro();
        analytics.SetWaveStartTime();
    }

    public override bool TryApplyBossLevelPetsAfterIntro()
    {
        // A second call finds the pets in place and returns false, so true means that this call
        // has changed the list.
        if (!IsStory || GetPetUnitsWithStats().Count > 0) return false;
        Level.PetUnitsWithStats = BuildBossLevelPetList();
        return true;
    }

    public override void CloseBattle() => repository.Close();

    public override void Save() => repository.SaveSnapshot();

    /// <summary>
    /// Both must agree: the campaign that a chapter is under way, and the snapshot that it can be
    /// resumed.
    /// </summary>
    public override bool HasBattleToResume() => chapters.IsChapterLevelInProgress() && repository.Saved.CanBeResumed();

    /// <summary>
    /// The battle counts chapters from 0 and the campaign from 1, so index 4 asks for chapter 5.
    /// The result is taken as not null, so the index must name a chapter that exists.
    /// </summary>
    public override StageInfo GetStageInfo() => chapters.GetStageInfoForChapter(GetChapterIndex() + 1)!;

    public override IChapterDefinition GetChapterDefinition() => chapters.GetChapterDefinition(GetChapterIndex() + 1);

    public override void TryIncreaseTopCompletedWave(int wave)
    {
        // Index 4 is chapter 5, which is new while the top completed chapter is 4 or lower.
        // Replaying a completed chapter therefore doesn't touch the best wave, and in a new one
        // the best wave can only rise.
        var isNewChapter = chapters.GetTopCompletedChapter() <= GetChapterIndex();
        if (isNewChapter && chapters.GetTopCompletedWave() < wave) chapters.SetTopCompletedWave(wave);
    }

    public override void SetBallsLevelsData(BallsLevelsData snapshotToData) => repository.SetBallsLevelsData(snapshotToData);

    public override bool CanSpawnPurpleStars(out bool smallMod)
    {
        smallMod = false;
        return true;
    }

    protected override ABattleLevelData BeginLevel() => repository.Begin();

    protected override bool TryResume() => repository.TryResume();

    protected override void Record(Action<ABattleLevelData> change) => repository.Record(change);

    protected override void InitializeNewLevelData(ABattleLevelData level)
    {
        var stats = metaStats.GetMetaStatsContainer().CreateRuntimeStatsContainer();
        stats.CollapseStatsIntoBaseValues();
        // The cheat's chapter index is used as it is, while the selected level counts from 1 and
        // is lowered by one.
        level.ChapterIndex = cheats is { OverrideChapterPower: true } ? cheats.ChapterIndex : chapters.GetSelectedChapterLevel() - 1;
        level.PlayerUnitWithStats = new UnitWithStats(chapters.GetEquippedHeroId(), stats);
        // The empty list is what TryApplyBossLevelPetsAfterIntro later looks for before it adds
        // the story's pets.
        level.PetUnitsWithStats = IsStory ? [] : CreateEquippedPetUnits();
    }

    List<UnitWithStats> BuildBossLevelPetList()
    {
        // At most two of the player's pets come along, so with the story's pet there are three. If
        // that pet has no definition, the player's two go alone.
        var own = CreateEquippedPetUnits().Take(OwnPetsInTheStory);
        if (PetDefinitions.GetPetDefinition(StoryPet) is not { } storyPet) return [.. own];

        using var stats = new MetaStatsContainer();
        var required = difficulty.GetRequiredStatsForChapterIndex(config.NarrationConfig.BossLevelPetStatsChapter);
        stats.RegisterProvider(new StoryPetStatsProvider(required));
        // The story's pet takes the first place. It is created before the using disposes the stats
        // container, since the returned list is built first.
        return [CreatePetUnit(storyPet, stats), .. own];
    }

    // Its file may be sound and still name a hero or a wave that this build doesn't have.
    void DropBattleThatCannotBeResumed()
    {
        // With no snapshot, or one without a hero, there is nothing to check.
        if (repository.Saved is not { PlayerUnitWithStats: { } hero } saved) return;

        // A chapter that has no stage gives null, and comparing with null is false, so its battle
        // is dropped. A negative chapter index gives 0 waves with the same outcome. For a chapter
        // of 10 waves, indexes 0 to 9 pass.
        var waves = saved.ChapterIndex < 0 ? 0 : chapters.GetStageInfoForChapter(saved.ChapterIndex + 1)?.Waves.Count;
        var hasHero = hero.StatsContainer != null && heroes.GetHeroDefinition(hero.UnitDefinitionId) != null;
        if (hasHero && saved.WaveIndex >= 0 && saved.WaveIndex < waves) return;

        Log.Warning($"The saved battle of {hero.UnitDefinitionId} in wave {saved.WaveIndex + 1} can't be resumed, and is dropped.");
        repository.DropSnapshot();
    }
}
