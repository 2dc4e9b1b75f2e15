using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Templates;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>
/// Compares hex cards by what they change. Some are offered only to those who are ahead, so the buyers of a card are compared not with
/// everybody but with those who could have bought it, too, and to whom the dice gave another card of the same offer.
/// </summary>
public static class HexOdds
{
    const int FewestBought = 10;

    /// <summary>The true difference lies within so many standard errors of the measured one in 19 cases of 20.</summary>
    const double StandardErrors = 1.96;

    public static void Print(IReadOnlyCollection<LeagueResult> results, ContentCatalog content, TextWriter output)
    {
        using var game = new TestGame(content: content);
        var choices = results.SelectMany(result => result.Choices.Select(choice => (Choice: choice, result.IsWon))
                .Concat(result.OpponentsChoices.Select(choice => (Choice: choice, IsWon: !result.IsWon))))
            .Where(entry => entry.Choice.Considered.Count > 1).ToList();
        output.WriteLine("\nhex card      price  bought   won  won without  lift  margin  over its price");
        foreach (var price in game.Get<DefinitionLibrary>().All<PantheonAttributeSkillCard>().Where(card => card.Id.StartsWith("hx_"))
            .GroupBy(card => card.GetPantheonPrice()).OrderBy(group => group.Key))
        {
            var cards = price.Select(card => Compare(card.Id)).Where(card => card.Bought >= FewestBought).ToList();
            if (cards.Count == 0) continue;

            var mean = cards.Average(card => card.Lift);
            foreach (var card in cards.OrderByDescending(card => card.Lift))
            {
                output.WriteLine(FormattableString.Invariant($"{card.Id,-14}{price.Key,5}{card.Bought,8}{card.With.Value,6:0%}")
                    + FormattableString.Invariant($"{card.Without.Value,13:0%}{card.Lift * 100,6:+0;-0;0}")
                    + FormattableString.Invariant($"{card.Margin * 100,8:±0}{(card.Lift - mean) * 100,16:+0;-0;0}"));
            }
        }

        Odds Compare(string card)
        {
            var (taken, passed, bought) = (new Share(), new Share(), 0);
            foreach (var (choice, isWon) in choices.Where(entry => entry.Choice.Considered.Contains(card)))
            {
                // Each offer counts as much on either side as if the dice had been even.
                double count = choice.Considered.Count;
                if (choice.Taken == card) (taken, bought) = (taken.Add(isWon, count), bought + 1);
                else passed = passed.Add(isWon, count / (count - 1));
            }

            return new Odds(card, bought, taken, passed);
        }
    }

    sealed record Odds(string Id, int Bought, Share With, Share Without)
    {
        public double Lift => With.Value - Without.Value;
        public double Margin => StandardErrors * Math.Sqrt(With.Variance + Without.Variance);
    }

    /// <summary>The weighted share of matches that were won.</summary>
    readonly record struct Share(double Won, double Weight, double Squares)
    {
        public double Value => Weight > 0 ? Won / Weight : 0;
        public double Variance => Weight > 0 ? Value * (1 - Value) * Squares / (Weight * Weight) : 0;

        public Share Add(bool isWon, double weight) => new(Won + (isWon ? weight : 0), Weight + weight, Squares + weight * weight);
    }
}
