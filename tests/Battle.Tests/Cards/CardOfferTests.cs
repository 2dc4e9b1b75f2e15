/*
 * Checks the offers of skill cards: their size, prices and variety, and the sets that can be taken
 * all at once. Some tests go through PlayerSkills as a battle does, while others build a generator
 * or strategy directly over a small pool of named cards. All draw from the random source of the
 * one arena, so rules about chance are checked over many draws.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Cards;

namespace Brimvale.Battle.Tests;

public sealed class CardOfferTests : IDisposable
{
    readonly CardTable _table = new();

    IRandom Random => _table.Arena.World.Random;

    public void Dispose() => _table.Dispose();

    [Theory]
    [InlineData(0, false)]
    [InlineData(60, false)]
    [InlineData(250, false)]
    [InlineData(900, false)]
    [InlineData(0, true)]
    [InlineData(250, true)]
    public void EveryOfferHoldsDifferentCardsAndOneThatCanBePaid(int balls, bool newDecks)
    {
        var (config, skills) = (_table.Arena.Config, _table.Skills);
        config.NewDecksConfig.IsEnabled = config.NewDeckTweaksConfig.UseNewDecksCardSelection = newDecks;
        // The purse is filled before the picker is set up, so that the picker starts from this
        // amount.
        skills.ExperienceBalls = balls;
        skills.InitializeSkillCardPicker(_table.Cards);

        for (var i = 0; i < 300; i++)
        {
            var offer = skills.GetSkillSelectionData();
            Assert.Distinct(offer.Skills);
            // Only an empty purse may shorten an offer, and then to no fewer than two.
            Assert.InRange(offer.Skills.Count, balls == 0 ? 2 : 3, 3);
            Assert.Contains(offer.Skills, skills.IsSkillCardAffordable);
            if (offer.IsSelectingAllSkillsForRv) Assert.All(offer.Skills, card => Assert.True(skills.IsSkillCardAffordable(card)));
        }
    }

    /// <summary>
    /// The first deck has three cards but gives one. The second gives its three at either purse, so
    /// a rich player still gets cheap cards when nothing else is left.
    /// </summary>
    [Theory]
    [InlineData("cm_blood cm_guard ya_parry", 100, 1)]
    [InlineData("cm_edge cm_eye ya_twin", 100, 3)]
    [InlineData("cm_edge cm_eye ya_twin", 900, 3)]
    [InlineData("he_rice", 100, 0)]
    public void ADefenceCardComesAloneAndADryDeckGivesAShortOffer(string deck, int balls, int size) =>
        Assert.Equal(size, Legacy(deck, balls).GetSelectingSkills(false).Count);

    [Theory]
    [InlineData(300, 50)]
    [InlineData(600, 200)]
    public void ARichPlayerIsNotOfferedCheapCards(int balls, int leastPrice)
    {
        var generator = Legacy("cm_eye cm_change cm_edge cm_cruel ya_flurry ya_mark ya_spirit", balls);
        var prices = Enumerable.Range(0, 100).SelectMany(_ => generator.GetSelectingSkills(false)).Select(generator.GetSkillCardPrice);
        // Prices are gathered over a hundred offers, so a cheap card that slips in only now and
        // then is still likely to be caught.
        Assert.True(prices.Min() >= leastPrice);
    }

    [Fact]
    public void TakeAllIsOfferedUntilItWasTakenTwice()
    {
        int Offers() => Enumerable.Range(0, 200).Count(_ => _table.Skills.IsSelectingAllSkillsForRV());

        _table.Skills.BuySkills(new BuySkillsData([], 0, IsGetAllForRV: true));
        // After one taking, 200 tries must succeed 40 to 80 times, a chance of roughly 20 to 40
        // percent; after the second, not once.
        Assert.InRange(Offers(), 40, 80);
        _table.Skills.BuySkills(new BuySkillsData([], 0, IsGetAllForRV: true));
        Assert.Equal(0, Offers());
    }

    [Fact]
    public void TheOldTakeAllSetGoesByCategoryThenRarity() => Assert.Equal(_table.Deck("ya_mercy cm_edge cm_cruel"),
        Legacy("cm_feet cm_cruel cm_gate cm_eye cm_edge ya_spirit ya_mercy", 250).GetSelectingSkills(true));

    [Fact]
    public void ANewDeckRerollShowsOtherCardsWhileThereAreAny()
    {
        var shown = _table.Deck("cm_edge cm_eye ya_twin");
        // The shown cards are handed to the generator as those to avoid.
        List<ISkillCardDefinition> Reroll(string deck) =>
            new SkillCardSelectionGeneratorNewDecks(Pool(deck, 200), [], shown, new LegacyTakeAllStrategy(Random), Random, new MemoryLog())
                .GetSelectingSkills(false);

        Assert.Empty(Reroll("cm_edge cm_eye ya_twin cm_cruel ya_step cm_blood").Intersect(shown));
        // Just one card is new here, so it must lead, and two already shown fill the offer.
        Assert.True(Reroll("cm_edge cm_eye ya_twin cm_cruel") is [var first, _, _] && first == _table["cm_cruel"]);
    }

    [Fact]
    public void TheNewTakeAllSetIsThreeEpicsOrAFamily()
    {
        var context = new TakeAllContext(Pool("cm_edge cm_feet ya_riposte cm_again ya_mark ya_spirit ya_flurry", 350));
        // Tuple parts are evaluated from left to right, so kind is set by the call before it is
        // read. Grouping by kind then lets each sort of set be checked apart.
        var sets = Enumerable.Range(0, 50)
            .Select(_ => (Cards: new NewDecksTakeAllStrategy(Random).GetSkillsForTakeAll(context, out var kind), Kind: kind!))
            .ToLookup(set => set.Kind, set => set.Cards);

        // Both kinds have to turn up within fifty draws, and no third.
        Assert.Equal(["PickAllGold", "Synergy_Dodge"], sets.Select(set => set.Key).Order());
        Assert.All(sets["PickAllGold"], cards => Assert.Empty(_table.Deck("ya_mark ya_spirit ya_flurry").Except(cards)));
        // The two cards of the family come first, in this order, and an epic fills the third
        // place.
        Assert.All(sets["Synergy_Dodge"], cards => Assert.Equal(_table.Deck("cm_feet ya_riposte"), cards[..2]));
        Assert.All(sets["Synergy_Dodge"], cards => Assert.Equal(SkillRarityType.Epic, cards[2].GetRarityData().GetRarityType()));
    }

    SkillCardPool Pool(string deck, int balls)
    {
        // Set here as well as in the pool's own function, so that both sources of the balance
        // agree.
        _table.Skills.ExperienceBalls = balls;
        return new SkillCardPool(_table.Handler, _table.Hero, () => balls, _table.Deck(deck));
    }

    SkillCardSelectionGenerator Legacy(string deck, int balls) => new(Pool(deck, balls), new LegacyTakeAllStrategy(Random), Random);
}
