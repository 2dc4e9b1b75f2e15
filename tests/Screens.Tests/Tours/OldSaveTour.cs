/*
 * Shows what a player with an old save is told after the move to the new game, in three pages.
 * `ShowSummary` fills the migration service first, then opens the panel on it.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.Migration;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;

namespace Brimvale.Screens.Tests.Tours;

public sealed class OldSaveTour : Tour
{
    public override Stop[] Stops => [new("moved", Before: ShowSummary), new("joined", "next"), new("gifts", "next")];

    static void ShowSummary(TestGame game)
    {
        var (migration, rewards) = (game.Get<IMigrationService>(), game.Get<IRewardsService>());
        // Skips the first hero defined and adds the second and third.
        foreach (var hero in game.Get<IHeroesService>().GetHeroDefinitions().Skip(1).Take(2)) migration.AddHero(hero.GetDefinitionId());
        migration.AddReward(rewards.CreateDiamondsReward(400));
        migration.AddReward(rewards.CreateHeroTokensReward(800));
        migration.SetDiamonds(100);
        // `ClearUnclaimedRewards` is handed over, not called: what was added above must still be
        // there when the panel shows it.
        game.Get<IPanelService>().Open<IUIRevampMigrationPanel>(new UIRevampMigrationPanelData(migration.ClearUnclaimedRewards));
    }
}
