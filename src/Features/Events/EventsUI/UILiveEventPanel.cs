/*
 * Gives event screens a common course: the event service is injected, drawn when the panel begins
 * to show, and followed through two events while the panel is enabled. State changes go to
 * OnEventStateChanged and data changes to UpdateLayout, while the three button handlers hand over
 * to abstract methods.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Core.PanelService;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events;

/// <summary>An event's main screen, which follows the event while it shows.</summary>
public abstract class UILiveEventPanel<TEvent, TData> : UIPanel<TData> where TEvent : ILiveEvent where TData : UIPanelData
{
    protected TEvent _eventService;

    /// <summary>Either may be left out.</summary>
    UILiveEventBanner? _banner;

    UITimerDisplay? _timerDisplay;

    void Initialize(TEvent eventService) => _eventService = eventService;

    public override void OnShowStart()
    {
        // The state is handled first, so a derived UpdateLayout can build on what that has set.
        OnEventStateChanged();
        UpdateLayout();
    }

    protected override void OnEnabled()
    {
        _eventService.OnEventStateChanged += OnEventStateChanged;
        _eventService.OnEventDataUpdated += UpdateLayout;
    }

    protected override void OnDisabled()
    {
        _eventService.OnEventStateChanged -= OnEventStateChanged;
        _eventService.OnEventDataUpdated -= UpdateLayout;
    }

    protected abstract void Play();
    protected abstract void ShowRules();
    protected abstract void ClaimRewards();

    protected virtual void OnEventStateChanged() { }

    /// <summary>
    /// An override must call the base, or banner and timer keep their old values.
    /// </summary>
    protected virtual void UpdateLayout()
    {
        _banner?.Show(_eventService);
        _timerDisplay?.SetEndTime(_eventService.EndTime, isServerTime: true);
    }

    protected void BUTTON_OnPlayClick() => Play();
    protected void BUTTON_OnRulesClick() => ShowRules();
    protected void BUTTON_OnClaimClick() => ClaimRewards();
}
