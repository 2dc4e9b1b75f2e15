using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>A hero's share of the matches that were won, from either side, and how far chance alone may have moved it.</summary>
public sealed class HeroOdds
{
    /// <summary>The true share lies within so many standard errors of the measured one in 19 cases of 20.</summary>
    const double StandardErrors = 1.96;

    readonly Dictionary<string, (int Matches, int Won)> _heroes = [];

    public void Count(string hero, string rival, LeagueResult result)
    {
        Add(hero, result.IsWon);
        Add(rival, !result.IsWon);
    }

    /// <summary>Best first. A hero's matches as somebody's opponent count as well.</summary>
    public void Print(IEnumerable<string> heroes, TextWriter output)
    {
        output.WriteLine("\nhero      matches   won  margin");
        foreach (var (hero, (matches, won)) in heroes.Distinct().Where(_heroes.ContainsKey).Select(hero => (hero, _heroes[hero]))
            .OrderByDescending(entry => (double)entry.Item2.Won / entry.Item2.Matches))
        {
            var share = (double)won / matches;
            // One match of each kind is added, or a hero who has won all of a few would have no margin.
            var likely = (won + 1d) / (matches + 2);
            var margin = StandardErrors * Math.Sqrt(likely * (1 - likely) / matches);
            output.WriteLine(FormattableString.Invariant($"{hero,-10}{matches,7}{share,6:0%}{margin * 100,7:±0}"));
        }
    }

    void Add(string hero, bool isWon)
    {
        var (matches, won) = _heroes.GetValueOrDefault(hero);
        _heroes[hero] = (matches + 1, won + (isWon ? 1 : 0));
    }
}
