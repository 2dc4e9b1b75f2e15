/*
 * Plays through hero levels, talents, tree perks, unlocking and hero tokens in a test game with
 * its own small content. The added hero Twin is built on Yasuhiro but starts locked; its talents
 * and tree node change Evasion by 3, 7 and 20, numbers whose sums tell which of them count.
 * Several tests attach a stats container first and change the hero afterwards, so they also check
 * that changes are passed on. The test framework creates the class anew for each test case, so a
 * game isn't shared.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Storage;

namespace Brimvale.Collection.Tests;

public sealed class HeroTests : IDisposable
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.hero_purchase;

    // A second hero, locked, with two talents and a tree.
    static readonly ContentCatalog TwoHeroes = ContentCatalog.Of(ContentFolder.Locate()).With("data/heroes/heroes.json", """
        [
          { "type": "HeroesConfig", "id": "heroes", "_maxHeroLevel": 60 },
          { "type": "HeroDefinitionProvider", "id": "roster", "_heroDefinitions": ["Yasuhiro", "Twin"] },
          {
            "type": "HeroDefinition", "id": "Twin", "basedOn": "Yasuhiro", "_isUnlockedByDefault": false, "_diamondsValue": 300,
            "_talents": ["sharp", "tough"], "_treePerks": ["node"]
          },
          { "type": "HeroTalentDefinition", "id": "sharp", "MetaStatsBonus": { "_modifiers": ["Evasion Flat 3"] } },
          { "type": "HeroTalentDefinition", "id": "tough", "MetaStatsBonus": { "_modifiers": ["Evasion Flat 7"] } },
          { "type": "TalentTreePerkDefinition", "id": "node", "_level": 3, "MetaStatsBonus": { "_modifiers": ["Evasion Flat 20"] } }
        ]
        """).With("data/cards/decks.json", """
        [
          { "type": "HeroDecksConfig", "id": "decks", "_revampHeroDecksConfig": "all", "_commonSkillCardReferences": ["cm_change"] },
          { "type": "GameModeHeroDeckConfig", "id": "all", "_heroDecksConfigs": ["first", "second"] },
          { "type": "HeroDeckConfig", "id": "first", "_heroDefinitionId": "Yasuhiro", "_heroSkillCardReferences": ["ya_twin"] },
          { "type": "HeroDeckConfig", "id": "second", "_heroDefinitionId": "Twin", "_heroSkillCardReferences": ["ya_step"] }
        ]
        """);

    readonly TestGame _game = new TestGame(content: TwoHeroes).SavesLoaded();

    IHeroServiceItem Yasuhiro => _game.Get<IHeroesService>().GetHeroServiceItem("Yasuhiro")!;
    IHeroServiceItem Twin => _game.Get<IHeroesService>().GetHeroServiceItem("Twin")!;
    IHeroTokensService Tokens => _game.Get<IHeroTokensService>();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1, 100, 10, 2)]
    [InlineData(2, 116.7, 11.7, 2.4)]
    [InlineData(10, 446.6, 44.7, 10.3)]
    public void AHeroGrowsWithHisLevel(int level, double health, double attack, double defense)
    {
        var stats = Follow(Yasuhiro.GetHeroMetaStatsProvider());
        Yasuhiro.SetLevel(level);
        Assert.Equal(health, (float)stats[SA.Health], 0.1);
        Assert.Equal(attack, (float)stats[SA.Attack], 0.1);
        Assert.Equal(defense, (float)stats[SA.Defense], 0.1);
    }

    /// <summary>
    /// The step from level 1 costs 70 tokens and 6 cards, so 69 tokens or 5 cards are one short and
    /// nothing is taken. Level 60 is the highest, where no wealth buys another.
    /// </summary>
    [Theory]
    [InlineData(1, 75, 7, true, 5, 1)]
    [InlineData(1, 69, 7, false, 69, 7)]
    [InlineData(1, 75, 5, false, 75, 5)]
    [InlineData(60, int.MaxValue, int.MaxValue, false, int.MaxValue, int.MaxValue)]
    public void ALevelTakesBothPricesOrNeither(int level, int tokens, int cards, bool isBought, int tokensLeft, int cardsLeft)
    {
        Yasuhiro.SetLevel(level);
        Yasuhiro.SetHeroCards(cards);
        Tokens.SetAmount(tokens);
        PurchaseResult? result = null;
        Yasuhiro.TryPurchaseLevelUp(outcome => result = outcome, Placement);
        // Refusals are reported too; a callback that never came would leave the result null and
        // fail here.
        Assert.Equal((isBought, isBought ? level + 1 : level), (result!.HasSucceeded, Yasuhiro.GetLevel()));
        Assert.Equal((tokensLeft, cardsLeft), (Tokens.GetAmount(), Yasuhiro.GetHeroCardsAmount()));
    }

    [Fact]
    public void OnlyTheEquippedTalentCountsAndTheFirstIsEquippedByItself()
    {
        var stats = Follow(Twin.GetHeroMetaStatsProvider());
        var (sharp, tough) = (Twin.GetPerks()[0], Twin.GetPerks()[1]);
        sharp.AcquirePerk();
        tough.AcquirePerk();
        // The first talent was equipped on being acquired, while the second waits: 3, not 3 + 7.
        Assert.Equal(3, (float)stats[SA.Evasion]);
        tough.EquipPerk();
        Assert.Equal(7, (float)stats[SA.Evasion]);
        tough.ForgetPerk();
        // Forgetting the equipped talent doesn't put the other one back.
        Assert.Equal(0, (float)stats[SA.Evasion]);
        // The demo counts both talents and the node whether owned or not: 3 + 7 + 20 = 30.
        Assert.Equal(30, (float)Follow(Twin.GetHeroDemoMetaStatsProvider())[SA.Evasion]);
    }

    [Fact]
    public void OfTwoTalentsThatDevicesHaveEquippedOneCounts()
    {
        IHeroPerkServiceItem[] talents = [Twin.GetPerks()[0], Twin.GetPerks()[1]];
        foreach (var talent in talents) talent.AcquirePerk();
        // One step lets the game write its save, which is then edited so that both talents are
        // marked as equipped.
        _game.World.Step(0.02f);
        var documents = _game.Get<IStoredSettings>();
        documents.SetString("HeroesData", documents.GetString("HeroesData").Replace("\"IsEquipped\":false", "\"IsEquipped\":true"));
        _game.Get<IDataHandler>().LoadAllData();

        Assert.Equal(3, (float)Follow(Twin.GetHeroMetaStatsProvider())[SA.Evasion]);
        // The other mark must not resurface: unequipping the one talent that counts has to leave
        // none equipped.
        Assert.Single(talents, talent => talent.IsEquipped()).UnequipPerk();
        Assert.DoesNotContain(talents, talent => talent.IsEquipped());
    }

    [Fact]
    public void AHeroBonusNeedsItsLevelAndThenStrengthensEveryHero()
    {
        var stats = Follow(Twin.GetHeroMetaStatsProvider());
        var bonus = Yasuhiro.GetPerks().Single(perk => perk.GetPerkDefinition() is IHeroBonusDefinition);
        List<RewardPurchaseResult> results = [];
        Tokens.SetAmount(2000);
        bonus.TryPurchase(results.Add, Placement);
        Yasuhiro.SetLevel(10);
        bonus.TryPurchase(results.Add, Placement);
        bonus.TryPurchase(results.Add, Placement);
        // The first try fails for want of level, the second buys, and the third finds the bonus
        // already owned. A refusal carries no rewards.
        Assert.Equal([(false, 0), (true, 1), (false, 0)], results.Select(result => (result.HasSucceeded, result.Rewards.Count)));
        // One purchase costs 1000, and Twin's 10 attack rises by 5% although the bonus belongs to
        // Yasuhiro.
        Assert.Equal((1000, 10.5f), (Tokens.GetAmount(), (float)stats[SA.Attack]));
    }

    [Fact]
    public void ATreeNodeOpensAtItsLevelAndCostsThatLevelsPrice()
    {
        var stats = Follow(Twin.GetHeroMetaStatsProvider());
        var node = Assert.Single(Twin.GetTreePerks());
        Assert.Equal(TreePerkStatus.Locked, node.Status);
        Twin.SetLevel(3);
        Tokens.SetAmount(260);
        node.TryPurchase(null, Placement);
        // The node costs 250, the price of level 3, so 10 of the 260 tokens are left.
        Assert.Equal((TreePerkStatus.Acquired, 10, 20f), (node.Status, Tokens.GetAmount(), (float)stats[SA.Evasion]));
    }

    /// <summary>
    /// Twin is worth 300 diamonds, and 40 cards take 40 off, which leaves 260. With 300 cards
    /// nothing is missing, yet one diamond is still charged.
    /// </summary>
    [Theory]
    [InlineData(40, 259, false)]
    [InlineData(40, 260, true)]
    [InlineData(300, 1, true)]
    public void DiamondsPayForTheMissingUnlockCards(int cards, long diamonds, bool isBought)
    {
        var wallet = _game.Get<IDiamondsService>();
        wallet.SetAmount(diamonds);
        Twin.SetHeroUnlockCardsAmount(cards);
        Twin.TryPurchaseHeroForDiamonds(null, Placement);
        Assert.Equal(isBought ? (true, 0, 0) : (false, cards, diamonds),
            (Twin.IsUnlocked(), Twin.GetHeroUnlockCardsAmount(), wallet.GetAmount()));
    }

    [Fact]
    public void TokensReportEachChangeAndStopAtZero()
    {
        List<int> changes = [];
        Tokens.OnAmountChanged += changes.Add;
        Tokens.AddAmount(250);
        Tokens.SetAmount(250);
        Tokens.SubtractAmount(2000);
        // Setting the same amount reports nothing, and the subtraction reports the 250 really
        // taken, not the 2000 asked for.
        Assert.Equal([250, -250], changes);
    }

    /// <summary>
    /// The container stays registered with the provider, so values read from the result later
    /// include changes made after this call.
    /// </summary>
    static RuntimeStatsContainer Follow(IMetaStatsProvider provider)
    {
        var container = new MetaStatsContainer();
        container.RegisterProvider(provider);
        return container.GetRuntimeStatsContainer();
    }
}
