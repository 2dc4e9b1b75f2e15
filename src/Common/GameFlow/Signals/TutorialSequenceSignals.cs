/*
 * Carries the messages by which tutorials and introductions are queried, run and given ways to
 * point at the screen. A run signal follows a yes to its query, and the handler reports back only
 * through the callbacks inside it, as the records keep no progress themselves. The set signals
 * arrive separately and may hold a null delegate, so a routine must test for one before using it.
 * Run signals with a SequenceTrigger belong to lessons that also have a tab highlight signal,
 * whose delegate asks for such a trigger.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Sequence;

namespace Brimvale.Launcher.GameFlow.Signals;

// The play-chapter tutorial.
public sealed record QueryPlayChapterSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
/// <summary>
/// SetShouldBreakAfterComplete stands before SetIsCompleted here, the reverse of the jokers and
/// card upgrade run signals. Both are Action&lt;bool&gt;, so swapped arguments still compile and
/// set the wrong flag. Through ISequenceRunSignal only OnCompleted can be reached; a handler needs
/// this concrete type for the two flags.
/// </summary>
public sealed record RunPlayChapterSequenceSignal(
    Action OnCompleted, Action<bool> SetShouldBreakAfterComplete, Action<bool> SetIsCompleted) : ISequenceRunSignal;

// The gear tutorial.
public sealed record QueryGearSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
/// <summary>
/// Code that knows only ICompletableRunSignal can end the lesson and record whether it was
/// completed, but SequenceTrigger is reachable only through this concrete type. It has the type
/// that the tab highlight delegate wants as its last argument.
/// </summary>
public sealed record RunGearSequenceSignal(ISequenceTrigger SequenceTrigger, Action OnCompleted, Action<bool> SetIsCompleted)
    : ICompletableRunSignal;
/// <summary>
/// The delegate takes a tab, a callback and a trigger, in that order. The tab is a value of
/// EMainMenuPanels, such as Gear, and not a position on the screen: the enum skips 4, so its
/// numbers do not run without a gap.
/// </summary>
public sealed record SetGearHighlightTabSignal(Action<EMainMenuPanels, Action, ISequenceTrigger>? Delegate);
/// <summary>
/// The callback passed to this delegate receives a bool, so the routine gets a result back, where
/// the plain gear highlight only tells it to go on.
/// </summary>
public sealed record SetGearBreakableHighlightSignal(Action<Action<bool>>? Delegate);
/// <summary>
/// The delegate's argument is itself a callback: the routine passes in its next step, and whoever
/// supplied the delegate decides when to call it.
/// </summary>
public sealed record SetGearHighlightSignal(Action<Action>? Delegate);

// The S-grade gear enhancement introduction.
public sealed record QuerySGearEnhancementSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
/// <summary>
/// It has the same members as the gear run signal but a type of its own, which keeps the handlers
/// of the two lessons apart.
/// </summary>
public sealed record RunSGearEnhancementSequenceSignal(ISequenceTrigger SequenceTrigger, Action OnCompleted, Action<bool> SetIsCompleted)
    : ICompletableRunSignal;
public sealed record SetSGearHighlightTabSignal(Action<EMainMenuPanels, Action, ISequenceTrigger>? Delegate);
public sealed record SetSGearBreakableHighlightSignal(Action<Action<bool>>? Delegate);
public sealed record SetSGearHighlightSignal(Action<Action>? Delegate);

// The battle speed-boost tutorial.
public sealed record QuerySpeedBoostTutorialSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
/// <summary>
/// Without SetIsCompleted a handler can report that the run ended, but not whether the lesson was
/// seen through.
/// </summary>
public sealed record RunSpeedBoostTutorialSequenceSignal(Action OnCompleted) : ISequenceRunSignal;
public sealed record SetSpeedBoostHighlightSignal(Action<Action>? Delegate);

// The season-pass tutorial.
public sealed record QuerySeasonPassSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
/// <summary>
/// Its highlight needs no trigger, so none is carried; completion is still reported through
/// SetIsCompleted.
/// </summary>
public sealed record RunSeasonPassSequenceSignal(Action OnCompleted, Action<bool> SetIsCompleted) : ICompletableRunSignal;
public sealed record SetSeasonPassHighlightSignal(Action<Action>? Delegate);

// The pets tutorial.
public sealed record QueryPetsSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunPetsSequenceSignal(ISequenceTrigger SequenceTrigger, Action OnCompleted, Action<bool> SetIsCompleted)
    : ICompletableRunSignal;
public sealed record SetPetsHighlightTabSignal(Action<EMainMenuPanels, Action, ISequenceTrigger>? Delegate);
public sealed record SetPetsBreakableHighlightSignal(Action<Action<bool>>? Delegate);
public sealed record SetPetsHighlightSignal(Action<Action>? Delegate);

// The jokers tutorial.
public sealed record QueryJokersSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
/// <summary>
/// SetShouldBreakAfterComplete is not part of ICompletableRunSignal, so code written against that
/// interface cannot call it; only a handler of this record can.
/// </summary>
public sealed record RunJokersSequenceSignal(
    ISequenceTrigger SequenceTrigger, Action OnCompleted, Action<bool> SetIsCompleted, Action<bool> SetShouldBreakAfterComplete)
    : ICompletableRunSignal;
public sealed record SetJokersHighlightTabSignal(Action<EMainMenuPanels, Action, ISequenceTrigger>? Delegate);
public sealed record SetJokersHighlightSignal(Action<Action>? Delegate);

// Opening the training card pack.
public sealed record QueryOpenTutorialPackSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenTutorialPackSequenceSignal(Action OnCompleted) : ISequenceRunSignal;
public sealed record SetOpenTutorialPackHighlightSignal(Action<Action>? Delegate);

// The heroes tutorial.
public sealed record QueryHeroesSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunHeroesSequenceSignal(ISequenceTrigger SequenceTrigger, Action OnCompleted, Action<bool> SetIsCompleted)
    : ICompletableRunSignal;
public sealed record SetHeroesHighlightTabSignal(Action<EMainMenuPanels, Action, ISequenceTrigger>? Delegate);
public sealed record SetHeroesHighlightSignal(Action<Action>? Delegate);

// Collecting the player-level rewards.
public sealed record QueryCollectLevelUpRewardsSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunCollectLevelUpRewardsSequenceSignal(Action OnCompleted) : ISequenceRunSignal;
public sealed record SetCollectLevelUpRewardsHighlightSignal(Action<Action>? Delegate);
/// <summary>
/// This has the same payload type as the highlight signal above. Only the record's type tells the
/// two delegates apart, so sending the wrong one compiles.
/// </summary>
public sealed record SetCollectLevelUpRewardsDisplaySignal(Action<Action>? Delegate);

// The skill-card upgrade tutorial.
public sealed record QueryCardUpgradeSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
/// <summary>
/// The flags are independent: a routine may pass true to SetIsCompleted and false to
/// SetShouldBreakAfterComplete. Neither replaces OnCompleted, which is a call of its own.
/// </summary>
public sealed record RunCardUpgradeSequenceSignal(
    ISequenceTrigger SequenceTrigger, Action OnCompleted, Action<bool> SetIsCompleted, Action<bool> SetShouldBreakAfterComplete)
    : ICompletableRunSignal;
public sealed record SetCardUpgradeHighlightTabSignal(Action<EMainMenuPanels, Action, ISequenceTrigger>? Delegate);
public sealed record SetCardUpgradeHighlightSignal(Action<Action>? Delegate);

// The daily gift tutorial.
public sealed record QueryDailyGiftSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunDailyGiftSequenceSignal(Action OnCompleted, Action<bool> SetIsCompleted) : ICompletableRunSignal;
public sealed record SetDailyGiftHighlightSignal(Action<Action>? Delegate);

// The shop tutorial.
public sealed record QueryShopSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunShopSequenceSignal(ISequenceTrigger SequenceTrigger, Action OnCompleted, Action<bool> SetIsCompleted)
    : ICompletableRunSignal;
/// <summary>
/// The shop lesson has only this tab highlight and no signal for pointing at an element inside the
/// shop.
/// </summary>
public sealed record SetShopHighlightTabSignal(Action<EMainMenuPanels, Action, ISequenceTrigger>? Delegate);

// The skins tutorial.
public sealed record QuerySkinsSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunSkinsSequenceSignal(ISequenceTrigger SequenceTrigger, Action OnCompleted, Action<bool> SetIsCompleted)
    : ICompletableRunSignal;
public sealed record SetSkinsHighlightTabSignal(Action<EMainMenuPanels, Action, ISequenceTrigger>? Delegate);
public sealed record SetSkinsHighlightSignal(Action<Action>? Delegate);

// The mining tutorial.
public sealed record QueryMiningSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunMiningSequenceSignal(Action OnCompleted, Action<bool> SetIsCompleted) : ICompletableRunSignal;
public sealed record SetMiningHighlightSignal(Action<Action>? Delegate);

// The guild tutorial.
public sealed record QueryGuildSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunGuildSequenceSignal(Action OnCompleted, Action<bool> SetIsCompleted) : ICompletableRunSignal;
public sealed record SetGuildHighlightSignal(Action<Action>? Delegate);

// The league-mode introduction.
public sealed record QueryPantheonSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunPantheonSequenceSignal(ISequenceTrigger SequenceTrigger, Action OnCompleted, Action<bool> SetIsCompleted)
    : ICompletableRunSignal;
public sealed record SetPantheonHighlightTabSignal(Action<EMainMenuPanels, Action, ISequenceTrigger>? Delegate);
public sealed record SetPantheonHighlightSignal(Action<Action>? Delegate);

// The league armory tutorial.
public sealed record QueryPantheonArmorySequenceSignal(Action<bool> OnResult) : ISequenceQuery;
/// <summary>
/// This lesson gets its delegates from several set signals, for the tab, the armory button, the
/// barracks slot, the unit, the equip step and a message. Each arrives by itself, so one may be
/// missing while the others are present.
/// </summary>
public sealed record RunPantheonArmorySequenceSignal(ISequenceTrigger SequenceTrigger, Action OnCompleted, Action<bool> SetIsCompleted)
    : ICompletableRunSignal;
public sealed record SetPantheonArmoryHighlightTabSignal(Action<EMainMenuPanels, Action, ISequenceTrigger>? Delegate);
public sealed record SetPantheonArmoryHighlightArmoryButtonSignal(Action<Action>? Delegate);
public sealed record SetPantheonArmoryHighlightBarracksSlotSignal(Action<Action>? Delegate);
/// <summary>
/// This delegate wants a string before the callback, so a routine must have that value ready first;
/// the button, slot and equip delegates take the callback alone.
/// </summary>
public sealed record SetPantheonArmoryHighlightUnitSignal(Action<string, Action>? Delegate);
public sealed record SetPantheonArmoryHighlightEquipSignal(Action<Action>? Delegate);
public sealed record SetPantheonArmoryShowMessageSignal(Action<Action>? Delegate);
