namespace Brimvale.Launcher.GameFlow.Signals;

// Reopening the guild boss raid panel.
public sealed record QueryOpenGuildRaidBossSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenGuildRaidBossSequenceSignal(Action OnCompleted) : ISequenceRunSignal;

// The infinite-waves resume-battle panel.
public sealed record QueryOpenInfiniteWavesResumeBattleSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenInfiniteWavesResumeBattleSequenceSignal(Action<bool> SetShouldBreakAfterComplete, Action OnCompleted);

// The join popup of the high-score event.
public sealed record QueryOpenTimedEventSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenTimedEventSequenceSignal(Action OnCompleted);

// The guild boss raid onboarding.
public sealed record QueryOpenGuildBossRaidOnboardingSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenGuildBossRaidOnboardingSequenceSignal(Action OnCompleted) : ISequenceRunSignal;

// Opening the bounty road panel.
public sealed record QueryOpenBountyRoadSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenBountyRoadSequenceSignal(Action OnCompleted);

// Reopening the battle rush panel.
public sealed record QueryOpenBattleRushSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunOpenBattleRushSequenceSignal(Action OnCompleted);

// Claiming the infinite-waves roadmap rewards.
public sealed record QueryInfiniteWavesClaimRewardsSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunInfiniteWavesClaimRewardsSequenceSignal(Action OnCompleted) : ISequenceRunSignal;

// The infinite-waves leaderboards panel.
public sealed record QueryInfiniteWavesLeaderboardSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunInfiniteWavesLeaderboardSequenceSignal(Action OnCompleted) : ISequenceRunSignal;

// Claiming the high-score event reward.
public sealed record QueryTolvatHighscoreClaimRewardSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunTolvatHighscoreClaimRewardSequenceSignal(Action OnCompleted);

// The season-pass season change panel.
public sealed record QuerySeasonChangeSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunSeasonChangeSequenceSignal(Action OnCompleted);

// The race's new-tier panel.
public sealed record QueryTolvatRaceNewTierSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunTolvatRaceNewTierSequenceSignal(Action OnCompleted) : ISequenceRunSignal;
public sealed record SetTolvatRaceNewTierHighlightSignal(Action<Action>? Delegate);

// Claiming the race reward.
public sealed record QueryTolvatRaceClaimRewardSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunTolvatRaceClaimRewardSequenceSignal(Action OnCompleted);

// Claiming the chapter race reward.
public sealed record QueryChapterRaceClaimRewardSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunChapterRaceClaimRewardSequenceSignal(Action OnCompleted);

// The league's season-ended panel.
public sealed record QueryPantheonSeasonChangeSequenceSignal(Action<bool> OnResult) : ISequenceQuery;
public sealed record RunPantheonSeasonChangeSequenceSignal(Action OnCompleted);
