/*
 * Shows a guild's quest event as text and lets a developer fetch it, schedule events or end them
 * all through the quest service. While the panel is shown, the service's change event redraws the
 * whole report. The buttons check for a guild, write a progress line and start a call whose
 * callbacks write the outcome. Report and messages share one text, so the latest one replaces what
 * was there. Construct must have supplied both services before the panel is shown.
 */
using System.Globalization;
using System.Text;
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>For developers: the event of the guild quests.</summary>
public sealed class UIDebugGuildQuestPanel : UIPanel
{
    const int DEFAULT_DURATION_SECS = 600;
    const int DEFAULT_COUNT = 1;

    Text _statusText;
    TextField _durationInput, _countInput;

    /// <summary>What the server calls the quests' event.</summary>
    string _configIdStr = "", _filterIdStr = "", _requirementIdStr = "";

    IGuildQuestService _questService;
    IGuildService _guildService;

    void Construct(IGuildQuestService questService, IGuildService guildService) =>
        (_questService, _guildService) = (questService, guildService);

    public override void OnPanelCreated() =>
        (_durationInput.Value, _countInput.Value) = ($"{DEFAULT_DURATION_SECS}", $"{DEFAULT_COUNT}");

    public override void OnShowStart()
    {
        _questService.OnQuestsChanged += RefreshDisplay;
        // The event tells only of later changes, so the present state is drawn here.
        RefreshDisplay();
    }

    /// <summary>
    /// Undoes the subscription of OnShowStart. Without it, a hidden panel would go on redrawing,
    /// and showing it again would redraw twice for one change.
    /// </summary>
    protected override void OnHideStart() => _questService.OnQuestsChanged -= RefreshDisplay;

    static string FormatUnixTime(long seconds) => seconds <= 0 ? "—" : DateTimeOffset.FromUnixTimeSeconds(seconds).ToLocalTime()
        .ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>
    /// Text that is no int gives the default: "abc", an empty field or "3000000000", which
    /// overflows. "0" and "-5" do parse and are passed on as typed.
    /// </summary>
    static int ParseInputOrDefault(TextField input, int otherwise) => int.TryParse(input.Value, out var number) ? number : otherwise;

    void RefreshDisplay()
    {
        var report = new StringBuilder()
            .AppendLine(_guildService.HasGuild() ? $"Guild: {_guildService.GetUserGuildInfo().GetID()}" : "No guild")
            .AppendLine($"Event: {_questService.GetEventStatus()}");
        if (_questService.GetTimingData() is { } timing)
            report.AppendLine($"Start: {FormatUnixTime(timing.StartTime)}").AppendLine($"End:   {FormatUnixTime(timing.EndTime)}");

        report.Append($"Quests: {_questService.GetQuests().Count}");
        foreach (var quest in _questService.GetQuests())
        {
            report.AppendLine().Append($"  [{quest.QuestId}] {quest.Requirement?.ToString() ?? "none"}  {quest.Progress}/{quest.Target}")
                .Append($"  {quest.State}  xp={quest.XpReward}  coin={quest.TokenReward}");
        }

        SetStatus(report.ToString());
    }

    /// <summary>
    /// Also writes the reason into the status when there is no guild, so the buttons can simply
    /// return.
    /// </summary>
    bool HasGuild()
    {
        if (!_guildService.HasGuild()) SetStatus("No guild — join a guild first");
        return _guildService.HasGuild();
    }

    void SetStatus(string status)
    {
        // Callbacks of a call may arrive after the panel is destroyed, when the text must no
        // longer be touched.
        if (!IsDestroyed) _statusText.Value = status;
    }

    void BUTTON_Fetch()
    {
        if (!HasGuild()) return;
        SetStatus("Fetching quests...");
        _questService.Fetch(() => SetStatus("Fetch OK"), () => SetStatus("[Fetch] FAILED"));
    }

    void BUTTON_CreateEvent()
    {
        if (!HasGuild()) return;
        if (_questService.GetEventStatus() == GuildQuestEventStatus.Ongoing)
        {
            SetStatus("Event already running");
            return;
        }

        var duration = ParseInputOrDefault(_durationInput, DEFAULT_DURATION_SECS);
        var count = ParseInputOrDefault(_countInput, DEFAULT_COUNT);
        SetStatus($"Scheduling {count} event(s) × {duration}s...");
        // The success callback brings no data, so a separate fetch asks for the quests that were
        // scheduled.
        _questService.DebugScheduleEvents(count, duration, _configIdStr, _filterIdStr, _requirementIdStr, () =>
        {
            SetStatus("ScheduleEvents OK");
            _questService.Fetch();
        }, () => SetStatus("[ScheduleEvents] FAILED"));
    }

    void BUTTON_EndAllInstances()
    {
        if (!HasGuild()) return;
        SetStatus("Ending all instances...");
        _questService.DebugEndAllInstances(() =>
        {
            SetStatus("EndAllInstances OK");
            _questService.Fetch();
        }, () => SetStatus("[EndAllInstances] FAILED"));
    }
}
