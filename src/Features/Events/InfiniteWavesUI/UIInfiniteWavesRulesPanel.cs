/*
 * Rules screen of the infinite waves event. Joining goes through the server, and only a successful
 * answer closes this panel and opens the event's own.
 */
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Injection;
using Brimvale.Features.Events.ServerEvents;

namespace Brimvale.UI.Events.InfiniteWaves;

public sealed class UIInfiniteWavesRulesPanel : UILiveEventRulesPanel, IInfiniteWavesRulesPanel
{
    /// <summary>Shown to those who have joined, in the button's place.</summary>
    SceneObject _additionalInfo;

    IInfiniteWavesService _waves;
    ServerEventCalls _server;

    protected override ILiveEvent Event => _waves;

    void Construct(IInfiniteWavesService waves, Container services) => (_waves, _server) = (waves, services.Create<ServerEventCalls>());

    protected override void OnEventStateChanged()
    {
        base.OnEventStateChanged();
        // Compares by enum order: ActiveMatchmaking and whatever LiveEventState ranks above it
        // show the info, so reordering the enum changes who sees it.
        _additionalInfo.SetActive(Event.EventState >= LiveEventState.ActiveMatchmaking);
    }

    protected override void Join() => JoinAndEnter().LogFailure();

    async Task JoinAndEnter()
    {
        // The panel can be destroyed during the await, so that is checked before Close touches it.
        if (!await _server.Join(_waves) || IsDestroyed) return;
        Close();
        _panelService.Open<IInfiniteWavesPanel>();
    }
}
