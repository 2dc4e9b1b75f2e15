using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Features.Events.ServerEvents;

namespace Brimvale.UI.Events.InfiniteWaves;

public sealed class UIInfiniteWavesRulesPanel : UILiveEventRulesPanel, IInfiniteWavesRulesPanel
{
    /// <summary>Shown to those who have joined, in the button's place.</summary>
    SceneObject _additionalInfo;

    IInfiniteWavesService _waves;
    IPopupTextMessageService _notices;
    ILocalizationService _texts;

    protected override ILiveEvent Event => _waves;

    void Construct(IInfiniteWavesService waves, IPopupTextMessageService notices, ILocalizationService texts) =>
        (_waves, _notices, _texts) = (waves, notices, texts);

    protected override void OnEventStateChanged()
    {
        base.OnEventStateChanged();
        _additionalInfo.SetActive(Event.EventState >= LiveEventState.ActiveMatchmaking);
    }

    protected override void Join() => JoinAndEnter().LogFailure();

    async Task JoinAndEnter()
    {
        var hasJoined = await TimedEventLoadPanelDelegate.Wait(_waves.JoinRound(), _panelService, World.Scheduler, SayOffline);
        if (IsDestroyed) return;
        if (!hasJoined)
        {
            SayOffline();
            return;
        }
        Close();
        _panelService.Open<IInfiniteWavesPanel>();
    }

    void SayOffline() => _notices.ShowMessage(_texts.GetTranslation("events.offline"));
}
