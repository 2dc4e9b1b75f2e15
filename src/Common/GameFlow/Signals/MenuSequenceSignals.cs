namespace Brimvale.Launcher.GameFlow.Signals;

// The offer popups due on reaching the main menu.
public sealed record QueryOpenOffersSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenOffersSequenceSignal(Action OnCompleted);

// The flight of pending reward icons.
public sealed record QueryShowRewardIconsSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunShowRewardIconsSequenceSignal;

// The panel of the rewards granted by the save migration.
public sealed record QueryMigrationSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunMigrationSequenceSignal(Action OnCompleted);

// The reward-fly panel.
public sealed record QueryShowRewardFlySequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunShowRewardFlySequenceSignal;

// The player level-up panel.
public sealed record QueryPlayerLevelUpSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunPlayerLevelUpSequenceSignal(Action OnCompleted);

// The feedback form popup.
public sealed record QueryOpenFormPopupSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenFormPopupSequenceSignal(Action OnCompleted);

// The resume-battle panel.
public sealed record QueryOpenResumeBattleSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenResumeBattleSequenceSignal(Action<bool> SetShouldBreakAfterComplete, Action OnCompleted);

// Opening the daily gift panel.
public sealed record QueryOpenDailyGiftSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenDailyGiftSequenceSignal(Action OnCompleted);

// The patch-note popup.
public sealed record QueryOpenPatchNotePopupSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenPatchNotePopupSequenceSignal(Action OnCompleted);
