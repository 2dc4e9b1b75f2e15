/*
 * Shows an event's rules with a join button that follows the event's state and the connection. A
 * state change redraws the banner and decides whether the button is there and can be pressed,
 * while OnUpdate only dims it. BUTTON_Join checks the connection and then the player's name before
 * it calls the derived class's Join.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Time;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events;

/// <summary>An event's three rules, and the button that joins it. Its template is based on live-event-rules.</summary>
public abstract class UILiveEventRulesPanel : UIPanel
{
    UILiveEventBanner _banner;
    UIButton _joinButton;
    SceneObject _setNamePopup;

    IDateTimeService _clock;
    ILocalizationService _localization;
    IPopupTextMessageService _messages;
    IPlayerInfoService _player;

    /// <summary>
    /// Must give the same object in OnEnabled and OnDisabled, or the handler stays attached to the
    /// first one.
    /// </summary>
    protected abstract ILiveEvent Event { get; }

    /// <summary>Whether other players will see the player's name.</summary>
    protected virtual bool NeedsName => Event.IsBackendScheduled;

    /// <summary>
    /// Only an IServerEvent can fail the second test; other events need just the server's time.
    /// </summary>
    bool IsReachable => _clock.ServerTimeAvailable && Event is not IServerEvent { IsReachable: false };

    void Initialize(IDateTimeService clock, ILocalizationService localization, IPopupTextMessageService messages,
        IPlayerInfoService player) =>
        (_clock, _localization, _messages, _player) = (clock, localization, messages, player);

    protected override void OnEnabled()
    {
        Event.OnEventStateChanged += OnEventStateChanged;
        OnEventStateChanged();
    }

    protected override void OnDisabled() => Event.OnEventStateChanged -= OnEventStateChanged;

    /// <summary>
    /// Dimmed rather than made uninteractable, so that a click can still be answered with the
    /// offline message.
    /// </summary>
    protected override void OnUpdate() => _joinButton.Dimmed = !IsReachable;

    protected abstract void Join();

    protected virtual void OnEventStateChanged()
    {
        _banner.Show(Event);
        // Rests on the order of LiveEventState: states from ActiveMatchmaking on hide the button,
        // and of the earlier ones only ActiveNotJoined lets it be pressed.
        _joinButton.Object.SetActive(Event.EventState < LiveEventState.ActiveMatchmaking);
        _joinButton.Interactable = Event.EventState == LiveEventState.ActiveNotJoined;
    }

    protected void BUTTON_Join()
    {
        if (!IsReachable) _messages.ShowMessage(_localization.GetTranslation("events.offline"));
        else if (NeedsName && !_player.PlayerCustomNameIsSet()) _setNamePopup.JShowFadeIn();
        else Join();
    }

    protected void BUTTON_SetName()
    {
        BUTTON_HideSetName();
        _panelService.Open<IPlayerProfilePanel>();
    }

    protected void BUTTON_HideSetName() => _setNamePopup.SetActive(false);
}
