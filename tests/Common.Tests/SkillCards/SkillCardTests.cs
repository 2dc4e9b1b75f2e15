/*
 * Checks the pricing of skill cards, the way upgrade stars map to levels, and the picker that
 * tracks acquired cards. Cards are either built directly or loaded from JSON through the Card
 * helper, which also gives them the id the picker reports.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Tests;

public sealed class SkillCardTests
{
    /// <summary>
    /// The fields are JSON members without outer braces, and a caller that passes its own replaces
    /// the default price.
    /// </summary>
    static SkillBase Card(string id, string fields = """ "price": 0 """)
    {
        var card = DesignerData.Load<SkillBase>($""" "rarityData": "Common", {fields} """);
        card.SetDefinitionId(id);
        return card;
    }

    /// <summary>
    /// The rows fit price × (1 + picks × (growth − 1)), rounded down to a multiple of five: 120 at
    /// 1.4 gives 168, so 165, then 216, so 215.
    /// </summary>
    [Theory]
    [InlineData(50, 1.4f, 50, 70, 90)]
    [InlineData(120, 1.4f, 120, 165, 215)]
    [InlineData(160, 1.8f, 160, 285, 415)]
    [InlineData(45, 1.3f, 45, 55, 70)]
    [InlineData(40, 1f, 40, 40, 40)]
    public void PricesRiseInStepsOfFiveUntilTheLastPick(int price, float growth, int first, int second, int third)
    {
        var card = new SkillBase { price = price, pricePerLevelMultiplier = growth, hasLimitedActivations = true, maxActivationsCount = 3 };
        // Index 3 lies past the three allowed activations and repeats the last price.
        Assert.Equal([first, second, third, third], Enumerable.Range(0, 4).Select(card.GetPrice));
        // The potential price adds only the rise of later picks over the first: 50 + 20 + 40 = 110
        // in the first row.
        Assert.Equal(first + (second - first) + (third - first), card.GetPotentialPrice());
    }

    [Fact]
    public void StarsSpreadOverTheLevelsAndAddUp()
    {
        var upgrades = Card("edge", """
            "Upgrades": {
              "_bonusLevelMetaStats": [{}, {}, {}, {}, {}, {}, {}, {}, {}, {}],
              "_starsLevelMetaStats": [
                { "_modifiers": ["Attack Flat 1"] }, { "_modifiers": ["Attack Flat 2"] }, { "_modifiers": ["Attack Flat 4"] }],
              "_cardUpgradeModifierLevels": [
                { "StarLevel": 1, "Type": "PriceFlatAdd", "Value": 5 }, { "StarLevel": 1, "Type": "ActivationAdd", "Value": 1 },
                { "StarLevel": 2, "Type": "PriceFlatAdd", "Value": 5 }, { "StarLevel": 3, "Type": "PriceFlatAdd", "Value": 5 }]
            }
            """).Upgrades;
        // Three stars over ten levels fall at 10/3, 20/3 and 10, rounded to 3, 7 and 10.
        Assert.Equal([3, 7, 10], upgrades.StarsRequiredLevels);
        // Level 7 reaches two of the three star levels, so the modifier worth 4 is left out.
        Assert.Equal([1, 2], upgrades.GenerateLevelStatsModifiers(7, "edge", [3, 7, 10]).Select(bonus => (int)bonus.Modifier.Value));
        // Values of one type accumulate up to the given star: 5 + 5, without the activation bonus
        // or star 3.
        Assert.Equal(10, upgrades.GetModifierTypeValueAtLevel(CardModifierType.PriceFlatAdd, 2));
    }

    [Fact]
    public void PicksAddLevelsOrTurns()
    {
        const string lastsOneTurn = """ "_isTemporary": true, "_duration": 1 """;
        var (edge, haste, rage) = (Card("edge"), Card("haste", lastsOneTurn), Card("rage", lastsOneTurn));
        var picker = new SkillCardPicker();
        foreach (var card in new[] { haste, edge, rage, edge, haste, rage }) picker.AcquireSkill(card);
        Assert.Equal(["edge", "haste", "rage"], picker.GetAcquiredSkillCardIds());
        Assert.Equal((2, 1), (picker.GetSkillActivationCount(edge), picker.GetSkillActivationCount(haste)));

        // The second pick of a one-turn card lengthened it to two turns instead of raising its
        // count, so nothing expires yet.
        Assert.Empty(picker.ReduceTempSkillsDuration());
        Assert.Equal(["rage", "haste"], picker.ReduceTempSkillsDuration());

        // One revoke more than edge has activations, which must pass without an exception.
        for (var i = 0; i < 3; i++) picker.RevokeSkill(edge);
        Assert.Empty(picker.GetAcquiredSkillCardIds());
    }
}
