/*
 * Keeps the battle data of one lane: its hero, pets, gear, cards and energy. InitializeBattle must
 * come first: it creates the build that the getters and the new level data draw on. Cards acquired
 * or revoked go through the base class and are then published as a map from id to level. What is
 * shown and picked is passed on to analytics for the player's lane alone.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Stages;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>One lane's battle. It lives in memory and is never resumed; only the player's lane is reported.</summary>
public sealed class PantheonLaneBattleService(IMainChapterService chapters, IPantheonService league, IPantheonBattleConfig config,
    IPantheonBotHeroBuildFactory builds, IPantheonAnalyticsService analytics) : ABattleService, IPantheonLaneBattleService
{
    bool _isBotLane;
    /// <summary>
    /// Null until InitializeBattle; the getters for cards, gear and pets answer with empty lists
    /// until then.
    /// </summary>
    IPantheonBotHeroBuildContext? _build;

    public event Action<IReadOnlyDictionary<string, int>>? OnAcquiredSkillCardsChanged;

    public void InitializeBattle(IHeroDefinition heroDefinition, bool isBotLane)
    {
        _isBotLane = isBotLane;
        // Created before the base initialization below, because InitializeNewLevelData reads it
        // without a null check.
        _build = builds.CreateBuildContext(heroDefinition.GetDefinitionId(), isBotLane);
        if (isBotLane)
        {
            league.SetBotLaneUnitRuntimeData(_build.BotLaneUnitRuntimeData);
            Log.Info(_build.UsedSnapshot
                ? $"[PantheonLaneBattleService] Using remote bot snapshot for lane stats. Source player: {_build.SourceUserId}."
                : "[PantheonLaneBattleService] Bot snapshot is unavailable, fallback to local lane stats.");
        }

        InitializeBattle(isChapterLevelInProgress: false);
        SetExperienceBalls(0);
    }

    public IReadOnlyList<ISkillCardDefinition> GetPreselectedSkillCards() => _build?.PreselectedSkillCards ?? [];

    public IReadOnlyList<ISkillCardDefinition> GetPermaCards() => _build?.PermaCards ?? [];

    public IReadOnlyList<EquippedSGearItemInfo> GetEquippedSGearItems() => _build?.EquippedSGearItems ?? [];

    public override List<PetMetaData> GetEquippedPetsMetaData() => [.. _build?.EquippedPetsMetaData ?? []];

    // Waves of the league are the campaign's only by name: the chapter gives the strength of cards.
    public override StageInfo GetStageInfo() => chapters.GetStageInfoForChapter(GetChapterIndex() + 1)!;

    public override IChapterDefinition GetChapterDefinition() => chapters.GetChapterDefinition(GetChapterIndex() + 1);

    public override void AcquireSkill(ISkillCardDefinition definition)
    {
        // The base goes first, because NotifyAcquired reads the level's cards to fill the event.
        base.AcquireSkill(definition);
        NotifyAcquired();
    }

    public override void RevokeSkill(ISkillCardDefinition definition)
    {
        base.RevokeSkill(definition);
        NotifyAcquired();
    }

    public void RegisterPickedCards(IReadOnlyList<string> cardIds)
    {
        if (!_isBotLane && cardIds.Count > 0) analytics.RegisterPickedCards(cardIds);
    }

    public override void RegisterTakeAllShown(TakeAllData takeAllData)
    {
        base.RegisterTakeAllShown(takeAllData);
        if (!_isBotLane) analytics.RegisterTakeAllShown(takeAllData);
    }

    public override void RegisterSkillSelectionCardsShown(IReadOnlyList<string> cardIds)
    {
        base.RegisterSkillSelectionCardsShown(cardIds);
        // Reports the level's own record as it stands after the base call, not the ids just passed
        // in.
        if (!_isBotLane) analytics.RegisterSkillSelectionCardsShown(Level.SkillSelectionCardsShown);
    }

    /// <summary>
    /// The base is not called, so a taken take-all does nothing here for either lane.
    /// </summary>
    public override void RegisterTakenTakeAll() { }

    public override void SetDeckResumeVisibilityData(float battlePhaseDurationSec, float panelVisibleDurationSec)
    {
        base.SetDeckResumeVisibilityData(battlePhaseDurationSec, panelVisibleDurationSec);
        if (!_isBotLane) analytics.SetDeckResumeVisibilityData(battlePhaseDurationSec, panelVisibleDurationSec);
    }

    protected override void InitializeNewLevelData(ABattleLevelData level)
    {
        // Stored one below the chapter's number, so chapter 5 becomes 4; the lookups by chapter
        // add the 1 back.
        level.ChapterIndex = chapters.GetSelectedChapterLevel() - 1;
        level.PlayerUnitWithStats = _build!.HeroUnitWithStats;
        level.PetUnitsWithStats = [.. _build.PetUnitsWithStats];
    }

    /// <summary>
    /// With a cap of 10, 12 becomes 10 and -3 becomes 0.
    /// </summary>
    protected override int LimitExperienceBalls(int amount) => Math.Clamp(amount, 0, config.EnergyCap);

    /// <summary>
    /// Card ids must be unique among the acquired cards, or ToDictionary throws. Without a listener
    /// the map is not built at all.
    /// </summary>
    void NotifyAcquired() =>
        OnAcquiredSkillCardsChanged?.Invoke(Level.AcquiredSkillCards.ToDictionary(card => card.SkillCardId, card => card.Level));
}
