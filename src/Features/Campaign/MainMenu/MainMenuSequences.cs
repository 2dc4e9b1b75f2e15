/*
 * Builds the ordered lists of sequence triggers for the tabs of the hub. For picks the list by
 * tab, and on a return to the fight tab it puts OnReturn in front of OnFightTab. A list is filled
 * from two sources: Step resolves a trigger from the container by its type, and At takes those
 * injected triggers that carry a given step value. The lists are properties, so each read builds a
 * new one and asks the offer service again. Position in a list is the order of the steps, so
 * moving a line changes which feature gets its turn first.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Offers;
using Brimvale.Common.Sequence;
using Brimvale.Engine.Injection;
using Brimvale.Features.Sequence;

namespace Brimvale.UI.MainMenu;

/// <summary>
/// The order in which features may show something when a tab of the hub opens. Whether one does is up to its
/// <c>SequenceSignalHandler</c> or <see cref="IMainMenuTrigger"/>; a feature without either is passed over.
/// </summary>
public sealed class MainMenuSequences(Container container, IReadOnlyList<IMainMenuTrigger> triggers, IPopupOfferService offers)
{
    /// <summary>The lessons that point at a tab without announcing it first.</summary>
    public IHighlightMainMenuTabDelegate[] TabLessons =>
    [
        Step<JokersSequenceTriggerRevamp>(),
        Step<HeroesSequenceTriggerRevamp>(),
        Step<GearSequenceTriggerRevamp>(),
        Step<SGearEnhancementSequenceTriggerRevamp>(),
        Step<PetsSequenceTriggerRevamp>(),
        Step<SkinsSequenceTrigger>(),
        Step<ShopSequenceTrigger>(),
        Step<PantheonSequenceTrigger>(),
        Step<PantheonArmorySequenceTrigger>(),
    ];

    /// <summary>The lessons that announce their tab as new.</summary>
    public IHighlightMainMenuTabDelegate[] NewTabLessons => [Step<CardUpgradeSequenceTriggerRevamp>()];

    /// <summary>
    /// Says how often the offers trigger is repeated at the end of OnReturn: not at all once the
    /// startup offers were shown, else as often as the service counts. With a count of 2, a return
    /// to the fight tab has three offers steps, two from here and the one that ends OnFightTab. The
    /// count must not be negative, or Enumerable.Repeat throws.
    /// </summary>
    int StartupOffers => offers.HasShownStartupOffersRevamp() ? 0 : offers.GetStartupOffersCountRevamp();

    public GuildSequenceTrigger GuildLesson => Step<GuildSequenceTrigger>();

    /// <summary>
    /// Step runs once before Repeat, so the repeated entries are one and the same trigger object,
    /// and it is resolved even when the count is 0.
    /// </summary>
    List<ISequenceTrigger> OnReturn =>
    [
        Step<MigrationSequenceTriggerRevamp>(),
        Step<ShowRewardIconsTriggerRevamp>(),
        Step<ShowRewardFlyTrigger>(),
        Step<OpenResumeBattleSequenceTrigger>(),
        Step<InfiniteWavesOpenResumeBattleSequenceTrigger>(),
        Step<OpenBattleRushSequenceTrigger>(),
        Step<OpenGuildRaidBossSequenceTrigger>(),
        Step<SeasonChangeSequenceTrigger>(),
        .. Enumerable.Repeat(Step<OpenOffersSequenceTrigger>(), StartupOffers),
    ];

    List<ISequenceTrigger> OnFightTab =>
    [
        Step<CollectLevelUpRewardsSequenceTriggerRevamp>(),
        Step<PlayerLevelUpSequenceTriggerRevamp>(),
        .. At(EMainMenuStep.PantheonStartCollectingStars),
        Step<OpenTutorialPackSequenceTriggerRevamp>(),
        Step<CardUpgradeSequenceTriggerRevamp>(),
        Step<HeroesSequenceTriggerRevamp>(),
        Step<JokersSequenceTriggerRevamp>(),
        .. At(EMainMenuStep.SpeedBoostUnlocked),
        Step<PlayChapterSequenceTriggerRevamp>(),
        Step<SeasonPassSequenceTriggerRevamp>(),
        Step<SeasonChangeSequenceTrigger>(),
        Step<GearSequenceTriggerRevamp>(),
        Step<PetsSequenceTriggerRevamp>(),
        Step<SGearEnhancementSequenceTriggerRevamp>(),
        Step<DailyGiftSequenceTrigger>(),
        Step<GuildSequenceTrigger>(),
        Step<SkinsSequenceTrigger>(),
        .. At(EMainMenuStep.BountyRoad),
        Step<InfiniteWavesClaimRewardsSequenceTrigger>(),
        Step<PantheonSequenceTrigger>(),
        Step<PantheonArmorySequenceTrigger>(),
        .. At(EMainMenuStep.SGearTokensCompensation),
        .. At(EMainMenuStep.ShowPendingRewards),
        Step<TolvatRaceNewTierSequenceTrigger>(),
        Step<TolvatRaceClaimRewardSequenceTrigger>(),
        Step<ChapterRaceClaimRewardSequenceTrigger>(),
        Step<ChapterRaceNewChapterCompletedSequenceTrigger>(),
        Step<OpenTolvatHighscoreJoinSequenceTrigger>(),
        Step<TolvatHighscoreClaimRewardSequenceTrigger>(),
        Step<InfiniteWavesLeaderboardSequenceTrigger>(),
        Step<OpenGuildBossRaidOnboardingSequenceTrigger>(),
        Step<OpenFormPopupSequenceTrigger>(),
        Step<OpenPatchNotePopupSequenceTrigger>(),
        Step<OpenOffersSequenceTrigger>(),
    ];

    /// <summary>
    /// Whether this is a return makes no difference here, as For reads isReturn for the fight tab
    /// alone.
    /// </summary>
    List<ISequenceTrigger> OnLeagueTab =>
    [
        Step<PantheonSequenceTrigger>(),
        Step<PantheonArmorySequenceTrigger>(),
        Step<PantheonSeasonChangeSequenceTrigger>(),
        Step<OpenOffersSequenceTrigger>(),
    ];

    /// <param name="isReturn">Whether this is the first tab since the player came to the hub.</param>
    public List<ISequenceTrigger> For(EMainMenuPanels tab, bool isReturn) => tab switch
    {
        EMainMenuPanels.Fight => isReturn ? [.. OnReturn, .. OnFightTab] : OnFightTab,
        EMainMenuPanels.EndGame => OnLeagueTab,
        _ => [],
    };

    /// <summary>
    /// Several lists ask for the same type, PantheonSequenceTrigger among them. Whether they then
    /// share one object is decided by its registration in the container.
    /// </summary>
    T Step<T>() where T : ISequenceTrigger => container.Resolve<T>();

    /// <summary>
    /// Keeps a place in the order for triggers known by their step alone. With none for the step
    /// the list simply closes up; with two, both go in, in the order of the injected list.
    /// </summary>
    IEnumerable<ISequenceTrigger> At(EMainMenuStep step) => triggers.Where(trigger => trigger.Step == step);
}
