using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>Counts down to a moment of the raid, which each answer of the server may move.</summary>
public abstract class RaidTimerDisplay : UITimerDisplay
{
    protected IGuildBossRaidService RaidService { get; private set; }
    protected IGuildBossRaidData Raid => RaidService.GetBossRaidData();

    void Construct(IGuildBossRaidService raidService) => RaidService = raidService;

    public abstract void UpdateEndTime();

    protected override void OnEnabled()
    {
        RaidService.OnDataChanged += UpdateEndTime;
        UpdateEndTime();
    }

    protected override void OnDisabled() => RaidService.OnDataChanged -= UpdateEndTime;
}

/// <summary>Until the next free ticket; nothing while there is none to wait for.</summary>
public sealed class UIGuildBossRaidFreeTicketsTimerDisplay : RaidTimerDisplay
{
    // More than the pockets hold is never handed out.
    bool IsDue => Raid is { State: EGuildBossRaidState.OnGoing, TicketsData: var tickets } && tickets.AvailableTickets < tickets.MaxTickets;

    void Construct() => SetNegativeString("");

    public override void UpdateEndTime() =>
        SetEndTime(IsDue ? Raid.TicketsData.NextFreeTicketDate : DateTime.MinValue, isServerTime: true);
}

/// <summary>Until there is a spare ticket again; nothing while there is one.</summary>
public sealed class UIGuildBossRaidTicketsPurchaseTimerDisplay : RaidTimerDisplay
{
    bool IsDue => Raid is { State: EGuildBossRaidState.OnGoing, TicketsData.PurchaseLeft: < 1 };

    void Construct() => SetNegativeString("");

    public override void UpdateEndTime() =>
        SetEndTime(IsDue ? Raid.TicketsData.NextPurchaseResetDate : DateTime.MinValue, isServerTime: true);
}

/// <summary>Until the raid begins or, once it has, until it ends.</summary>
public sealed class UIGuildBossRaidTimerDisplay : RaidTimerDisplay
{
    /// <summary>Puts the time into the sentence of the raid's state, instead of showing that beside it.</summary>
    bool _overrideTemplate = true;

    Text? _timerLabel;
    StringWithTranslation _timerPreviewTemplate = "raid.timer.preview";
    StringWithTranslation _timerOnGoingTemplate = "raid.timer.running";
    StringWithTranslation _timerBeatenTemplate = "events.endsIn";
    StringWithTranslation _timerFinishedTemplate = "raid.timer.finished";
    string _currentTemplate = "{0}";
    ILocalizationService _texts;

    void Construct(ILocalizationService texts) => _texts = texts;

    public override void UpdateEndTime()
    {
        SetNegativeString(_texts.GetTranslation(_timerFinishedTemplate));
        (_currentTemplate, var end) = Raid.State switch
        {
            EGuildBossRaidState.Preview => (_timerPreviewTemplate.Key, Raid.StartTime),
            EGuildBossRaidState.OnGoing => ((Raid.IsBeaten ? _timerBeatenTemplate : _timerOnGoingTemplate).Key, Raid.EndTime),
            _ => (_timerFinishedTemplate.Key, DateTime.MinValue),
        };
        SetEndTime(end, isServerTime: true);
        _timerLabel?.Key = _currentTemplate;
    }

    protected override string? GetTemplate() => _overrideTemplate ? _currentTemplate : base.GetTemplate();
}
