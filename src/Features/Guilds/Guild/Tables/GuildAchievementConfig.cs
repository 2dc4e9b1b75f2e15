/*
 * Holds the guild achievements as editable rows and answers lookups from entries built out of
 * them. Rows come from loading the definition or from a designer's sheet, and MakeEntries must run
 * after either, because the lookups read only the entries. Where an id or trigger occurs twice,
 * the lookups take the last one. Loading also passes ids and triggers to RequireEachOnce, which
 * parsing a sheet does not.
 */
using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

/// <summary>The guild achievements, with their texts and icons. Thresholds and rewards come from the game server.</summary>
public sealed class GuildAchievementConfig : Definition, IGuildAchievementConfig
{
    /// <summary>
    /// These names are the sheet's columns, and the three text headers also end the translation
    /// keys, so renaming one of those changes both.
    /// </summary>
    public const string ACHIEVEMENT_ID_HEADER = "AchievementId";
    public const string TRIGGER_TYPE_HEADER = "TriggerType";
    public const string DISPLAY_NAME_HEADER = "DisplayName";
    public const string SHORT_NAME_HEADER = "ShortName";
    public const string DESCRIPTION_HEADER = "Description";

    List<Row> _achievements = [];
    List<GuildAchievementConfigEntry> _entries = [];

    public IReadOnlyList<GuildAchievementConfigEntry> GetAllAchievements() => _entries;

    public bool TryGetAchievementId(GuildTriggerType triggerType, out string achievementId)
    {
        // Without a match FindLast gives the default entry, whose id is null; that becomes an
        // empty string and the answer false.
        achievementId = _entries.FindLast(entry => entry.TriggerType == triggerType && entry.AchievementId != "").AchievementId ?? "";
        return achievementId != "";
    }

    public bool TryGetEntryById(string? achievementId, out GuildAchievementConfigEntry entry)
    {
        entry = string.IsNullOrEmpty(achievementId) ? default : _entries.FindLast(each => each.AchievementId == achievementId);
        // A null id marks the default entry, meaning that nothing was found.
        return entry.AchievementId != null;
    }

    /// <summary>For designers: takes the achievements from a sheet, and keeps the icons that they have.</summary>
    public void ParseAchievementsCsv(ParsedCsv parsedCsv)
    {
        // A sheet without rows leaves the present achievements untouched.
        if (parsedCsv.Rows is not { Length: > 0 } rows) return;

        // Only rows with icons are kept for matching, so one without icons cannot hide another
        // that has them.
        var before = _achievements.FindAll(row => row.TierIconPrefabs.Count > 0);
        _achievements = [];
        foreach (var cells in rows)
        {
            // A row with a blank id or an unreadable trigger is skipped, and since the list was
            // emptied above, an achievement present only in such a row disappears.
            if (cells.GetValueOrDefault(ACHIEVEMENT_ID_HEADER)?.Trim() is not { Length: > 0 } id
                || !GuildSheets.TryRead(cells, TRIGGER_TYPE_HEADER, out GuildTriggerType trigger)) continue;

            // The id is tried first, then the trigger, so an achievement whose id changed in the
            // sheet keeps its icons as long as its trigger is the same. The icon list is copied
            // below, because two new rows can match the same old one.
            var icons = before.FindLast(row => row.AchievementId == id) ?? before.FindLast(row => row.TriggerType == trigger);
            _achievements.Add(new Row
            {
                AchievementId = id,
                TriggerType = trigger,
                DisplayName = TextOf(DISPLAY_NAME_HEADER),
                ShortName = TextOf(SHORT_NAME_HEADER),
                Description = TextOf(DESCRIPTION_HEADER),
                TierIconPrefabs = [.. icons?.TierIconPrefabs ?? []],
            });

            // Keys are built from the trimmed id: "helper" gives
            // "Guilds/Achievements/helper/DisplayName". A changed id therefore means new keys for
            // all three texts.
            StringWithTranslation TextOf(string header) =>
                new($"Guilds/Achievements/{id}/{header}", cells.GetValueOrDefault(header));
        }
        MakeEntries();
    }

    protected override void OnLoaded()
    {
        MakeEntries();
        GuildSheets.RequireEachOnce(_achievements, row => row.AchievementId);
        GuildSheets.RequireEachOnce(_achievements, row => row.TriggerType);
    }

    void MakeEntries() => _entries = _achievements.ConvertAll(row => new GuildAchievementConfigEntry(
        row.AchievementId, row.TriggerType, row.DisplayName, row.ShortName, row.Description, row.TierIconPrefabs));

    sealed class Row
    {
        public string AchievementId = "";
        public GuildTriggerType TriggerType;
        public StringWithTranslation DisplayName = StringWithTranslation.Empty;
        public StringWithTranslation ShortName = StringWithTranslation.Empty;
        public StringWithTranslation Description = StringWithTranslation.Empty;

        /// <summary>The first is for no tier yet.</summary>
        public List<Template> TierIconPrefabs = [];

        /// <summary>Read by the game server, from this same file.</summary>
        public GuildAchievementRules? Rules;
    }
}
