/*
 * Draws the state of the guild effort: contributors against the target, the time until the next
 * reset, a notification mark and a jar with a turning crank. Refresh redraws all of it from the
 * effort service, on enabling, when that service's data changes and when the server's date
 * changes. The handlers are attached only from OnEnabled to OnDisabled, so what changes in between
 * is caught up by the Refresh in OnEnabled.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>What the yard tells of the jar: its turns, and when the next one may be given.</summary>
public sealed class UIGuildEffortButton : Component
{
    SceneObject _turnLeftParent, _timerParent, _notification;
    UITimerDisplay _dailyTimerDisplay;
    Text _turnLeftText;

    /// <summary>Its crank turns while the player may act.</summary>
    MovingDrawing _jar;

    float _turnSeconds = 4;

    IGuildEffortService _guildEffortService;
    IDateTimeService _dateTimeService;

    void Construct(IGuildEffortService guildEffortService, IDateTimeService dateTimeService) =>
        (_guildEffortService, _dateTimeService) = (guildEffortService, dateTimeService);

    protected override void OnEnabled()
    {
        _guildEffortService.OnDataChanged += Refresh;
        _dateTimeService.OnServerDateChanged += OnServerDateChanged;
        Refresh();
    }

    protected override void OnDisabled()
    {
        _guildEffortService.OnDataChanged -= Refresh;
        _dateTimeService.OnServerDateChanged -= OnServerDateChanged;
    }

    // The new day may bring a new jar.
    void OnServerDateChanged()
    {
        Refresh();
        // Refresh has redrawn from the data at hand; the answer to this request is drawn once the
        // service raises OnDataChanged.
        _guildEffortService.Fetch();
    }

    void Refresh()
    {
        var stage = _guildEffortService.GetEventStage();
        _dailyTimerDisplay.SetEndTime(_guildEffortService.NextResetDate(), isServerTime: true);
        _turnLeftParent.SetActive(stage != null);
        if (stage != null) _turnLeftText.SetKey("guild.count", stage.GetContributorCount(), stage.GetTargetContribution());

        // Ready means there is something to do now: an unclaimed jar that can be claimed, or a
        // turn still open since the last reset. Without a stage it is false, so the timer shows.
        var isReady = stage is not null && !stage.GetClaimed()
            && (stage.CanClaim() || stage.CanContribute(_guildEffortService.LastResetDate()));
        _timerParent.SetActive(!isReady);
        _notification.SetActive(_guildEffortService.ShouldNotif());
        _jar.TurnSeconds = isReady ? _turnSeconds : 0;
    }
}
