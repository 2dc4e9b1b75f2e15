using System.Collections;
using Brimvale.Common.Guild;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Guilds.Sequences;

/// <summary>Takes a player who comes from a raid's battle back to the raid's screen.</summary>
public sealed class OpenGuildRaidBossSequenceSignalHandler(SignalBus signalBus, IGuildBossRaidService raid,
    IGuildBossRaidTransitionService transition, IGuildService guilds, IGuildPanelHandler screens, Scheduler scheduler)
    : WaitingSequenceHandler<QueryOpenGuildRaidBossSequenceSignal, RunOpenGuildRaidBossSequenceSignal>(signalBus, scheduler)
{
    protected override bool ShouldRun => transition.ShouldOpenOnMainMenu();

    protected override IEnumerator Play(RunOpenGuildRaidBossSequenceSignal signal)
    {
        bool? isFetched = null;
        guilds.FetchGuildData(() => isFetched = true, () => isFetched = false, displayError: true);
        yield return Wait.Until(() => isFetched != null);
        var isDisabled = raid.GetBossRaidData().State == EGuildBossRaidState.Disabled;
        if (isFetched == true && !isDisabled && guilds.GetPlayerGuildHandler() is { } guild)
        {
            yield return screens.OpenHUBScreen(guild);
            yield return screens.OpenGuildBossRaidPanel(guild);
            transition.SetShouldOpenOnMainMenu(false);
            LiftOverlay(isOpen: true);
            yield break;
        }
        // Without an answer the next way home tries again. Without a guild or a raid there is nothing to open.
        if (isFetched == true) transition.SetShouldOpenOnMainMenu(false);
        LiftOverlay(isOpen: false);
    }

    /// <summary>The overlay of the way home waits for the raid's screen, or for the news that it will not come.</summary>
    void LiftOverlay(bool isOpen) => transition.ConsumeRaidOpenCompletionSource()?.TrySetResult(isOpen);
}
