/*
 * Checks what card packs contain, what odds are announced for them and how the balance sheets feed
 * both. A pack's definition rolls its content when NewPack asks for the reward, and Claim then
 * hands that content out. The odds come from a separate calculator, so the tests compare its rows
 * with packs that were really rolled. Both depend on the player's state, such as cards, hero
 * levels and stars, which is why that state is set before a pack is made and, in the long run of
 * packs, put back after each one.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Data;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.RewardPacks;

namespace Brimvale.Rewards.Tests;

public sealed class PackRollTests : IDisposable
{
    /// <summary>
    /// The parser is given this heading row in front of the test's own rows.
    /// </summary>
    const string DropSheetHeader = "Min % of Required Duplicates,Max % of Required Duplicates,Coins Per Duplicate";

    readonly TestGame _game = new TestGame().SavesLoaded();

    IRewardsService Rewards => _game.Get<IRewardsService>();
    List<ICardUpgradeServiceItem> Cards => _game.Get<ICardUpgradeService>().GetUnlockedItems();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("a-paper-pack", 0.224f)]
    [InlineData("a-velvet-pack", 0.1f)]
    public void TheOddsAgreeWithWhatComes(string id, float shareOfBetterPacks)
    {
        const int Packs = 1200, StarsWithGearAndPets = 200;
        // The stars are set before the odds are calculated, so that the odds and the rolled packs
        // belong to the same player state.
        _game.Get<IBlueStarsService>().SetAmount(StarsWithGearAndPets);
        var calculator = _game.Get<PackCardDropRatesCalculator>();
        var odds = calculator.CalculateDropRates(Pack(id));
        var (contents, better) = (new List<List<IAmountRewardInfo>>(), 0);
        for (var i = 0; i < Packs; i++)
        {
            var pack = NewPack(id);
            // A history with more than one distinct entry means that the pack turned into another
            // kind on the way.
            if (pack.GetPackUpgradeHistory().Distinct().Count() > 1) better++;
            // The odds asked for a rolled pack must be those of its definition and must not give
            // away the content. The first 20 packs are enough for this.
            if (i < 20) Assert.Equal(odds, calculator.CalculateDropRates((PackCardRewardData)pack.GetPreview()));
            Claim(pack);
            contents.Add([.. pack.GetNestedPreviews().Cast<IAmountRewardInfo>()]);
            // Claimed shards and hero cards are taken away again. Otherwise the collection would
            // fill up over 1200 packs and later rolls would no longer match the odds calculated at
            // the start.
            foreach (var card in Cards.Where(card => card.ShardsAmount > 0)) card.SubtractShards(card.ShardsAmount);
            foreach (var hero in _game.Get<IHeroesService>().GetHeroServiceItems()) hero.SetHeroCards(0);
        }

        // The tolerances leave room for chance. Over 1200 packs a share near one half has a
        // standard deviation of about 0.014, so 0.045 is roughly three of them.
        Assert.Equal(shareOfBetterPacks, (float)better / Packs, 0.04f);
        Assert.Equal(contents.SelectMany(content => content).Select(KindOf).ToHashSet(), odds.Select(row => row.RewardType).ToHashSet());
        foreach (var row in odds)
        {
            // The range is text such as x20-36. The first character is cut off, and a range
            // without a dash gives one number that serves as both bounds.
            var bounds = row.AmountRange[1..].Split('-').Select(int.Parse).ToList();
            var drops = contents.ConvertAll(content => content.FindAll(item => KindOf(item) == row.RewardType));
            var isCards = row.RewardType == ERewardType.SpecificCardUpgradeShard;
            // For cards the range counts the different cards in a pack, so a pack agrees with the
            // row if it has at least the lower number. For other kinds one item is enough, and the
            // range limits its amount.
            Assert.Equal(row.NumericProbability, (float)drops.Count(drop => drop.Count >= (isCards ? bounds[0] : 1)) / Packs, 0.045f);
            if (!isCards) Assert.All(drops.SelectMany(drop => drop), item => Assert.InRange((int)item.GetAmount(), bounds[0], bounds[^1]));
        }

        // A pack's designs are all for one slot; its odds just say designs.
        static ERewardType KindOf(IRewardInfo item) =>
            item.GetRewardType() is var kind && kind == ERewardType.RandomSpecificDesigns ? ERewardType.RandomDesigns : kind;
    }

    [Fact]
    public void ASavedPackOpensAsWhatItHadBecome()
    {
        // Packs are rolled only until one is worth more than 50 diamonds, and First throws if none
        // of the 100 is.
        var pack = Enumerable.Range(0, 100).Select(_ => NewPack("a-paper-pack")).First(one => one.GetDiamondsValue() > 50);
        var json = _game.Get<IJsonSerializer>();

        var again = json.Deserialize<IReward>(json.Serialize(pack))!;

        Assert.Equal(json.Serialize(pack), json.Serialize(again));
        Assert.Equal(pack.GetPackUpgradeHistory(), again.GetPackUpgradeHistory());
        Assert.Contains(Claim(again), info => info is ISpecificCardUpgradeRewardInfo);
        // Only the pack read back is claimed, so rolling and saving the others must not count as
        // opening.
        Assert.Equal(1, _game.Get<IRewardPacksService>().GetTotalOpenedPacks());
    }

    [Fact]
    public void AFullCollectionGetsCoinsInPlaceOfCards()
    {
        Cards.ForEach(card => card.AddShards(card.GetMissingShardsForMaxLevel()));

        var content = Claim(NewPack("a-gilded-pack"));

        Assert.DoesNotContain(content, info => info is ISpecificCardUpgradeRewardInfo);
        Assert.InRange((int)((IAmountRewardInfo)content[0]).GetAmount(), 3000, 4999);
        Assert.Equal("x3000-4999", _game.Get<PackCardDropRatesCalculator>().CalculateDropRates(Pack("a-gilded-pack"))[0].AmountRange);
    }

    [Fact]
    public void ThePackWithTheLastShardIsWorthNoLessThanTheNext()
    {
        // Only the first card still lacks a shard. The pack must bring it and must also hold at
        // least 3000 coins, the same lower bound that the test above expects once the collection
        // is full.
        foreach (var (index, card) in Cards.Index()) card.AddShards(card.GetMissingShardsForMaxLevel() - (index == 0 ? 1 : 0));

        var content = Claim(NewPack("a-paper-pack"));

        Assert.Contains(content, info => info is ISpecificCardUpgradeRewardInfo);
        var coins = content.OfType<IAmountRewardInfo>().First(info => info.GetRewardType() == ERewardType.Coins);
        Assert.InRange((int)coins.GetAmount(), 3000, 5100);
    }

    [Fact]
    public void HeroTokensInPacksAreWorthHavingOnceThereAreNoShards()
    {
        _game.Get<IHeroesService>().GetHeroServiceItems()[0].SetLevel(32);
        Assert.Equal("x20-36", Tokens());

        Cards.ForEach(card => card.AddShards(card.GetMissingShardsForMaxLevel()));
        // The bounds 20 and 36 are now read as thousandths: 20 times 232.1 is 4642, and 36 times
        // 232.1 is 8355.6, shown as 8356.
        Assert.Equal("x4642-8356", Tokens());          // so many thousandths of the next level's 232,100

        string Tokens() => _game.Get<PackCardDropRatesCalculator>().CalculateDropRates(Pack("a-velvet-pack"))
            .First(row => row.RewardType == ERewardType.HeroTokens).AmountRange;
    }

    [Theory]
    [InlineData(5, 5)]
    [InlineData(9, 6)]
    public void ShardsThatACardCannotTakeGoToOthersAndNoneVanishWhileThereIsRoom(int amount, int arrived)
    {
        var cards = Cards;
        // Three cards have room for 2 shards each, 6 in all, and the rest are full. Of 5 shards
        // all arrive and one place stays open; of 9 only 6 can. The named card is filled in both
        // cases.
        foreach (var (i, card) in cards.Index()) card.AddShards(card.GetMissingShardsForMaxLevel() - (i < 3 ? 2 : 0));

        var granted = Claim(Rewards.CreateSpecificCardUpgradeReward(cards[0].CardDefinition, amount));

        Assert.Equal(arrived, granted.Sum(info => (int)((IAmountRewardInfo)info).GetAmount()));
        Assert.Equal(6 - arrived, cards.Sum(card => card.GetMissingShardsForMaxLevel()));
        Assert.Equal(0, cards[0].GetMissingShardsForMaxLevel());
    }

    [Fact]
    public void TheNewDecksHaveTheUsualTablesUntilTheyGetTheirOwn()
    {
        var packs = _game.Get<IRewardPacksService>();
        var usual = (packs.GetDropAmountRatioBounds(1, bonus: 0, isUnique: true), packs.GetCoinPerDuplicate(1, unique: true));
        // The new decks are switched on before they have a table, so the answers must stay as they
        // were. Only the sheet parsed below brings in the 77.
        _game.Get<GameConfig>().NewDecksConfig.IsEnabled = true;
        Assert.Equal(usual, (packs.GetDropAmountRatioBounds(1, bonus: 0, isUnique: true), packs.GetCoinPerDuplicate(1, unique: true)));

        _game.Get<RewardPacksConfig>().ParseCardDropCsv($"{DropSheetHeader}\n10,20,77", unique: true, newDecks: true, _game.Log);
        Assert.Equal(77, packs.GetCoinPerDuplicate(1, unique: true));
    }

    [Fact]
    public void AGuildsPerkAddsToAPacksCoins()
    {
        var roll = _game.Get<Container>().Create<PackCardRoll>(Answering.As<IGuildPerksService>((_, _) => 50f));
        var table = Pack("a-paper-pack").GetRewardInfos(useNewDeck: false);
        var (plain, raised) = (_game.Get<PackCardRoll>().GetCoinBounds(table, null), roll.GetCoinBounds(table, null));

        Assert.Equal(plain.Max * 1.5, raised.Max, tolerance: 1);
        var coins = (IAmountRewardInfo)roll.Roll(table, null)[^1].GetPreview();
        Assert.InRange((int)coins.GetAmount(), raised.Min, raised.Max);
    }

    [Fact]
    public void TheBalanceSheetsAreRead()
    {
        var config = _game.Get<RewardPacksConfig>();
        // With a bonus of 5, the 10% becomes 0.15, and the upper bound is 0.24, one point short of
        // 20 plus 5. The 2.5 coins are read as 2. The two incomplete rows must not count: asking
        // for 8, beyond the sheet's rows, still gives 2 and not the 3 of the last row.
        config.ParseCardDropCsv($"{DropSheetHeader}\n10%,20%,2.5\n1,2,x\n,,3", unique: true, newDecks: false, _game.Log);
        Pack("a-paper-pack").ParseRewardsNewDeckCsv("Unlocked Card Count,Min Picked Card Type,Maximum Picked Card Type\n0,2,7", _game.Log);

        Assert.Equal((0.15f, 0.24f), _game.Get<IRewardPacksService>().GetDropAmountRatioBounds(1, bonus: 5, isUnique: true));
        Assert.Equal(2, _game.Get<IRewardPacksService>().GetCoinPerDuplicate(8, unique: true));
        Assert.Equal(7, Assert.Single(Pack("a-paper-pack").GetRewardInfos(useNewDeck: true)).MaxPickedCardType);
    }

    static List<IRewardInfo> Claim(IReward reward) => reward.Claim(default, default);

    PackCardRewardDefinition Pack(string id) => _game.Get<DefinitionLibrary>().Get<PackCardRewardDefinition>(id);

    /// <summary>
    /// Each call rolls anew, so two packs of one id can differ. Single throws if the definition
    /// does not give exactly one reward.
    /// </summary>
    IReward NewPack(string id) => Pack(id).GetReward(_game.Get<Container>()).Single();
}
