/*
 * Raises a different card to its top level on each of two open machines, syncs them in turn, and
 * checks that the blue stars of both add up and give the matching player level.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>One player's level on two machines that are both in use.</summary>
public sealed class SharedLevelTests(ServerFixture server) : IClassFixture<ServerFixture>, IDisposable
{
    readonly Machine _desk = new Machine(server.Host).Start(chaptersWon: 5);

    public void Dispose() => _desk.Dispose();

    [Fact]
    public void CardsThatGrewApartBothCountForTheLevel()
    {
        _desk.Sync();
        using var laptop = _desk.Sibling().Start();
        laptop.Sync();

        // The two amounts can be added because the cards are different and the laptop hasn't heard
        // of the desk's stars yet.
        var stars = FinishCard(_desk, index: 0) + FinishCard(laptop, index: 1);
        _desk.Sync();
        // The laptop syncs last, so it is the one that has to join its own stars with those the
        // desk has already sent.
        laptop.Sync();

        var levels = laptop.Get<IPlayerLevelService>();
        Assert.Equal((stars, levels.GetLevelFromStars(stars)), (laptop.Get<IBlueStarsService>().GetAmount(), levels.GetPlayerLevel()));
        laptop.Game.ThrowOnErrors();
    }

    /// <returns>The stars that it gave.</returns>
    static long FinishCard(Machine machine, int index)
    {
        machine.Game.World.MakeCurrent();
        // Enough coins to pay for the levels. If a level could not be bought, the loop below would
        // not end.
        machine.Coins.AddAmount(1_000_000);
        var (card, stars) = (machine.Get<ICardUpgradeService>().GetUnlockedItems()[index], machine.Get<IBlueStarsService>());
        while (!card.IsMaxLevel())
        {
            // The reward is read before levelling up, since it belongs to the level that the card
            // is about to leave.
            stars.AddAmount(card.GetBlueStarRewardAtLevel(card.Level));
            card.AddShards(1000);
            card.TryLevelUp(null, default(EAnalyticsPlacementType));
        }

        // This is the whole balance, which equals what the card gave as long as the machine had no
        // stars before.
        return stars.GetAmount();
    }
}
