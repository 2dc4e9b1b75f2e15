/*
 * Modifiers are cached and rebuilt lazily: a change of stars marks them dirty and tells listeners,
 * and the next read computes them from the current multiplier.
 */
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.BlueStars;

/// <summary>Turns the stars' multiplier into bonuses on the stats that it influences.</summary>
public sealed class BlueStarsStatsProvider : IMetaStatsProvider
{
    public const string POWER_INFLUENCER_ID = "BlueStarsPowerInfluence";

    readonly IBlueStarsPowerService _blueStarsPowerService;
    readonly Dictionary<StatAttribute, MetaStatModifier> _basicStatModifiers = [];
    bool _isDirty = true;

    public BlueStarsStatsProvider(IBlueStarsPowerService power, IBlueStarsService blueStars)
    {
        _blueStarsPowerService = power;
        blueStars.OnAmountChanged += _ =>
        {
            // Marked before the event, so that a listener that reads at once gets fresh values.
            _isDirty = true;
            OnStatsChanged?.Invoke();
        };
    }

    public event Action? OnStatsChanged;

    public IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers()
    {
        if (!_isDirty) return _basicStatModifiers.Values;

        _isDirty = false;
        // A multiplier is turned into growth: 1.5 gives 0.5, and a stat with influence 0.2 then
        // gets 0.1.
        var growth = _blueStarsPowerService.GetCurrentPowerMultiply() - 1;
        foreach (var stat in _blueStarsPowerService.Config.InfluencedStats)
        {
            var modifier = new StatModifier(growth * stat.Influence, StatModType.PercentMult);
            // Keyed by stat, so a rebuild replaces the old modifier, and if a stat is configured
            // twice the later entry wins.
            _basicStatModifiers[stat.StatAttribute] = new MetaStatModifier(stat.StatAttribute, modifier, POWER_INFLUENCER_ID);
        }

        return _basicStatModifiers.Values;
    }
}
