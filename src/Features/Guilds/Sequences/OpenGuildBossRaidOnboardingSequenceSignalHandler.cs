/*
 * Fetches the guild's data, waits for the answer, and then opens the raid's onboarding panel for
 * the player's guild. The notifications service decides through ShouldRun whether the sequence is
 * wanted.
 */
using System.Collections;
using Brimvale.Common.Guild;
using Brimvale.Common.PanelService;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Guilds.Sequences;

/// <summary>Tells a member that a raid is on.</summary>
public sealed class OpenGuildBossRaidOnboardingSequenceSignalHandler(SignalBus signalBus, IPanelService panels, IGuildService guilds,
    IGuildBossRaidNotificationsService notifications, Scheduler scheduler)
    : WaitingSequenceHandler<QueryOpenGuildBossRaidOnboardingSequenceSignal, RunOpenGuildBossRaidOnboardingSequenceSignal>(
        signalBus, scheduler)
{
    protected override bool ShouldRun => notifications.ShouldTriggerOnboarding();

    protected override IEnumerator Play(RunOpenGuildBossRaidOnboardingSequenceSignal signal)
    {
        // Null means that no answer has come yet; either callback sets a value, and that ends the
        // wait below.
        bool? isFetched = null;
        guilds.FetchGuildData(() => isFetched = true, () => isFetched = false, displayError: true);
        yield return Wait.Until(() => isFetched != null);
        // After a failed fetch, or for a player without a guild, the sequence ends with no panel
        // opened.
        if (isFetched == true && guilds.GetPlayerGuildHandler() is { } guild)
            panels.Open<IUIGuildBossOnboardingPanel>(new UIGuildBossRaidOnboardingData(guild));
    }
}
