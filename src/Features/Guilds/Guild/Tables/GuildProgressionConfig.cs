/*
 * Turns guild experience into levels and back, by way of one ascending list. OnLoaded refuses a
 * loaded list that does not rise, while ParseProgressionCsv sorts by level only, so GetLevelForXp
 * copes with thresholds that stand still or fall. An empty list counts as a maximum level of 0.
 */
using System.Globalization;
using Brimvale.Common.Guild;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Guilds;

/// <summary>The guild levels, ascending, each with all the experience at which it is reached.</summary>
public sealed class GuildProgressionConfig : Definition, IGuildProgressionConfig
{
    public const string LEVEL_HEADER = "Level";
    public const string XP_HEADER = "XP";

    List<GuildProgressionLevelData> _levels = [];

    public int GetLevelForXp(long xp)
    {
        if (_levels.Count == 0) return 0;
        var reached = _levels[0];
        // With thresholds 0, 100 and 250, 120 experience passes 100, stops at 250 and gives the
        // second level. Experience below the first threshold still gives the first level.
        foreach (var next in _levels.Skip(1))
        {
            if (xp < next.RequiredXp || next.RequiredXp <= reached.RequiredXp) break;
            reached = next;
        }
        return reached.Level;
    }

    /// <summary>
    /// An unknown level falls back to the last one's experience.
    /// </summary>
    public long GetXpForLevel(int level) =>
        _levels.Count == 0 ? long.MaxValue : (_levels.Find(entry => entry.Level == level) ?? _levels[^1]).RequiredXp;

    /// <summary>
    /// This is the step to the next level, not the total: with 0, 100 and 250 for levels 1 to 3,
    /// level 2 needs 150.
    /// </summary>
    public long GetRequiredXpForLevel(int level) => level >= GetMaxLevel() ? 0 : GetXpForLevel(level + 1) - GetXpForLevel(level);
    public int GetMaxLevel() => _levels is [.., var last] ? last.Level : 0;

    /// <summary>For designers: takes the levels from a sheet.</summary>
    public void ParseProgressionCsv(ParsedCsv parsedCsv)
    {
        if (parsedCsv.Rows is not { Length: > 0 } rows) return;

        SortedDictionary<int, GuildProgressionLevelData> levels = [];
        foreach (var cells in rows)
        {
            if (GuildSheets.TryReadLevel(cells, LEVEL_HEADER, out var level)
                && long.TryParse(cells.GetValueOrDefault(XP_HEADER), CultureInfo.InvariantCulture, out var xp) && xp >= 0)
                levels[level] = new() { Level = level, RequiredXp = xp };
        }
        _levels = [.. levels.Values];
    }

    protected override void OnLoaded()
    {
        for (var i = 1; i < _levels.Count; i++)
        {
            if (_levels[i].Level <= _levels[i - 1].Level || _levels[i].RequiredXp <= _levels[i - 1].RequiredXp)
                throw new FormatException($"XP progression is incorrect for {_levels[i].Level}: levels and experience must rise.");
        }
    }
}

/// <summary>
/// As a class it lets Find give null for a missing level, which the fallback in GetXpForLevel
/// relies on.
/// </summary>
public sealed class GuildProgressionLevelData
{
    public int Level;
    public long RequiredXp;
}
