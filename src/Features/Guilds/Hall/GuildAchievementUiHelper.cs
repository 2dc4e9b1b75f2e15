using Brimvale.Common.Guild;

namespace Brimvale.UI.Guilds;

static class GuildAchievementUiHelper
{
    /// <summary>Nothing for 0, and plain digits for more than the game has tiers.</summary>
    public static string FormatTierRoman(int tierNumber) => tierNumber switch
    {
        < 1 => "",
        1 => "I",
        2 => "II",
        3 => "III",
        4 => "IV",
        5 => "V",
        _ => $"{tierNumber}",
    };

    /// <summary>The first tier that is still to be reached or claimed; -1 when all is done.</summary>
    public static int GetActiveTierIndex(IReadOnlyList<IGuildAchievementTierInfo> tiers)
    {
        foreach (var (index, tier) in tiers.Index())
        {
            if (tier.Status is GuildAchievementTierStatus.Locked or GuildAchievementTierStatus.Claimable) return index;
        }

        return -1;
    }

    /// <summary>How many tiers have been reached.</summary>
    public static int GetIconTierIndex(IReadOnlyList<IGuildAchievementTierInfo> tiers)
    {
        var active = GetActiveTierIndex(tiers);
        if (active < 0) return tiers.Count;
        return tiers[active].Status == GuildAchievementTierStatus.Claimable ? active + 1 : active;
    }

    public static bool HasAnyClaimableTier(IReadOnlyList<IGuildAchievementTierInfo> tiers) =>
        tiers.Any(tier => tier.Status == GuildAchievementTierStatus.Claimable);

    public static GuildAchievementTierServerConfig? TierAt(this GuildAchievementServerConfig? config, int index) =>
        config?.Tiers.ElementAtOrDefault(index);
}
