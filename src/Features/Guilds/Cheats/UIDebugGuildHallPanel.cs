/*
 * Shows a report of the guild's progress and lets a developer change it through the progression
 * and achievement services. The buttons check HasGuild first, and those other than the weekly
 * reset hand their call to Run, which writes a status, makes the call and redraws the report on
 * success. BUTTON_SetXpConfig instead converts a local weekday and hour to UTC with the static
 * helpers, which work from their arguments alone. Status and report share one text, so each
 * replaces the one before.
 */
using System.Globalization;
using System.Text;
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>For developers: the guild's experience and achievements on the game server.</summary>
public sealed class UIDebugGuildHallPanel : UIPanel
{
    /// <summary>
    /// Monday stands first because WeekdayOf counts from there: (DayOfWeek + 6) % 7 turns Sunday's
    /// 0 into 6 and Monday's 1 into 0. The index also ties the selector's choice to a name, so the
    /// order must not change.
    /// </summary>
    static readonly string[] WeekdayOptions = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];

    TextField _xpInputField, _weeklyResetHourInputField;
    StringSelector _weeklyResetDayDropdown;
    Text _statusText;

    /// <summary>Those that change something, which only a development server lets them.</summary>
    List<UIButton> _devOnlyButtons = [];

    IGuildProgressionService _progressionService;
    IGuildService _guildService;
    IGuildAchievementService _achievementService;
    ICheatsService? _cheatsService;

    void Construct(IGuildProgressionService progressionService, IGuildService guildService, IGuildAchievementService achievementService,
        ICheatsService? cheatsService = null)
    {
        (_progressionService, _guildService) = (progressionService, guildService);
        (_achievementService, _cheatsService) = (achievementService, cheatsService);
    }

    public override void OnPanelCreated() => _weeklyResetDayDropdown.Refresh([.. WeekdayOptions]);

    public override void OnShowStart()
    {
        // Without a cheats service the left side is null, so the buttons stay disabled.
        foreach (var button in _devOnlyButtons) button.Interactable = _cheatsService?.IsDevServer() == true;
        RefreshDisplay();
    }

    /// <summary>The same hour of this week, in UTC.</summary>
    public static (string Day, int Hour) ConvertLocalDayHourToUtc(string localDay, int localHour, DateTime today, TimeZoneInfo zone)
    {
        if (Array.IndexOf(WeekdayOptions, localDay) is not (>= 0 and var index)) return (localDay, localHour);
        // The chosen day is taken from the Monday-to-Sunday week that holds today, so it may lie
        // in the past. The kind is Unspecified so that GetUtcOffset reads the value as the zone's
        // own clock time, with the offset valid on that date. Two hours ahead of UTC, monday 1
        // becomes sunday 23.
        var local = DateTime.SpecifyKind(today.Date.AddDays(index - WeekdayOf(today)).AddHours(localHour), DateTimeKind.Unspecified);
        var utc = local - zone.GetUtcOffset(local);
        return (WeekdayOptions[WeekdayOf(utc)], utc.Hour);
    }

    public static DateTime ComputeNextResetUtc(string utcDay, int utcHour, DateTime utcNow)
    {
        // An unknown day has no next reset and gives DateTime.MinValue.
        if (Array.IndexOf(WeekdayOptions, utcDay) is not (>= 0 and var index)) return DateTime.MinValue;
        // Adding 7 keeps the remainder between 0 and 6. On a Wednesday at 10:00, monday 8 lies (0
        // - 2 + 7) % 7 = 5 days ahead; wednesday 8 gives today at 8:00, which has passed, so it
        // moves on a week. A reset due exactly now moves on too.
        var next = utcNow.Date.AddDays((index - WeekdayOf(utcNow) + 7) % 7).AddHours(utcHour);
        return next > utcNow ? next : next.AddDays(7);
    }

    /// <summary>
    /// Seconds are dropped: 1 day, 2 hours, 3 minutes and 59 seconds reads 1d 2h 3m.
    /// </summary>
    public static string FormatDuration(TimeSpan span) => span <= TimeSpan.Zero ? "now" : $"{span.Days}d {span.Hours}h {span.Minutes}m";

    /// <summary>From 0 for Monday.</summary>
    static int WeekdayOf(DateTime date) => ((int)date.DayOfWeek + 6) % 7;

    void RefreshDisplay()
    {
        // Also called when a service answers, which may be after the panel is destroyed.
        if (IsDestroyed) return;
        var (level, xp) = (_progressionService.GetCurrentLevel(), _progressionService.GetCurrentXp());
        var achievements = _achievementService.GetAchievements();
        var tiers = achievements.SelectMany(each => each.Tiers).ToList();
        var weekly = _progressionService.GetPlayerWeeklyXp() ?? new Dictionary<string, long>();
        var report = new StringBuilder()
            .AppendLine(_guildService.HasGuild() ? $"Guild: {_guildService.GetUserGuildInfo().GetID()}" : "No guild")
            .AppendLine($"Total XP: {xp}")
            .AppendLine($"Level: {level} / {_progressionService.GetMaxLevel()}");
        // At the top level there is no further threshold to ask for. Below it, 1200 XP with the
        // next level at 1500 leaves 300.
        if (level >= _progressionService.GetMaxLevel()) report.AppendLine("MAX LEVEL");
        else
        {
            var next = _progressionService.GetXpForLevel(level + 1);
            report.AppendLine($"Next level at: {next}").AppendLine($"XP remaining: {next - xp}");
        }

        report.AppendLine($"Weekly XP: {_progressionService.GetWeeklyXp()}").AppendLine($"Players with weekly XP: {weekly.Count}");
        foreach (var (player, gained) in weekly) report.AppendLine($"  {player} → {gained}");
        report.AppendLine($"Achievements: {achievements.Count}")
            .AppendLine($"  Tiers claimed: {tiers.Count(tier => tier.Status == GuildAchievementTierStatus.Claimed)} / {tiers.Count}")
            .Append($"  Tiers claimable: {tiers.Count(tier => tier.Status == GuildAchievementTierStatus.Claimable)}");
        SetStatus(report.ToString());
    }

    bool HasGuild()
    {
        if (!_guildService.HasGuild()) SetStatus("No guild — join a guild first");
        return _guildService.HasGuild();
    }

    void SetStatus(string status)
    {
        if (!IsDestroyed) _statusText.Value = status;
    }

    /// <param name="call">Takes what to do on success and on failure.</param>
    void Run(string name, string status, Action<Action, Action> call)
    {
        // Written before the call, so that it cannot overwrite an answer that comes at once.
        SetStatus(status);
        call(() =>
        {
            World.Log.Info($"[GuildHallCheat] {name} success");
            RefreshDisplay();
        }, () =>
        {
            World.Log.Error($"[GuildHallCheat] {name} failed");
            SetStatus($"[{name}] FAILED");
        });
    }

    void BUTTON_FetchActivity()
    {
        if (HasGuild())
            Run("FetchActivity", "Fetching activity...", (ok, fail) => _progressionService.Fetch(ok, fail, persistCache: true));
    }

    void BUTTON_SetXp()
    {
        if (!HasGuild()) return;
        if (!long.TryParse(_xpInputField.Value, out var xp)) SetStatus("Invalid XP value — enter a number");
        else Run("SetXp", $"Setting XP to {xp}...", (ok, fail) => _progressionService.DebugSetXp(xp, ok, fail));
    }

    void BUTTON_ResetXp()
    {
        if (HasGuild()) Run("ResetXp", "Resetting XP...", (ok, fail) => _progressionService.DebugResetXp(ok, fail));
    }

    void BUTTON_UnlockAllAchievements()
    {
        if (HasGuild())
            Run("UnlockAll", "Unlocking all achievements...", (ok, fail) => _achievementService.DebugUnlockAll(ok, fail));
    }

    void BUTTON_ResetAllAchievements()
    {
        if (HasGuild())
            Run("ResetAllAchievements", "Resetting all achievements...", (ok, fail) => _achievementService.DebugReset(ok, fail));
    }

    /// <summary>The hour at which the week's experience begins anew is typed in local time and sent in UTC.</summary>
    void BUTTON_SetXpConfig()
    {
        if (!HasGuild()) return;
        if (!int.TryParse(_weeklyResetHourInputField.Value, out var hour) || hour is < 0 or > 23)
        {
            SetStatus("Invalid hour — enter 0–23");
            return;
        }

        // The clock is read once so that the conversion, the next reset and the remaining time
        // agree.
        var (now, zone, day) = (DateTime.UtcNow, TimeZoneInfo.Local, WeekdayOptions[_weeklyResetDayDropdown.GetIndex()]);
        var (utcDay, utcHour) = ConvertLocalDayHourToUtc(day, hour, TimeZoneInfo.ConvertTimeFromUtc(now, zone), zone);
        var next = ComputeNextResetUtc(utcDay, utcHour, now);
        // Takes the offset valid at the reset, not the present one, as summer time may begin or
        // end in between.
        var localNext = next + zone.GetUtcOffset(next);
        var info = string.Create(CultureInfo.InvariantCulture,
            $"Next reset: {next:yyyy-MM-dd HH:mm} UTC (local {localNext:yyyy-MM-dd HH:mm}) — in {FormatDuration(next - now)}");
        SetStatus($"Setting XP config: local={day} {hour:00}:00 → UTC={utcDay} {utcHour:00}:00...\n{info}");
        // Does not go through Run, because a failure here brings an error text and a success keeps
        // the converted times on view instead of the report.
        _achievementService.DebugSetXpConfig(utcDay, utcHour,
            () =>
            {
                World.Log.Info("[GuildHallCheat] SetXpConfig success — "
                    + $"local={day} {hour:00}:00, sent UTC={utcDay} {utcHour:00}:00. {info}");
                SetStatus($"[SetXpConfig] OK — weekly reset: local {day} {hour:00}:00 (UTC {utcDay} {utcHour:00}:00)\n{info}");
            }, error =>
            {
                World.Log.Error($"[GuildHallCheat] SetXpConfig failed — {error}");
                SetStatus($"[SetXpConfig] FAILED: {error}");
            });
    }
}
