/*
 * Writes the guild's quests, achievements and active perks as one text in padded columns. Rebuild
 * renders the whole page from what the services hold at that moment; it runs on enabling, on the
 * services' change events, as both callbacks of each fetch and on a press of refresh. Counts from
 * the running battle are added to the committed progress as pending. Show and Hide only switch the
 * object, and the subscriptions follow from that.
 */
using System.Globalization;
using System.Text;
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Hud;

/// <summary>For developers: the guild's quests, achievements and perks, with what the running battle has yet to report.</summary>
public sealed class UICheatsQuestsAchievementsPanel : Component
{
    const int COLUMN_STATE = 14;
    const int COLUMN_ID = 28;
    const int COLUMN_PERK_NAME = 28;

    static readonly string[] ROMAN_NUMERALS = ["I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X"];

    Text _bodyText;
    IGuildQuestService _quests;
    IGuildAchievementService _achievements;
    IGuildQuestConfig _questConfig;
    IGuildPerksService _perks;
    IBattleStatisticsContainer? _statistics;
    /// <summary>
    /// Shared by the Add methods, which only append; Rebuild clears it first, so they belong inside
    /// Rebuild.
    /// </summary>
    readonly StringBuilder _sb = new();
    bool _subscribed;

    void Construct(IGuildQuestService quests, IGuildAchievementService achievements, IGuildQuestConfig questConfig,
        IGuildPerksService perks, IBattleStatisticsContainer? statistics = null) =>
        (_quests, _achievements, _questConfig, _perks, _statistics) = (quests, achievements, questConfig, perks, statistics);

    protected override void OnCreated() => Hide();

    protected override void OnEnabled()
    {
        // A second subscription would make each event rebuild the page twice.
        if (_subscribed) return;
        _subscribed = true;
        _quests.OnQuestsChanged += Rebuild;
        _achievements.OnAchievementsChanged += Rebuild;
        _perks.OnActivePerksChanged += Rebuild;
        TriggerFetch();
        // Shows what the services already hold while the fetches may still be under way.
        Rebuild();
    }

    protected override void OnDisabled()
    {
        _subscribed = false;
        _quests.OnQuestsChanged -= Rebuild;
        _achievements.OnAchievementsChanged -= Rebuild;
        _perks.OnActivePerksChanged -= Rebuild;
    }

    public void Show() => Object.SetActive(true);
    public void Hide() => Object.SetActive(false);

    void BUTTON_Close() => Hide();

    void BUTTON_Refresh()
    {
        TriggerFetch();
        Rebuild();
    }

    void TriggerFetch()
    {
        _quests.Fetch(Rebuild, Rebuild);
        _achievements.Fetch(Rebuild, Rebuild);
    }

    // A late answer may find the page closed with its panel.
    void Rebuild()
    {
        if (IsDestroyed) return;
        _sb.Clear();
        AddQuests();
        _sb.AppendLine();
        AddAchievements();
        _sb.AppendLine();
        AddPerks();
        _bodyText.Value = _sb.ToString();
    }

    void AddQuests()
    {
        _sb.AppendLine("=== QUESTS ===");
        // A null list and an empty one both end in the placeholder.
        if (_quests.GetQuests() is not { Count: > 0 } quests) _sb.AppendLine("(no quests)");
        else foreach (var quest in quests)
        {
            var state = quest.State == GuildQuestState.Incomplete ? "In Progress" : quest.State.ToString();
            AddLine(state, NameOf(quest), FormatProgress(quest.Progress, GetPending(quest.Requirement), quest.Target));
        }
    }

    void AddAchievements()
    {
        _sb.AppendLine("=== ACHIEVEMENTS ===");
        if (_achievements.GetAchievements() is not { Count: > 0 } achievements) _sb.AppendLine("(no achievements)");
        else foreach (var achievement in achievements)
        {
            // The cast to a nullable index matters: with a plain int, finding no open tier would
            // give 0, which is also the index of the first tier.
            var next = achievement.Tiers.Select((tier, index) => (tier.Status, index))
                .Where(tier => tier.Status is GuildAchievementTierStatus.Locked or GuildAchievementTierStatus.Claimable)
                .Select(tier => (int?)tier.index).FirstOrDefault();
            // With no open tier left the last one is shown: three finished tiers give index 2,
            // "Tier III". Max keeps the index at 0 when there are no tiers.
            var active = next ?? Math.Max(achievement.Tiers.Count - 1, 0);
            var tiers = _achievements.GetServerConfigs()?.GetValueOrDefault(achievement.AchievementId)?.Tiers;
            // The server may list fewer tiers than the achievement has: index 4 with three
            // thresholds reads the third. Without a config the target is 0.
            var threshold = tiers is { Count: > 0 } ? tiers[Math.Min(active, tiers.Count - 1)].Threshold : 0;
            var trigger = _achievements.GetAllAchievements().Where(entry => entry.AchievementId == achievement.AchievementId)
                .Select(entry => (GuildTriggerType?)entry.TriggerType).FirstOrDefault();
            // Once no tier is open, the battle's counts are no longer added.
            AddLine($"Tier {ToRoman(active + 1)}", achievement.AchievementId,
                FormatProgress(achievement.Progress, next == null ? 0 : GetPending(trigger), threshold));
        }
    }

    void AddPerks()
    {
        _sb.AppendLine("=== ACTIVE PERKS ===");
        var isAny = false;
        foreach (var perk in Enum.GetValues<GuildPerkType>())
        {
            // Skips perks worth 0 and names the value of the others.
            if (_perks.GetCurrentCumulativePerkValue(perk) is not (not 0 and var value)) continue;
            isAny = true;
            // A negative number brings its own minus. The percent sign is appended after
            // formatting, since inside the format string it would multiply by 100: a main perk of
            // 7.5 reads "+7.5%".
            var sign = value >= 0 ? "+" : "";
            var number = perk.GetCategory() == GuildPerkCategory.Main
                ? value.ToString("0.#", CultureInfo.InvariantCulture) + "%"
                : value.ToString("0.##", CultureInfo.InvariantCulture);
            _sb.AppendLine($"{perk.ToString().PadRight(COLUMN_PERK_NAME)}{sign}{number}");
        }
        if (!isAny) _sb.AppendLine("(no active perks)");
    }

    /// <summary>
    /// "[In Progress]" has 13 characters, which leaves one space in its column of 14. PadRight
    /// never cuts, so a longer name pushes the progress to the right.
    /// </summary>
    void AddLine(string state, string name, string progress) =>
        _sb.AppendLine($"[{state}]".PadRight(COLUMN_STATE) + name.PadRight(COLUMN_ID) + progress);

    /// <summary>
    /// Falls back from the description to the trigger's name, and to the quest's id when it has no
    /// trigger.
    /// </summary>
    string NameOf(GuildQuestInfo quest)
    {
        if (quest.Requirement is not { } trigger) return quest.QuestId;
        return _questConfig.GetDisplayInfo(trigger)?.Description.DefaultValue is { Length: > 0 } words ? words : trigger.ToString();
    }

    /// <summary>
    /// Triggers other than these three, a null one and a battle without statistics all give 0.
    /// </summary>
    long GetPending(GuildTriggerType? trigger) => trigger switch
    {
        GuildTriggerType.KillEnemy => _statistics?.EnemiesKilled ?? 0,
        GuildTriggerType.MakeCrit => _statistics?.CritCount ?? 0,
        GuildTriggerType.CollectBalls => _statistics?.BallsCollected ?? 0,
        _ => 0,
    };

    /// <summary>
    /// With 40 committed, 5 pending and a target of 100 it reads "45 (40 + 5) / 100"; with nothing
    /// pending, "40 / 100".
    /// </summary>
    static string FormatProgress(long committed, long pending, long target) => pending < 1
        ? $"{committed + pending} / {target}"
        : $"{committed + pending} ({committed} + {pending}) / {target}";

    /// <summary>
    /// Tiers count from 1, hence the index one lower; from 11 on they are written in digits.
    /// </summary>
    static string ToRoman(int tier) => tier < 1 ? "" : tier <= ROMAN_NUMERALS.Length ? ROMAN_NUMERALS[tier - 1] : $"{tier}";
}
