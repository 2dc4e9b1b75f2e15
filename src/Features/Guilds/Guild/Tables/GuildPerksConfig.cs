/*
 * Holds the perk of each guild level in _all, the list that the level lookups read. It is built in
 * two ways: OnLoaded copies it from the loaded rows, and ParsePerksCsv replaces it from a sheet
 * and leaves _perks as it was. Descriptions are kept apart, by kind of perk, and neither path
 * changes them.
 */
using System.Globalization;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

/// <summary>The perk of each guild level, ascending, and what each kind is called. Values are percentages and add up.</summary>
public sealed class GuildPerksConfig : Definition, IGuildPerksConfig
{
    public const string LEVEL_HEADER = "Level";
    public const string PERK_TYPE_HEADER = "Perk";
    public const string VALUE_HEADER = "Value";

    List<PerkRow> _perks = [];
    List<DescriptionRow> _descriptions = [];
    List<GuildPerkLevelData> _all = [];

    /// <summary>
    /// A level without a perk gives the type's default value, not an exception.
    /// </summary>
    public GuildPerkLevelData GetPerkForLevel(int level) => _all.Find(perk => perk.Level == level);
    public IReadOnlyList<GuildPerkLevelData> GetAllPerks() => _all;
    public StringWithTranslation? GetPerkDescription(GuildPerkType perkType) =>
        _descriptions.Find(entry => entry.PerkType == perkType)?.Description;

    /// <summary>For designers: takes the perks from a sheet.</summary>
    public void ParsePerksCsv(ParsedCsv parsedCsv)
    {
        if (parsedCsv.Rows is not { Length: > 0 } rows) return;

        SortedDictionary<int, GuildPerkLevelData> perks = [];
        // A row with an unreadable cell is skipped, and of two rows for one level the later wins.
        // If no row can be read, the table ends up empty.
        foreach (var cells in rows)
        {
            if (GuildSheets.TryReadLevel(cells, LEVEL_HEADER, out var level)
                && GuildSheets.TryRead(cells, PERK_TYPE_HEADER, out GuildPerkType perk)
                && float.TryParse(cells.GetValueOrDefault(VALUE_HEADER), CultureInfo.InvariantCulture, out var value))
                perks[level] = new(level, perk, value);
        }
        _all = [.. perks.Values];
    }

    protected override void OnLoaded()
    {
        // Checked before the copy, so a level listed twice throws while _all is still unchanged.
        GuildSheets.RequireEachOnce(_perks, perk => perk.Level);
        _all = [.. _perks.Select(perk => new GuildPerkLevelData(perk.Level, perk.PerkType, perk.Value)).OrderBy(perk => perk.Level)];
    }

    sealed class PerkRow
    {
        public int Level;
        public GuildPerkType PerkType;
        public float Value;
    }

    sealed class DescriptionRow
    {
        public GuildPerkType PerkType;
        public StringWithTranslation Description = StringWithTranslation.Empty;
    }
}
