/*
 * Exercises the badge for cards that can be upgraded, which needs a won chapter, enough coins and
 * enough shards together. Each test sets chapter and coins, runs the world once and only then
 * starts counting OnUpgradeAvailabilityChanged, so the preparation isn't counted. Shards then
 * arrive by play or by a merged save, and another run lets the badge catch up.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Features.CardUpgrades;

namespace Brimvale.Collection.Tests;

public sealed class UpgradeBadgeTests
{
    /// <summary>
    /// Ten shards are there in each row, so chapter and coins decide: the first row lacks the
    /// chapter, the second the coins.
    /// </summary>
    [Theory]
    [InlineData(0, 500, false)]
    [InlineData(1, 10, false)]
    [InlineData(1, 500, true)]
    public void ACardCountsOnceItsChapterIsWonAndItsCoinsAreThere(int chaptersWon, int coins, bool shows)
    {
        using var game = new TestGame().SavesLoaded();
        var badges = game.Get<ICardUpgradeNotificationsService>();
        game.Get<IMainChapterService>().SetTopCompletedChapter(chaptersWon);
        game.Get<ICoinsService>().SetAmount(coins);
        game.World.Run(0.1f);
        var told = 0;
        badges.OnUpgradeAvailabilityChanged += () => told++;

        // Ten separate additions before the next run must raise the event just once. It is raised
        // even when the badge stays dark, so a listener has to ask for the state and not take the
        // event for a yes.
        for (var shard = 0; shard < 10; shard++) game.Get<ICardUpgradeService>().GetServiceItem("cm_edge")!.AddShards(1);
        game.World.Run(0.1f);

        Assert.Equal((1, shows, shows), (told, badges.HasCanUpgradeNotification(), badges.HasCanUpgradeCurrentHeroCardsNotification()));
    }

    [Fact]
    public void ShardsFromAnotherDeviceLightIt()
    {
        using var game = new TestGame().SavesLoaded();
        game.Get<IMainChapterService>().SetTopCompletedChapter(2);
        game.Get<ICoinsService>().SetAmount(500);
        game.World.Run(0.1f);
        var told = 0;
        game.Get<ICardUpgradeNotificationsService>().OnUpgradeAvailabilityChanged += () => told++;

        var repository = game.Get<IDataHandler>().GetRepositories().Single(known => known.GetDataToSave() is CardUpgradeDatas);
        var merged = (CardUpgradeDatas)repository.GetDataToSave();
        // MergeWith changes the repository's data in place, and OnDataFound then hands it back as
        // loaded data. The shards come in this way without AddShards, and the badge must notice
        // them all the same.
        merged.MergeWith(new CardUpgradeDatas { CardUpgrades = [new() { DefinitionId = "cm_edge", ShardsAmount = 10 }] });
        repository.OnDataFound(merged);
        game.World.Run(0.1f);

        Assert.Equal((1, true), (told, game.Get<ICardUpgradeNotificationsService>().HasCanUpgradeNotification()));
    }
}
