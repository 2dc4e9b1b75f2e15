/*
 * Keeps two flags, one for new units and one for new units or modifiers, and raises an event when
 * either changes. The events it listens to end in Refresh, which recomputes both flags; a change
 * of the unit list goes through Rebuild first, to renew the modifier subscriptions. The two
 * overall queries return the cached flags, while the query for a single unit asks the unit itself.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonNotificationsService : IPantheonNotificationsService, IDisposable
{
    readonly IPantheonUnitsService _units;
    readonly IPantheonSeasonService _season;
    /// <summary>
    /// The exact items subscribed to, kept because by the time of Unsubscribe the units may already
    /// offer other ones.
    /// </summary>
    readonly List<IPantheonUnitModifierServiceItem> _subscribedModifiers = [];
    bool _hasAnyNotification;
    bool _hasNewUnitsNotification;

    public PantheonNotificationsService(IPantheonUnitsService units, IPantheonSeasonService season)
    {
        (_units, _season) = (units, season);
        units.OnUnitsListChanged += Rebuild;
        units.OnUnitUnlocked += RefreshFor;
        // A higher league can make modifiers available without any event from them, so the season
        // has to trigger the refresh.
        season.OnHighestLeagueReachedChanged += Refresh;
        season.OnServerDataChanged += Refresh;
        Rebuild();
    }

    public event Action? OnAnyNotificationChanged;

    public bool HasAnyNotification() => _hasAnyNotification;
    public bool HasNewUnitsNotification() => _hasNewUnitsNotification;
    public bool HasNewUnitNotification(string? unitDefinitionId) => Find(unitDefinitionId)?.HasNewNotification == true;

    public void ProcessPantheonTabOpened() => Refresh();

    public void ProcessPantheonUnitClicked(string? unitDefinitionId)
    {
        if (string.IsNullOrEmpty(unitDefinitionId)) return;
        Find(unitDefinitionId)?.MarkNotificationAsSeen();
        // Marking a unit as seen need not raise an event, so the flags are recomputed here.
        Refresh();
    }

    public void Dispose()
    {
        _units.OnUnitsListChanged -= Rebuild;
        _units.OnUnitUnlocked -= RefreshFor;
        _season.OnHighestLeagueReachedChanged -= Refresh;
        _season.OnServerDataChanged -= Refresh;
        Unsubscribe();
    }

    IPantheonUnitServiceItem? Find(string? id) => string.IsNullOrEmpty(id) ? null : _units.GetUnitServiceItem(id);

    void Rebuild()
    {
        Unsubscribe();
        _subscribedModifiers.AddRange(_units.AllUnits.SelectMany(unit => unit.AllModifierSlots).SelectMany(slot => slot.AllModifiers));
        foreach (var modifier in _subscribedModifiers)
        {
            modifier.OnStateChanged += Refresh;
            modifier.OnUnlocked += RefreshFor;
        }

        Refresh();
    }

    void Unsubscribe()
    {
        foreach (var modifier in _subscribedModifiers)
        {
            modifier.OnStateChanged -= Refresh;
            modifier.OnUnlocked -= RefreshFor;
        }

        _subscribedModifiers.Clear();
    }

    /// <summary>
    /// Generic so that one handler fits events with different argument types; the argument itself
    /// isn't needed.
    /// </summary>
    void RefreshFor<T>(T _) => Refresh();

    void Refresh()
    {
        var hasNewUnits = _units.AllUnits.Any(unit => unit.HasNewNotification);
        var hasAny = hasNewUnits || _subscribedModifiers.Exists(modifier => modifier.HasNewNotification);
        // Listeners hear only of real changes. Both flags are stored before the event, so a
        // listener that queries them gets the new values.
        if ((hasAny, hasNewUnits) == (_hasAnyNotification, _hasNewUnitsNotification)) return;
        (_hasAnyNotification, _hasNewUnitsNotification) = (hasAny, hasNewUnits);
        OnAnyNotificationChanged?.Invoke();
    }
}
