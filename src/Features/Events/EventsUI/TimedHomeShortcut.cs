using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events;

/// <summary>An event's button at home, with countdown and badge. Each second it looks whether it is due, also while hidden.</summary>
public abstract class TimedHomeShortcut : Component, IHomeShortcut
{
    UITimerDisplay timerDisplay;
    SceneObject _notification;
    IPanelService _panels;

    protected abstract bool IsShown { get; }

    /// <summary>Whether the player has something to do there.</summary>
    protected abstract bool IsWaiting { get; }

    /// <summary>A time that has passed is not shown.</summary>
    protected abstract (DateTime Time, bool IsServerTime) Countdown { get; }

    void Initialize(IPanelService panels, IDateTimeService clock)
    {
        _panels = panels;
        clock.OnSecondTick += OnAvailableChanged;
        Object.Destroyed += () => clock.OnSecondTick -= OnAvailableChanged;
    }

    public virtual void OnAvailableChanged()
    {
        Object.SetActive(IsShown);
        if (!Object.ActiveSelf) return;
        _notification.SetActive(IsWaiting);
        timerDisplay.SetEndTime(Countdown.Time, Countdown.IsServerTime);
    }

    protected abstract void Open(IPanelService panels);

    protected void BUTTON_OnClick() => Open(_panels);
}
