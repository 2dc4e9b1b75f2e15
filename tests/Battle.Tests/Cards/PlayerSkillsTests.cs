/*
 * Checks on a CardTable how balls are collected and spent, which cards are offered at what price,
 * and what picks do to the hero's stats. A table is set up with a stat string, a card level or a
 * health scaler, then cards go through table.Skills, table.Pick or table.Handler, and exact values
 * are read back. Each test makes and disposes its own table, so neither picks nor balls carry
 * over.
 */
using Brimvale.Common.SkillCards;

namespace Brimvale.Battle.Tests;

public sealed class PlayerSkillsTests
{
    /// <summary>
    /// Fractions are kept between calls: 0.4 and 2.7 make 3.1 and so 3 balls, where dropping each
    /// fraction would give 2. The last case adds up to more than an int can hold and must stop at
    /// int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData(1, 0.5f, 0.5f)]
    [InlineData(3, 0.4f, 2.7f)]
    [InlineData(int.MaxValue, 2e9f, 3e10f)]
    public void BallsAddUpWithTheirFractions(int expected, float first, float second)
    {
        using var table = new CardTable();
        table.Skills.CollectBallValue(first);
        table.Skills.CollectBallValue(second);
        Assert.Equal(expected, table.Skills.ExperienceBalls);
    }

    [Fact]
    public void RerollsAreFreeThenDearerUntilTheNextPurchase()
    {
        using var table = new CardTable("FreeSkillReroll 2");
        var skills = table.Skills;
        // The five rerolls below cost 0 + 0 + 10 + 20 + 35 = 65, so 5 balls remain and the next
        // one is out of reach.
        skills.ExperienceBalls = 70;
        List<int> costs = [];
        while (skills.IsRerollAffordable())
        {
            costs.Add(skills.GetRerollCost());
            skills.RerollSkills(isRerollForRV: false);
        }

        Assert.Equal([0, 0, 10, 20, 35], costs);
        Assert.Throws<InvalidOperationException>(() => skills.RerollSkills(isRerollForRV: false));
        // This kind of reroll goes through without enough balls and leaves the 5 untouched. It
        // still counts: five paid or free ones and this one make 6, while the one that threw is
        // left out.
        skills.RerollSkills(isRerollForRV: true);
        // Even a purchase of no cards brings the cost back to 10, the first paid step, but does
        // not renew the two free rerolls.
        skills.BuySkills(new BuySkillsData([], 0, IsExtraSelection: true));
        Assert.Equal((5, 10, 6), (skills.ExperienceBalls, skills.GetRerollCost(), table.Arena.Statistics.SkillsRerolledCount));
    }

    [Fact]
    public void APickTwiceChargeDoublesOnlyTheFirstCard()
    {
        using var table = new CardTable("SkillPickTwiceCharges 1");
        table.Skills.ExperienceBalls = 100;
        table.Skills.BuySkills(new BuySkillsData(table.Deck("cm_edge cm_eye"), 95));
        table.Pick("cm_eye");

        // Attack 14 is 10 plus twice 2 for the doubled cm_edge. The charge is then spent, so both
        // picks of cm_eye count once. Doubled picks are counted as purchases: 2 + 1 + 1 = 4.
        Assert.Equal((14, 30, 5), (table.Hero.Value(SA.Attack), table.Hero.Value(SA.CritChance), table.Hero.Value(SA.CurrentBalls)));
        Assert.Equal(4, table.Arena.Statistics.SkillsPurchased);
    }

    /// <summary>
    /// A discount of 33 leaves 33.5 of 50 and 46.9 of 70, and the prices 30 and 45 are those
    /// rounded down to a multiple of five. A discount above 100 ends at zero, not below.
    /// </summary>
    [Theory]
    [InlineData("", 0, 50, 70)]
    [InlineData("SkillDiscount 33", 0, 30, 45)]
    [InlineData("SkillDiscount 150", 0, 0, 0)]
    [InlineData("", 6, 45, 60)]
    public void PricesRiseWithPicksAndFallWithDiscountsAndStars(string stats, int level, int first, int second)
    {
        using var table = new CardTable(stats, cardLevel: level);
        Assert.Equal(first, table.Skills.GetSkillCardPrice(table["cm_edge"]));
        table.Pick("cm_edge");
        Assert.Equal(second, table.Skills.GetSkillCardPrice(table["cm_edge"]));
    }

    /// <summary>
    /// The pairs mark limits: after three picks ya_step is gone at level 8 but still offered at
    /// level 9, and he_rice is offered below 60% health, not at exactly 60%.
    /// </summary>
    [Theory]
    [InlineData("cm_cornered", "cm_cornered", 0, 1f, false)]
    [InlineData("ya_step", "ya_step ya_step ya_step", 8, 1f, false)]
    [InlineData("ya_step", "ya_step ya_step ya_step", 9, 1f, true)]
    [InlineData("ya_kunai", "", 0, 1f, false)]
    [InlineData("ya_blast", "ya_riposte", 0, 1f, false)]
    [InlineData("ya_mirror", "", 0, 1f, false)]
    [InlineData("he_rice", "", 0, 0.6f, false)]
    [InlineData("he_rice", "", 0, 0.59f, true)]
    public void ACardIsOnlyOfferedWhileItIsOfUse(string card, string picked, int level, float health, bool isOffered)
    {
        using var table = new CardTable(cardLevel: level);
        table.Pick(picked);
        table.WoundTo(health);
        Assert.Equal(isOffered, table.Skills.GetSkillSelectionData().AllAvailableSkills.Contains(table[card]));
    }

    [Fact]
    public void StarsStrengthenEveryPickButThresholdsAndPassivesComeOnce()
    {
        using var table = new CardTable(cardLevel: 9);
        // Wounded first, so that the healing cards picked next have health to restore.
        table.WoundTo(0.1f);
        table.Pick("cm_edge cm_edge ya_mercy ya_mercy cm_change he_rice cm_breather");
        // Asks for the passives again after two picks of ya_mercy. Only one marker may exist in
        // the end.
        table.Handler.RespawnPassivesFromAcquiredCards(table.Hero);

        // Attack is 10 plus 3 for each cm_edge, where the other tests without stars get 2.
        // SamuraiFinisher stays at 1 although its card was picked twice.
        Assert.Equal((16, 1, 36),
            (table.Hero.Value(SA.Attack), table.Hero.Value(SA.SamuraiFinisher),
                table.Hero.Value(SA.SamuraiFinisherKillEnemyBelowHPPercent)));
        Assert.Equal((40, 62), (table.Skills.ExperienceBalls, table.Hero.Health()));
        Assert.Single(table.Hero.GetComponentsInChildren<SkillCardPassiveSourceMarker>());
    }

    [Fact]
    public void FlatDefenceGrowsWithTheChapterAndGoesWithItsCard()
    {
        using var table = new CardTable(healthScaler: 3);
        var card = table.Add(new AttributeSkillCard { MetaStatsBonus = new([new(SA.Defense, 10)]) });
        table.Pick($"{card.Id} {card.Id} cm_edge");
        // The hero's own 2 plus two picks of 10, each multiplied by the scaler of 3.
        Assert.Equal(62, table.Hero.Value(SA.Defense));

        // One id takes away both picks of the card. Ids must match whole: "cm" is only the
        // beginning of cm_edge, whose 2 attack stays.
        table.Handler.RemoveSkillsStatModifiers([card.Id, "cm"]);
        Assert.Equal((2, 12), (table.Hero.Value(SA.Defense), table.Hero.Value(SA.Attack)));
    }

    [Fact]
    public void ACardForSummonsIsOfferedWhenOneOfThemIsHurtAndHealsThemAll()
    {
        using var table = new CardTable();
        var card = table.Add(new HealTargetsSkillCard { HealPercent = 30 });
        var summons = new Summons([table.Arena.Enemy("Health 100").GetAttackable(), table.Arena.Enemy("Health 100").GetAttackable()]);
        // Without a provider the hero is the one to heal, and he is unhurt.
        Assert.False(table.Handler.CanActivate(table.Hero, card));

        table.Hero.HealTargetsProvider = summons;
        // Both summons are now at 65, which is not yet hurt enough. The first reaches 50 below,
        // and then the card heals both by 30, including the one at 65.
        summons.Targets.ForEach(summon => summon.AdjustCurrentHealthSilently(-35));
        Assert.False(table.Handler.CanActivate(table.Hero, card));

        summons.Targets[0].AdjustCurrentHealthSilently(-15);
        table.Pick(card.Id);
        Assert.Equal([80, 95], summons.Targets.Select(summon => (int)summon.GetHealth()));
    }

    [Fact]
    public void ALeagueCardBuysAsManyActionsAsCanBePaidAndCanBeTakenBack()
    {
        using var table = new CardTable("Fury 5, XPOnStart 13");
        var opponent = table.Arena.Enemy();
        table.Handler.InitializeForPantheon(table.Hero, opponent);
        var card = table.Add(new PantheonAttributeSkillCardWithVariablePrice
        {
            PantheonMetaStatsBonus = new([new(SA.Attack, -4, StatModType.Flat, default, applyOnOpponent: true)]),
            PriceMultiplierStatAttribute = SA.Fury,
            PriceLimiterStatAttribute = SA.XPOnStart,
            ActionsToApplyStatAttribute = SA.XPBoost,
            price = 128,
        });

        // 12 balls pay for 3 actions, so 4 each. A fourth would make 16, more than the 13 of
        // XPOnStart.
        Assert.Equal(12, table.Handler.GetPantheonPrice(card));
        table.Pick(card.Id);
        // The modifier is marked for the opponent, so it is the opponent's attack that falls from
        // 10 to 6, once and not once per action.
        Assert.Equal((3, 6), (opponent.Value(SA.XPBoost), opponent.Value(SA.Attack)));
        table.Handler.Deactivate(table.Hero, card);
        Assert.Equal((10, 0), (opponent.Value(SA.Attack), table.Battle.GetSkillActivationCount(card)));
    }

    sealed record Summons(List<AttackableBehaviour> Targets) : ITargetsProvider
    {
        /// <summary>
        /// Hands out the same list the test holds, so wounds dealt in the test are seen by the
        /// card.
        /// </summary>
        public List<AttackableBehaviour> GetTargets() => Targets;
    }
}
