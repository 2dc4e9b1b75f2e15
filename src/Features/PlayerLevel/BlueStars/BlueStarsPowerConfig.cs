/*
 * Describes how star counts turn into a power multiplier and which stats it influences.
 * CreatePowerPerRangeList reads a remote CSV table and falls back on the definition's own ranges
 * if that yields none. OnLoaded rejects a definition without a starting value or a range, because
 * BlueStarsPowerService reads the last element of both lists.
 */
using System.Globalization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.BlueStars;

public sealed class BlueStarsPowerConfig : Definition, IBlueStarsPowerConfig
{
    List<float> _onboardingStarsPower = [1];

    /// <summary>The ranges for when the game's configuration brings none.</summary>
    List<PowerPerRange> _powerPerStars = [];

    List<PowerInfluencedStat> _influencedStats = [];
    int _maxLevel = 1_000_000;

    public IReadOnlyList<IPowerInfluencedStat> InfluencedStats => _influencedStats;
    public int MaxLevel => _maxLevel;
    public IReadOnlyList<float> OnboardingStarsPower => _onboardingStarsPower;

    /// <summary>
    /// Missing or malformed text gives null and a lone header gives an empty list; both end in the
    /// definition's ranges.
    /// </summary>
    public IReadOnlyList<IPowerPerRange> CreatePowerPerRangeList(string? remoteData) =>
        ReadRanges(remoteData ?? "") is { Count: > 0 } ranges ? ranges : _powerPerStars;

    protected override void OnLoaded()
    {
        if (_onboardingStarsPower.Count == 0 || _powerPerStars.Count == 0)
        {
            throw new FormatException("The power needs at least one onboarding value and one range.");
        }
    }

    static List<PowerPerRange>? ReadRanges(string csv)
    {
        // Rows may be separated by spaces as well as line breaks, so a field cannot contain a
        // space.
        var rows = csv.Replace("\"", "").Split(['\n', '\r', ' '], StringSplitOptions.RemoveEmptyEntries);
        if (rows.Length == 0) return null;

        var header = rows[0].Split(',');
        var ranges = new List<PowerPerRange>();
        // A row without exactly three fields is skipped, while a three-field row with a bad value
        // rejects the whole table.
        foreach (var fields in rows.Skip(1).Select(row => row.Split(',')).Where(fields => fields.Length == 3))
        {
            // Columns are found by header name, so their order is free. A missing column gives
            // index -1, then null, which fails to parse.
            string? Field(string column) => fields.ElementAtOrDefault(Array.IndexOf(header, column));

            if (!int.TryParse(Field("MinBluestar"), CultureInfo.InvariantCulture, out var min)
                || !int.TryParse(Field("MaxBluestar"), CultureInfo.InvariantCulture, out var max)
                || !float.TryParse(Field("Multiplier"), CultureInfo.InvariantCulture, out var power)
                || !float.IsFinite(power) || power <= 0)
            {
                return null;
            }

            // Just the width is kept: a row from 10 to 25 becomes a range of 15, and its position
            // is decided by row order.
            ranges.Add(new PowerPerRange { Range = max - min, Power = power });
        }

        return ranges;
    }

    public sealed class PowerPerRange : IPowerPerRange
    {
        public float Power { get; init; }
        public int Range { get; init; }
    }

    public sealed class PowerInfluencedStat : IPowerInfluencedStat
    {
        public float Influence { get; init; }
        public StatAttribute StatAttribute { get; init; }
    }
}
