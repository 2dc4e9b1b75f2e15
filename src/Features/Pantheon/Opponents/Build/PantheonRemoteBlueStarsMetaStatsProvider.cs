/*
 * Turns an amount of blue stars into one percentage modifier for each influenced stat, worked out
 * at construction and then handed out as the same list.
 */
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>What so many blue stars give, as the player's own give it to them.</summary>
public sealed class PantheonRemoteBlueStarsMetaStatsProvider(IBlueStarsPowerService blueStarsPowerService, long remoteBlueStarsAmount)
    : AFixedMetaStatsProvider
{
    const string Source = "PantheonRemoteBlueStars";

    /// <summary>
    /// A power of 1 means no bonus, hence the subtraction: power 1.5 with influence 0.5 gives 0.25.
    /// </summary>
    readonly List<MetaStatModifier> _modifiers =
    [
        .. from stat in blueStarsPowerService.Config.InfluencedStats
        let value = stat.Influence * (blueStarsPowerService.GetPowerAtStars(remoteBlueStarsAmount) - 1)
        select new MetaStatModifier(stat.StatAttribute, new StatModifier(value, StatModType.PercentMult), Source),
    ];

    public override IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers() => _modifiers;
}
