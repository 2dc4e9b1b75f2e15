using Brimvale.Common.Localization;

namespace Brimvale.Common.Guild;

/// <summary>What the level of the player's own guild gives its members. Values are percentages.</summary>
public interface IGuildPerksService
{
    event Action? OnActivePerksChanged;

    /// <summary>The sum of that perk over all levels up to this one.</summary>
    float GetCumulativePerkValue(GuildPerkType perkType, int level);

    /// <summary>The sum over all levels reached; 0 without a guild.</summary>
    float GetCurrentCumulativePerkValue(GuildPerkType perkType);

    /// <summary>What every hero's attack, defence and health gain.</summary>
    IReadOnlyList<MetaStatModifier> GetGuildPerkStatModifiers();

    /// <summary>Level 0 when that level brings none.</summary>
    GuildPerkLevelData GetPerkForLevel(int level);

    IReadOnlyList<GuildPerkLevelData> GetAllPerksUpToLevel(int level);
    IReadOnlyList<GuildPerkLevelData> GetAllPerks();
    StringWithTranslation? GetPerkDescription(GuildPerkType perkType);
}
