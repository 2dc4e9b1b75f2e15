/*
 * Converts star counts into a power multiplier and back. Both directions read one table, indexed
 * by star count, which starts with the onboarding values and grows on demand: each further entry
 * is the one before times the factor of its range. The ranges are chosen once, in the constructor,
 * so a later change of the game configuration has no effect here.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.BlueStars;

public sealed class BlueStarsPowerService : IBlueStarsPowerService
{
    readonly IBlueStarsService _blueStarsService;
    readonly IPlayerLevelService _playerLevelService;
    readonly BlueStarsStatsProvider _statsProvider;
    readonly IReadOnlyList<IPowerPerRange> _starsPowerPerRange;

    // The multiplier at each star count, as far as it has been asked for.
    readonly List<BigFloat> _totalPowerPerLevel;

    public BlueStarsPowerService(IBlueStarsService blueStars, IBlueStarsPowerConfig config, IPlayerLevelService levels, GameConfig game)
    {
        _blueStarsService = blueStars;
        _playerLevelService = levels;
        Config = config;
        _starsPowerPerRange = config.CreatePowerPerRangeList(game.BlueStarsBalancingConfig.BlueStarsPowerCSV);
        // Onboarding values are finished multipliers, not factors: with [1], zero stars give 1 and
        // the ranges apply from star 1.
        _totalPowerPerLevel = [.. config.OnboardingStarsPower.Select(power => (BigFloat)power)];
        _statsProvider = new BlueStarsStatsProvider(this, blueStars);
    }

    public IBlueStarsPowerConfig Config { get; }

    public IMetaStatsProvider GetMetaStatsProvider() => _statsProvider;

    public BigFloat GetCurrentPowerMultiply() => GetPowerAtStars(_blueStarsService.GetAmount());

    public BigFloat GetPowerMultiplyAtLevel(int level) => GetPowerAtStars(_playerLevelService.GetRequiredStarsAtLevel(level));

    public BigFloat GetPowerAtStars(long star)
    {
        // Negative counts read entry 0, and counts above MaxLevel read the entry at MaxLevel. A
        // high count also fills in all entries below it.
        var wanted = (int)Math.Clamp(star, 0, Config.MaxLevel);
        while (_totalPowerPerLevel.Count <= wanted) _totalPowerPerLevel.Add(_totalPowerPerLevel[^1] * FactorOf(_totalPowerPerLevel.Count));
        return _totalPowerPerLevel[wanted];
    }

    // Searches the very table that the other direction reads, so that the two can never disagree.
    public long GetBlueStarsAtPower(BigFloat power)
    {
        // Doubling finds an upper bound without filling the table to MaxLevel: a power first
        // reached at 100 stars stops at 128. The search relies on power not falling as stars rise.
        var high = 1;
        while (high < Config.MaxLevel && GetPowerAtStars(high) < power) high *= 2;
        // Doubling can overshoot: with a MaxLevel of 1,000,000 it may reach 1,048,576, which is
        // cut back here.
        high = Math.Clamp(Config.MaxLevel, 0, high);

        var low = 0;
        // Low stays at zero or at a count below the wanted power, while high has reached it or is
        // the upper bound.
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (GetPowerAtStars(middle) < power) low = middle;
            else high = middle;
        }

        // Picks the nearer neighbour, and the lower count on a tie. A power below that of zero
        // stars also gives low.
        return power - GetPowerAtStars(low) <= GetPowerAtStars(high) - power ? low : high;
    }

    /// <summary>
    /// Uses up the ranges in turn. With widths 10 and 20 before a last range, star 10 takes the
    /// first factor, star 11 the second and star 31 the last, whose own width is not read.
    /// </summary>
    float FactorOf(int star)
    {
        for (var i = 0; i < _starsPowerPerRange.Count - 1; i++)
        {
            star -= _starsPowerPerRange[i].Range;
            if (star <= 0) return _starsPowerPerRange[i].Power;
        }

        return _starsPowerPerRange[^1].Power;
    }
}
