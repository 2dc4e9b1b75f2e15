using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;

namespace Brimvale.Desktop.StandIns;

sealed class NoGuildBossRaid(Lazy<IMainChapterService> chapters)
    : IGuildBossRaidService, IGuildBossRaidTransitionService, IGuildBossRaidData
{
    public string? BoostedHeroID => null;

    public DateTime EndTime => default;
    public EGuildBossRaidState State => EGuildBossRaidState.Disabled;

    public void Fetch(Action? onSuccess, Action? onFailure, bool displayErrors) => onSuccess?.Invoke();
    public IGuildBossRaidData GetBossRaidData() => this;
    public IGuildBossRaidBalancingServiceItem? GetBalancingServiceItem() => null;
    public string GetSelectedHeroID() => chapters.Value.GetEquippedHeroId();
    public bool ShouldOpenOnMainMenu() => false;
    public void SetShouldOpenOnMainMenu(bool shouldOpen) { }
    public TaskCompletionSource<bool>? ConsumeRaidOpenCompletionSource() => null;
    public void SetRaidOpenCompletionSource(TaskCompletionSource<bool> source) => source.TrySetResult(false);
}
