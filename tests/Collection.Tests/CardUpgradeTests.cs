/*
 * Follows cards from their texts through upgrades to saving and merging. Text tests ask
 * ISkillCardService for an item of a card at a given level and compare its description; upgrade
 * tests change shards and coins through the game's services and look at the resulting deck items.
 * The data tests merge two documents first and then hand the result to a repository, since only
 * what the repository reports afterwards counts. Card fetches a real definition from the library,
 * and Stranger builds one that the collection doesn't know.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Features.CardUpgrades;
using Brimvale.Features.Heroes;
using static Brimvale.Common.SkillCards.ISkillCardServiceItem;

namespace Brimvale.Collection.Tests;

public sealed class CardUpgradeTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    ISkillCardService Items => _game.Get<ISkillCardService>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The number shown comes from the level passed in, not from the player's collection: cm_edge
    /// reads 20% at level 0 and 30% at level 9.
    /// </summary>
    [Theory]
    [InlineData("cm_edge", 0, "Attack +20%.")]
    [InlineData("cm_edge", 9, "Attack +30%.")]
    [InlineData("cm_cruel", 3, "Critical damage +48%.")]
    [InlineData("cm_cornered", 0, "Attack +45% while below 50% health.")]
    [InlineData("ya_mark", 3, "Mark: sure crits, 24% doubled; heals 3% of the damage.")]
    [InlineData("ya_kunai", 0, "+2 kunai when you strike back.")]
    [InlineData("he_bath", 9, "Heals 75% of your health.")]
    public void TextsShowTheNumbersOfTheCardsLevel(string id, int level, string text) =>
        Assert.Equal(text, Items.GetServiceItem(Card(id), level).GetDescription(DescriptionType.Full, null, 1));

    [Fact]
    public void EveryCardReadsInEveryLanguage()
    {
        var localization = _game.Get<ILocalizationService>();
        // Undefined is an enum value but no language to read in, so it is left out.
        foreach (var language in Enum.GetValues<LanguageCode>().Except([LanguageCode.Undefined]))
        {
            localization.SetCurrentLanguageCode(language);
            foreach (var card in _game.Get<DefinitionLibrary>().All<SkillBase>())
            {
                var text = Items.GetServiceItem(card, 0).GetDescription(DescriptionType.Full, null, 1);
                // Catches three kinds of broken text: a raw "card." key, a brace left from an
                // unfilled placeholder, and a lone zero. "+0%" fails, while "10", "0.5" and "2.0"
                // pass because the zero there has a digit or a point next to it.
                Assert.DoesNotMatch(@"card\.|[{}]|(?<![\d.])0(?![\d.])", $"{card.GetName(localization)} {text}");
            }
        }

        _game.ThrowOnErrors();
    }

    [Theory]
    [InlineData(0.04f, "+0.04")]
    [InlineData(2.5f, "+2.5")]
    [InlineData(1500f, "+1.5K")]
    public void SmallValuesKeepTheirDecimals(float value, string text)
    {
        // With "{0}" as its whole text, the card's description is nothing but the formatted value.
        var card = Stranger(new MetaStatsBonus([new(SA.XPBoost, value, StatModType.Flat, StatValueFormatType.PlusFlat)], "{0}"));
        Assert.Equal(text, Items.GetServiceItem(card, 0).GetDescription(DescriptionType.Main, null, 1));
    }

    [Fact]
    public void TheFirstUpgradeOfAHerosCardIsReadOnItAndOnlyWhatItChangesIsColoured()
    {
        // The stats of level 0 serve as the base for comparison when the text of level 1 is
        // generated. The 22% differs from them and is wrapped in a colour tag; the 8% must follow
        // without one. The pattern accepts any colour.
        var before = Items.GetServiceItem(Card("ya_flurry"), 0).GetStatsDictionaryForCurrentLevel(includeMainStats: true);
        Assert.Matches(@"^<color=#\w+>\+22%</color> chance of 4 strikes or more, \+8% of 5",
            Items.GetServiceItem(Card("ya_flurry"), 1).GetDescription(DescriptionType.Main, before, 1));
    }

    [Fact]
    public void ACardThatTheCollectionLacksIsLeftOutOfTheDeck()
    {
        var items = Items.GetMainChapterDeckSkillCardItemsDictionary([Stranger(new()), Card("cm_edge")]);
        Assert.Equal(["cm_edge"], items.Keys);
        // A card outside the collection is skipped with a logged error instead of an exception,
        // and the rest of the deck is still built.
        Assert.Contains("No card upgrade service item found for stranger", _game.Log.Errors);
    }

    [Fact]
    public void ShardsBuyLevelsUpToTheLastAndBattlesPlayThem()
    {
        var upgrades = _game.Get<ICardUpgradeService>();
        // The event handler and the purchase callback both write to these captured counters, so
        // successes and refusals are counted separately.
        var (card, bought, refused) = (upgrades.GetServiceItem("cm_edge")!, 0, 0);
        upgrades.OnCardUpgraded += () => bought++;
        Assert.False(upgrades.HasAnyCardToUpgrade());
        Assert.Equal(1074, card.GetMissingShardsForMaxLevel());

        // That is 26 more than the 1074 needed for the last level, and those 26 must be left over
        // at the end.
        card.AddShards(1100);
        _game.Get<ICoinsService>().SetAmount(18600);
        // With enough shards in hand for all its levels, the card is no longer offered as loot,
        // even before a level is bought.
        Assert.DoesNotContain(card, upgrades.GetLootableItems());
        // One attempt more than there are levels to buy: 15 succeed and the sixteenth is refused.
        // The 15 levels cost 18575 coins, which leaves 25 of the 18600.
        for (var i = 0; i < 16; i++) card.TryLevelUp(result => refused += result.HasSucceeded ? 0 : 1, default);

        Assert.Equal((15, 1, 26), (bought, refused, card.ShardsAmount));
        Assert.Equal(25, _game.Get<ICoinsService>().GetAmount());
        Assert.Equal(3, Items.GetMainChapterDeckSkillCardItemsDictionary([card.CardDefinition])["cm_edge"].GetStarLevel());
        // The bought levels count in the main chapters only; the same card enters the pantheon
        // deck at star level 0.
        Assert.Equal(0, Items.GetPantheonDeckSkillCardItemsDictionary([card.CardDefinition])["cm_edge"].GetStarLevel());
    }

    [Fact]
    public void AnUltimateCardThatAnotherDeviceHasLearnedJoinsTheCollection()
    {
        var repository = _game.Get<IDataHandler>().GetRepositories().Single(known => known.GetDataToSave() is HeroesData);
        var merged = (HeroesData)repository.GetDataToSave();
        var hero = merged.Heroes.Single(hero => hero.IsUnlocked);
        // Carries the id and definition of the hero already in the save, so the merge can treat
        // both as one hero and add the perk to it.
        var other = new HeroData(hero.Id, hero.DefinitionId, isUnlocked: true, level: 1)
        {
            Perks = [new() { PerkId = "yasuhiro-fifth-ring", IsEquipped = true }],
        };

        merged.MergeWith(new HeroesData { Heroes = [other] });
        // Feeds the merged document back as if it had just been loaded. The ultimate card must
        // then join the collection without any perk being acquired in this game.
        repository.OnDataFound(merged);

        Assert.Contains(_game.Get<ICardUpgradeService>().GetUnlockedItems(), card => card.DefinitionId == "ya_fifth");
    }

    [Fact]
    public void MergedAndRetiredEntriesKeepTheHigherLevel()
    {
        static CardUpgradeData Entry(string id, int level, int shards) => new() { DefinitionId = id, Level = level, ShardsAmount = shards };

        // At equal levels the larger number of shards wins (1 and 7 give 7). Otherwise the higher
        // level brings its own shards: b ends at level 6 with 2, not 9.
        var own = new CardUpgradeDatas { CardUpgrades = [Entry("a", 5, 1), Entry("b", 5, 9), Entry("ND Defense 50%", 3, 10)] };
        own.MergeWith(new CardUpgradeDatas { CardUpgrades = [Entry("a", 5, 7), Entry("b", 6, 2), Entry("ND Defense 1", 3, 40)] });
        var saves = InMemoryDataHandler.Create(new() { [nameof(CardUpgradeDatas)] = new NewtonsoftJsonSerializer().Serialize(own) });
        // The repository is created on the handler before LoadAllData runs, so that the serialized
        // document reaches it on load.
        var repository = new CardUpgradeRepository(saves, new CardUpgradeDatas());
        saves.LoadAllData();

        string[] ids = ["a", "b", "ND Defense 50%", "ND Defense 1"];
        // Both "ND Defense" entries come through the merge but end as one: "ND Defense 50%"
        // answers with level 3 and the larger 40 shards, and the other id reads as empty.
        Assert.Equal([(5, 7), (6, 2), (3, 40), (0, 0)], ids.Select(id => (repository.GetLevel(id), repository.GetShardsAmount(id))));
    }

    SkillBase Card(string id) => _game.Get<DefinitionLibrary>().Get<SkillBase>(id);

    /// <summary>
    /// Borrows the rarity data of cm_edge to be complete enough for a description. The id
    /// "stranger" is what the error about a missing item names.
    /// </summary>
    AttributeSkillCard Stranger(MetaStatsBonus bonus)
    {
        var card = new AttributeSkillCard { MetaStatsBonus = bonus, rarityData = Card("cm_edge").rarityData };
        card.SetDefinitionId("stranger");
        return card;
    }
}
