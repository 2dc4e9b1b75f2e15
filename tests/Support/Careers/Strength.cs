using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Templates;
using Brimvale.Features.Cheats;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Testing;

/// <summary>How many times stronger than at the start the equipped hero is, and why.</summary>
/// <remarks>It counts attack and health only; <see cref="ByFirstTries"/> has passives, skills and the other stats too.</remarks>
public static class Strength
{
    /// <summary>What a deck at level 0, 3, 6 and 9 was measured to be worth.</summary>
    static readonly double[] DeckWorth = [1, 1.12, 1.25, 1.45];

    public static Dictionary<string, double> Of(TestGame game)
    {
        var hero = game.Get<IHeroesService>().GetHeroServiceItem(game.Get<IMainChapterService>().GetEquippedHeroId())!;
        Dictionary<string, double> factors = new() { ["hero level"] = hero.GetLevel() };
        using var stats = new MetaStatsContainer();
        var plain = hero.GetDefinition().GetBaseStats(deckbuilding: false);
        var first = Math.Sqrt((double)(plain.Attack * plain.Health));
        var before = first;
        Add("level, perks", hero.GetHeroMetaStatsProvider());
        Add("stars", game.Get<IBlueStarsPowerService>().GetMetaStatsProvider());
        Add("gear", game.Get<IGearService>().GetMetaStatsProvider());
        Add("pets", game.Get<IPetsService>().MetaStatsProvider);
        stats.RegisterProvider(game.Get<PlannedGrowth>());

        var thirds = game.Get<ICardUpgradeService>().GetUnlockedItems().Average(card => card.Level) / 3;
        var step = Math.Min((int)thirds, DeckWorth.Length - 2);
        factors["cards"] = double.Lerp(DeckWorth[step], DeckWorth[step + 1], thirds - step);
        factors["stats"] = Now() / first * factors["cards"];
        return factors;

        void Add(string name, IMetaStatsProvider provider)
        {
            stats.RegisterProvider(provider);
            (factors[name], before) = (Now() / before, Now());
        }

        double Now()
        {
            var battle = stats.CreateRuntimeStatsContainer();
            return Math.Sqrt((double)(battle[SA.Attack] * battle[SA.Health]));
        }
    }

    /// <summary>
    /// Strength against the plan, told by the first tries at chapters from the tenth on. The planned hero wins a third of them, and a
    /// tenth more strength doubles the odds.
    /// </summary>
    public static double ByFirstTries(int won, int lost) => Math.Pow(1.1, Math.Log2(2 * (won + 0.5) / (lost + 0.5)));

    /// <summary>The strength that each of these chapters assumes.</summary>
    public static Dictionary<int, double> Planned(IEnumerable<int> chapters, ContentCatalog? content = null)
    {
        using var game = new TestGame(content: content).SavesLoaded();
        return chapters.ToDictionary(chapter => chapter, chapter =>
        {
            game.Get<PlannedGrowth>().SetSaveToPlanBefore(chapter);
            return Of(game)["stats"];
        });
    }
}
