/*
 * Plays three parts at once: the raid service, the transition service and the raid data, all
 * describing a raid that is disabled. Reads give zeros, empty lists or nulls, setters keep
 * nothing, and fetching succeeds while claiming, buying a ticket or completing a fight fails.
 * Parts of the data that need a real raid throw, so callers should look at State first. The only
 * live value is the selected hero, taken from the campaign.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;

namespace Brimvale.Desktop.StandIns;

/// <summary>
/// The campaign service is lazy, so it is not resolved on construction but when the selected hero
/// is first asked for.
/// </summary>
sealed class NoGuildBossRaid(Lazy<IMainChapterService> chapters)
    : IGuildBossRaidService, IGuildBossRaidTransitionService, IGuildBossRaidData
{
    public event Action? OnDataChanged { add { } remove { } }
    public event Action? OnPreviousDataChanged { add { } remove { } }
    public event Action? OnServerFailure { add { } remove { } }
    public event Action? OnRaidBossFightCompleted { add { } remove { } }

    /// <summary>
    /// Configuration, tickets and boss progress have no meaningful empty form here, so reading them
    /// throws, whereas LeaderboardData may be null.
    /// </summary>
    public IGuildBossRaidCoreConfig Config => throw new NotSupportedException("There is no raid.");
    public IGuildBossRaidTicketsData TicketsData => throw new NotSupportedException("There is no raid.");
    public IGuildBossRaidProgressData CurrentBossData => throw new NotSupportedException("There is no raid.");
    public IGuildBossRaidLeaderboardData? LeaderboardData => null;
    public List<IGuildBossRaidHistoryData> HistoryData => [];
    public List<string> LockedHeroIds => [];
    public string? BoostedHeroID => null;
    public string? EventID => null;
    public DateTime StartTime => default;
    public DateTime EndTime => default;
    public EGuildBossRaidState State => EGuildBossRaidState.Disabled;
    public int BossCount => 0;
    public int BossMaxHealth => 0;
    public int BossID => 0;

    public int GetDefeatedBossCount() => 0;
    public int GetAvailableTicketsInEvent() => 0;
    public void OnSecondTick() { }
    public void Fetch(Action? onSuccess, Action? onFailure, bool displayErrors) => onSuccess?.Invoke();
    public void Claim(Action? onSuccess, Action? onFailure, bool displayErrors) => onFailure?.Invoke();
    public void PurchaseTicket(Action? onSuccess, Action? onFailure) => onFailure?.Invoke();

    public void CompleteFight(int bossIndex, int damagePer10000, string heroID, Action? onSuccess, Action? onFailure) =>
        onFailure?.Invoke();

    /// <summary>
    /// Current and previous raid are this same object, so comparing the two shows no change.
    /// </summary>
    public IGuildBossRaidData GetBossRaidData() => this;
    public IGuildBossRaidData GetPreviousBossRaidData() => this;
    /// <summary>
    /// The null-forgiving mark only quiets the compiler: callers do receive null and must not use
    /// the result while the raid is disabled.
    /// </summary>
    public IGuildBossRaidBalancingServiceItem GetBalancingServiceItem() => null!;
    public int GetNbRefreshButtonClicked() => 0;
    public void IncrementNbRefreshButtonClicked() { }
    public bool IsClaimedLocal() => false;
    public int GetAttemptCount() => 0;
    public void SetVictoryDuration(float duration) { }
    public DateTime GetBoostedHeroLastUseTime() => default;
    /// <summary>
    /// Onboarding and tutorial count as already shown, so neither is due, whatever the setters are
    /// given.
    /// </summary>
    public bool GetOnboardingShownToday() => true;
    public void SetOnboardingShownToday(bool val) { }
    public bool GetTutorialShown() => true;
    public void SetTutorialShown(bool value) { }
    /// <summary>
    /// Falls back on the hero equipped for the campaign; SetSelectedHeroID has no effect on it.
    /// </summary>
    public string GetSelectedHeroID() => chapters.Value.GetEquippedHeroId();
    public void SetSelectedHeroID(string heroID) { }
    public bool ShouldOpenOnMainMenu() => false;
    public void SetShouldOpenOnMainMenu(bool val) { }
    public bool GetShouldPlayBossLevelUpAnimation() => false;
    public void SetShouldPlayBossLevelUpAnimation(bool val) { }
    public TaskCompletionSource<bool>? ConsumeRaidOpenCompletionSource() => null;
    /// <summary>
    /// Completes the source at once with false, since no raid will open and anyone awaiting it
    /// would otherwise wait forever. TrySetResult also tolerates a source that is already
    /// completed.
    /// </summary>
    public void SetRaidOpenCompletionSource(TaskCompletionSource<bool> tcs) => tcs.TrySetResult(false);
}
