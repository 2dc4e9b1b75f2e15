/*
 * Gives every perk a value of zero at any level and returns empty lists of perks and modifiers, so
 * nothing is added to the stats.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.MetaStats;

namespace Brimvale.Desktop.StandIns;

/// <summary>Without a guild there are no perks.</summary>
sealed class NoGuildPerks : IGuildPerksService
{
    public event Action? OnActivePerksChanged { add { } remove { } }

    public float GetCumulativePerkValue(GuildPerkType perkType, int level) => 0;
    public float GetCurrentCumulativePerkValue(GuildPerkType perkType) => 0;
    public IReadOnlyList<MetaStatModifier> GetGuildPerkStatModifiers() => [];
    public GuildPerkLevelData GetPerkForLevel(int level) => default;
    public IReadOnlyList<GuildPerkLevelData> GetAllPerksUpToLevel(int level) => [];
    public IReadOnlyList<GuildPerkLevelData> GetAllPerks() => [];
    /// <summary>
    /// Null means there is no text to show, so callers must handle it before displaying a
    /// description.
    /// </summary>
    public StringWithTranslation? GetPerkDescription(GuildPerkType perkType) => null;
}
