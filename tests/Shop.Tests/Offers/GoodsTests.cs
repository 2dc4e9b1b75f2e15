/*
 * Collects what the game sells or keeps in its save and holds it against what the player can use
 * or has grown to. Two tests gather goods and then give the player nearly everything: one gathers
 * them again afterwards, the other judges rewards that were made before. Another compares the
 * packs of charm keys with what a full line-up takes. The last one reads saved amounts through
 * SavedTokens before and after a restart in the shared folder.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brimvale.Common.Data;
using Brimvale.Common.GiftCards;
using Brimvale.Common.Offers;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Shop;
using Brimvale.Common.Time;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Funds;
using Brimvale.Features.LimitedTimeOffers;
using static Brimvale.Common.Rewards.ERewardType;

namespace Brimvale.Shop.Tests;

/// <summary>All that is sold, whatever sells it: it must be of use to the buyer, and worth what such prizes are worth by now.</summary>
public sealed partial class GoodsTests : IDisposable
{
    /// <summary>Nobody ever has enough of these. Any other kind says by itself when nothing can use it.</summary>
    static readonly ERewardType[] AlwaysOfUse =
        [Coins, Diamonds, RareChestKeys, EpicChestKeys, SChestKeys, SpecificGear, SpiritStones, EverStones, RewardPackCards];

    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void WhoeverHasEverythingIsSoldNothingThatNothingCanUse()
    {
        using var game = OfferGame.Start(chaptersWon: 100);
        // Shows first that these two kinds are on sale while they are still of use; if they were
        // missing from the start, the second check would prove nothing about them.
        var sold = Sold();
        Assert.Contains(SpecificJokerType, sold);
        Assert.Contains(HeroTokens, sold);

        game.GiveEverything();
        Assert.Equal([], Sold().Except(AlwaysOfUse));

        // Reads the services anew on each call, so the second call sees what they offer to a
        // player who has everything.
        HashSet<ERewardType> Sold()
        {
            // Puts up each configured offer until the next midnight. An offer that is refused is
            // passed over, as the result is not looked at.
            foreach (var entry in game.Get<DefinitionLibrary>().Get<LimitedTimeOffersConfig>().GetOffersWithWeights())
                game.Get<ILimitedTimeOffersService>().TryAddOffer(entry.OfferConfig, game.Get<IDateTimeService>().Today.AddDays(1));
            IEnumerable<IOfferServiceItem> offers =
                [.. game.Daily(), .. game.Once(), .. game.Get<ILimitedOneTimeOffersService>().GetOffers()];
            var goods = offers.SelectMany(offer => OfferContents.Of(offer).Rewards).ToList();
            // One set of bulk sale items need not show each kind it can hold, so 40 sets are
            // gathered.
            for (var roll = 0; roll < 40; roll++)
            {
                game.Get<IBulkSaleService>().CreateNewBulkSaleItems();
                goods.AddRange(game.Get<IBulkSaleService>().GetBulkSaleItems().Select(item => item.GetReward()));
            }
            return [.. goods.Select(reward => reward.GetPreview().GetRewardType())];
        }
    }

    /// <summary>A season pass, a fund or a gift card is paid for before its rewards come, so it can't leave any out.</summary>
    [Fact]
    public void NoPaidTrackHoldsWhatAPlayerOfHalfAYearCannotUse()
    {
        using var game = OfferGame.Start(chaptersWon: 250);
        var (container, season) = (game.Get<Container>(), game.Get<ISeasonPassConfig>());
        // These queries run only when the list below is built, so nothing is generated yet.
        var ofPasses = from number in Enumerable.Range(1, 4)
                       let table = season.GetSeasonRewardsData(number)
                       from level in Enumerable.Range(1, table.GetLevelsCount())
                       select table.GetReward(SeasonPassTier.PremiumTier1, level, container);
        var ofFunds = from fund in game.Get<DefinitionLibrary>().Get<FundsConfig>().FundConfigs
                      from track in fund.StageConfigs.SelectMany(stage => stage.TrackConfigs)
                      where track.IAPProductDefinition != null
                      from reward in track._rewardsPerLevel
                      select reward.GenerateReward(container);
        var ofGiftCards = game.Get<IGiftCardsService>().AllGiftCards
            .SelectMany(card => card.GetImmediateRewards().Concat(card.GetDailyRewards(tryStackUnclaimedDays: false)));
        // Builds the rewards now, before the player is given everything, as a buyer would have
        // paid for them earlier. OfType also drops the nulls of levels without a reward.
        List<IReward> paid = [.. ofPasses.Concat(ofFunds).Concat(ofGiftCards).OfType<IReward>()];
        // An almost empty list would pass the last check without testing anything.
        Assert.InRange(paid.Count, 200, int.MaxValue);

        game.GiveAllCardsAndCharms();
        Assert.Equal([], paid.Where(reward => !reward.IsOfUse()).Select(reward => reward.GetPreview().GetRewardType()));
    }

    [Fact]
    public void NoPackHoldsMoreCharmKeysThanTheTroopsOfALineUpTake()
    {
        using var game = OfferGame.Start();
        var troops = game.Get<IPantheonUnitsService>();
        // A slot without a cost counts as 0, and the first unit stands for the others. With slots
        // at none, 10 and 20 keys a troop takes 30, and a line-up of five could take 150, the most
        // a pack may then hold.
        var keysOfATroop = troops.AllUnits[0].AllModifierSlots.Sum(slot => (long)(slot.UnlockCostInfo?.GetRequiredAmount() ?? 0));
        var packs = game.Get<ISkeletonKeysShopService>().SkeletonKeysShopServiceItems.SelectMany(pack => pack.GetRewards().Amounts());
        Assert.All(packs, pack => Assert.InRange(pack.Item2, 1, troops.AllSlots.Count * keysOfATroop));
    }

    /// <summary>Whatever a feature keeps in the save, a day after its player's hero has become forty times as dear.</summary>
    [Fact]
    public void NoSavedPrizeInHeroTokensStaysBehindThePlayer()
    {
        using (var young = OfferGame.Start(_folder.Path, chaptersWon: 40))
        {
            // Proves that the save holds small prizes to begin with. It also fails if the pattern
            // finds nothing, which the check on the later game would let through.
            Assert.Contains(SavedTokens(young), tokens => tokens < 2000);
            young.Hero().SetLevel(40);
            // More than a full day passes, so whatever renews its prizes daily gets the chance to
            // do so before the game is closed.
            young.Skip(hours: 26);
        }

        using var old = OfferGame.Start(_folder.Path, chaptersWon: 40);
        var price = (int)old.Hero().GetHeroTokensCostInfoForCurrentLevel().GetRequiredAmount();
        // Each saved prize must be worth at least a hundredth of the hero's next level: at a price
        // of 50,000 that is 500 tokens. The division drops the remainder.
        Assert.All(SavedTokens(old), tokens => Assert.InRange(tokens, price / 100, int.MaxValue));
    }

    /// <summary>
    /// Searches the text of the whole save rather than asking single features, so a prize is found
    /// whichever feature keeps it. An amount beyond the range of an int would throw here.
    /// </summary>
    static List<int> SavedTokens(TestGame game) => [.. SavedHeroTokens().Matches(game.Get<IDataHandler>().SerializeDataToJson())
        .Select(saved => int.Parse(saved.Groups[1].Value, CultureInfo.InvariantCulture))];

    /// <summary>
    /// The backslashes before the quotes match JSON that is stored as a string inside other JSON.
    /// The amount must stand right before the reward type, and that must end the object, so a
    /// change in the order of the fields would hide prizes from this pattern.
    /// </summary>
    [GeneratedRegex("""Amount\\":(\d+),\\"RewardType\\":7\}""")]
    private static partial Regex SavedHeroTokens();
}
