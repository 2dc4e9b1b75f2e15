/*
 * Home-screen shortcut to the special days event: its visibility, waiting state and countdown are
 * read from the event service at each request, with the end flagged as server time, and opening it
 * hands the panel OnAvailableChanged as a callback.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.UI.Events;

namespace Brimvale.UI.SpecialDays;

public sealed class SpecialDaysEventShortcut : TimedHomeShortcut
{
    ISpecialDaysEventService _days;

    protected override bool IsShown => _days.IsEventAvailable();
    protected override bool IsWaiting => _days.HasRewardsToClaim();
    protected override (DateTime Time, bool IsServerTime) Countdown => (_days.GetEventEndTime(), true);

    void Construct(ISpecialDaysEventService days) => _days = days;

    protected override void Open(IPanelService panels) =>
        panels.Open<ISpecialDaysEventPanel>(new UISpecialDaysEventPanelData(OnAvailableChanged));
}
