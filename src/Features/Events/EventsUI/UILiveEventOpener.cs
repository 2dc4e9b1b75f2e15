/*
 * Turns a tap on a live event into a panel, or into a message that says why none opens. Open tests
 * the event's lock, its state, the rule for its type and state, and last the connection; the first
 * obstacle found decides the answer. The installer binds the opener behind its interface, together
 * with the provider it reads from.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Events;

public sealed class UILiveEventOpener(LiveEventsUIProvider provider, IDateTimeService clock, ILocalizationService localization,
    IPopupTextMessageService messages, ILog log) : IUILiveEventOpener
{
    public void Open(ILiveEvent liveEvent, IPanelService panelService)
    {
        // Comes before the state test, so a locked event names its unlocking chapter even while
        // its state is NotSet.
        if (!liveEvent.IsUnlocked)
            messages.ShowMessage(
                localization.GetTranslation(provider.Get(liveEvent.EventType).UnlockingText.Key, liveEvent.UnlockingChapter));
        else if (liveEvent.EventState == LiveEventState.NotSet) messages.ShowMessage(localization.GetTranslation("events.notReady"));
        else if (provider.GetPanelOpenerRule(liveEvent.EventType, liveEvent.EventState) is not { } rule)
            log.Error($"No rule designed for event {liveEvent.EventType} [{liveEvent.EventState}]");
        else if (clock.ServerTimeAvailable || !rule.IsNetworkNeeded) panelService.Open(rule.PanelToOpen);
        else messages.ShowMessage(localization.GetTranslation(rule.NoNetworkMessageText));
    }
}

public sealed class EventsUIInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<LiveEventsUIProvider>();
        Container.Bind<IUILiveEventOpener>().To<UILiveEventOpener>();
    }
}
