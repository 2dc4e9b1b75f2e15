using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Events.ServerEvents;

/// <summary>What a panel asks of the server: behind a spinner, and with a word to the player if nothing comes of it.</summary>
public sealed class ServerEventCalls(IPanelService panels, Scheduler scheduler, IPopupTextMessageService notices,
    ILocalizationService texts)
{
    public async Task<bool> Join(IServerEvent liveEvent)
    {
        var hasJoined = await TimedEventLoadPanelDelegate.Wait(liveEvent.JoinRound(), panels, scheduler, SayOffline);
        if (!hasJoined) SayOffline();
        return hasJoined;
    }

    /// <param name="knowsOfNone">The panel has said already that there is no prize.</param>
    /// <returns>What was granted, for the caller to show.</returns>
    public async Task<GrantedRewards> Claim(IServerEvent liveEvent, bool knowsOfNone = false)
    {
        var granted = await TimedEventLoadPanelDelegate.Wait(liveEvent.ClaimLeaderboardRewards(), panels, scheduler, SayOffline);
        if (granted == null && liveEvent.EventState == LiveEventState.FinishedUnclaimed) SayOffline();
        if (granted is { IsEmpty: true } && !knowsOfNone) notices.ShowMessage(texts.GetTranslation("events.noPrize"));
        return granted ?? new();
    }

    void SayOffline() => notices.ShowMessage(texts.GetTranslation("events.offline"));
}
