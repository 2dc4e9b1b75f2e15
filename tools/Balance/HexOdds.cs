using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Templates;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>Compares hex cards: how often those who had bought one won, next to the other cards of its price.</summary>
public static class HexOdds
{
    const int FewestMatches = 10;

    public static void Print(IReadOnlyCollection<LeagueResult> results, ContentCatalog content, TextWriter output)
    {
        using var game = new TestGame(content: content);
        var sides = results.SelectMany(result => (IEnumerable<(string[] Cards, bool IsWon)>)
            [(result.Cards.Split(' '), result.IsWon), (result.OpponentsCards.Split(' '), !result.IsWon)]).ToList();
        output.WriteLine("\nhex card      price  bought   won  over its price");
        foreach (var price in game.Get<DefinitionLibrary>().All<PantheonAttributeSkillCard>().Where(card => card.Id.StartsWith("hx_"))
            .GroupBy(card => card.GetPantheonPrice()).OrderBy(group => group.Key))
        {
            var cards = price.Select(card => (card.Id, Wins: GetWins(card.Id))).Where(card => card.Wins.Count >= FewestMatches).ToList();
            if (cards.Count == 0) continue;

            var mean = cards.Average(card => Share(card.Wins));
            foreach (var (id, wins) in cards.OrderByDescending(card => Share(card.Wins)))
                output.WriteLine(FormattableString.Invariant(
                    $"{id,-14}{price.Key,5}{wins.Count,8}{Share(wins),6:0%}{(Share(wins) - mean) * 100,16:+0;-0;0}"));
        }

        List<bool> GetWins(string card) => sides.FindAll(side => side.Cards.Contains(card)).ConvertAll(side => side.IsWon);
    }

    static double Share(List<bool> wins) => wins.Average(isWon => isWon ? 1d : 0);
}
