/*
 * Turns a line of a live offer, an item name with a quantity, into a reward definition. The
 * definition keeps only the quantity and, for jokers, their type; the reward itself is made by the
 * rewards service out of the container that GetReward is given. Joker rewards don't derive from
 * LiveReward, since their amount also depends on how far the player has come.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Features.BulkSale;
using Zarnok.Live.Offers;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>The items that a live offer can hold, by the names that its document gives them.</summary>
public static class LiveRewardFactory
{
    /// <summary>
    /// The names must match exactly, including case. A line without an item and one with an unknown
    /// name both give null, which the caller has to handle.
    /// </summary>
    public static IRewardDefinition? CreateLiveReward(ItemToQuantity line) => line.item?.name switch
    {
        "Diamond" => new DiamondLiveReward(line.quantity),
        "SkeletonKey" => new CharmKeyLiveReward(line.quantity),
        "EverStone" => new EverStonesLiveReward(line.quantity),
        "SStone" => new SStoneLiveReward(line.quantity),
        "RandomHeroCard" => new RandomHeroCardLiveReward(line.quantity),
        "HeroTokenFtue" => new FtueHeroTokensLiveReward(line.quantity),
        "RareJokerFtue" => new FtueJokerLiveReward(line.quantity, JokerType.Rare),
        "EpicJokerFtue" => new FtueJokerLiveReward(line.quantity, JokerType.Epic),
        "HeroJokerFtue" => new FtueJokerLiveReward(line.quantity, JokerType.Hero),
        _ => null,
    };
}

abstract class LiveReward(Func<IRewardsService, IReward> create) : IRewardDefinition
{
    /// <summary>
    /// As an iterator it resolves the service and makes the reward only when the result is
    /// enumerated, and again at each new enumeration.
    /// </summary>
    public IEnumerable<IReward> GetReward(Container container)
    {
        yield return create(container.Resolve<IRewardsService>());
    }
}

sealed class DiamondLiveReward(int amount) : LiveReward(rewards => rewards.CreateDiamondsReward(amount));

sealed class CharmKeyLiveReward(int amount) : LiveReward(rewards => rewards.CreateCharmKeysReward(amount));

sealed class EverStonesLiveReward(int amount) : LiveReward(rewards => rewards.CreateEverStonesReward(amount));

sealed class SStoneLiveReward(int amount) : LiveReward(rewards => rewards.CreateSGearTokensReward(amount));

sealed class RandomHeroCardLiveReward(int amount) : LiveReward(rewards => rewards.CreateRandomHeroCardsReward(amount));

sealed class FtueHeroTokensLiveReward(int amountFtue) : LiveReward(rewards => rewards.CreateHeroTokensReward(amountFtue));

/// <summary>A player who has come far needs more jokers for a level, and gets more.</summary>
sealed class FtueJokerLiveReward(int amountFtue, JokerType jokerType) : IRewardDefinition
{
    public IEnumerable<IReward> GetReward(Container container)
    {
        var chaptersWon = container.Resolve<IMainChapterService>().GetTopCompletedChapter();
        // A long lets the product exceed the int range without wrapping, and the conversion then
        // caps it: 2,000,000,000 times 2 is 4,000,000,000 and gives 2,147,483,647.
        long factor = container.Resolve<BulkSaleConfigContainer>().GetJokerMultiplier(jokerType, chaptersWon);
        yield return container.Resolve<IRewardsService>().CreateJokersReward(jokerType, int.CreateSaturating(amountFtue * factor));
    }
}
