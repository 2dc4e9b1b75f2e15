/*
 * Plays scripts of events on a PassiveStage and compares a stat, or the damage dealt, after each
 * event with a row of expected readings. Pick adds the card's modifiers before its passive, to a
 * hero with 100 health and 10 attack unless the row changes them. Most rules are rows of the first
 * two theories; those that need several picks, a look at single hits or a boss have tests of their
 * own. Readings are rounded to two decimals.
 */
using Brimvale.Features.Battle.Passives;

namespace Brimvale.Battle.Tests.Passives;

/// <summary>Each passive is added as a card adds it, to a hero who is already fighting.</summary>
public sealed class PassiveTests
{
    /// <summary>
    /// An empty element adds no behaviour, so in these rows the card brings only stats, and the
    /// hero's own passives must react to them.
    /// </summary>
    const string EveryHerosOwn = "<Object />";
    /// <summary>
    /// Attributes shared by two passives that count attacks: one stat says how many, the other
    /// gives the card its counter.
    /// </summary>
    const string HitCounters = """_rateStat="DodgeEveryXAttacks" _countersStat="CardsStats.SharedCards.LuckyDanceCounters" """;

    /// <summary>
    /// A row holds the passive, its modifiers, the events, the stat to read and one reading per
    /// event. In the first, hurt:50 leaves health at 50, which is not yet below the limit, so
    /// attack stays 10. At 40 it is 12, and at 20 it is 17, because the second boost of 70 percent
    /// replaces the first. Kills add to the base, 11 then 12, whereas turns compound, 11 then 12.1,
    /// and a stunned turn adds nothing.
    /// </summary>
    [Theory]
    [InlineData("<AttackBoostWhenLowHP />",
        "LowHPBoostDamage 20, LowHPBoostHPPercent 50, LowHPSecondBoostDamage 70, LowHPSecondBoostHPPercent 25",
        "hurt:50 hurt:10 hurt:20 heal:20 heal:20", "Attack", "10 12 17 12 10")]
    [InlineData("<DefenseBoostWhenLowHp />", "Defense 0.001, LowHPBoostDefense 100000, LowHPBoostDefenseHPPercent 50",
        "hurt:40 hurt:20 heal:30", "Defense", "0 1 0")]
    [InlineData(
        """<EvasionBoostWhenLowHp _lowHpBoostEvasion="LowHPBoostEvasionFromCard" _lowHpBoostEvasionHpPercentage="HealthPercent" />""",
        "LowHPBoostEvasionFromCard 30, HealthPercent 50", "hurt:60 hurt heal:30", "Evasion", "30 30 0")]
    [InlineData("""<LowHPEvasionChanger LowHPEvasionChangeAttribute="LowHPEvasionCurrent" ActivationHealthPercent="0.3" />""",
        "LowHPEvasionCurrent 25", "hurt:60 hurt:20 hurt heal:30", "Evasion", "0 25 25 0")]
    [InlineData(EveryHerosOwn, "AttackBoostAfterKill 10", "kill kill strike end", "Attack", "11 12 12 10")]
    [InlineData("<AttackBoostAfterTurnPassive />", "AttackBoostAfterTurn 10", "turn turn stun turn end", "Attack", "11 12.1 12.1 12.1 10")]
    [InlineData("<AttackBoostNextRoundPassive />", "AttackBoostInTwoRounds 20", "start end start start end start", "Attack",
        "10 10 12 12 10 10")]
    [InlineData(EveryHerosOwn, "HealOnWaveStart 5", "hurt:8 start start", "CurrentHealth", "92 97 100")]
    [InlineData("<AttacksReceivedPassives />", "DodgeEveryXAttacks 2", "attacked attacked attacked attacked attacked", "CurrentHealth",
        "99 98 98 97 97")]
    [InlineData("<AttacksReceivedPassives />", "SamuraiParryEveryXAttacks 2", "hurt dodge hurt", "SamuraiChanceToBlockAttack", "0 100 0")]
    [InlineData($"""<DodgeEveryXAttacksPassive {HitCounters} _triggerBeforeTakeDamage="true" />""",
        "DodgeEveryXAttacks 3, LuckyDanceCounters 1",
        "hurt hurt dodge hurt hurt hurt", "CurrentHealth", "100 99 99 98 98 97")]
    [InlineData($"<MultiAttackChanceOnDamagePassive {HitCounters} />",
        "DodgeEveryXAttacks 2, LuckyDanceCounters 1, ExtraMultiAttackChanceOnReceiveDamage 5",
        "hurt hurt hurt dodge hurt hurt end", "MultiAttackChance", "0 5 5 5 5 10 0")]
    [InlineData("learning-curve", "ExtraMultiAttackChanceOnWaveEnd 5", "start end start", "MultiAttackChance", "5 5 10")]
    [InlineData("careful-plan", "CarefulPlanAdditionalProjectileCount 2", "hurt dodge dodge turn", "ExtraProjectilesConsumable", "0 2 4 0")]
    [InlineData("deadly-tango", "DeadlyTangoReboundCount 1", "dodge turn", "ConsumableChainCount", "1 0")]
    [InlineData("deadly-tango", "DeadlyTangoAdditionalProjectileCount 2", "dodge", "ExtraProjectilesConsumable", "0")]
    [InlineData("crit-and-run", "CritAndRunAdditionalEvasionChance 5", "crit strike crit dodge", "Evasion", "5 5 10 0")]
    [InlineData("crowd-pleaser", "CrowdPleaserAdditionalCritPerEnemy 2", "hurt spawn kill", "CritChance", "2 4 4")]
    [InlineData("find-weakness", "FindWeaknessMinDistance 2, FindWeaknessMaxDistance 6, FindWeaknessMaxAdditionalCrit 30",
        "hurt strike strike", "CritChance", "0 15 15")]
    [InlineData("intro-ballet", "IntroBalletAdditionalEvasionChance 40, IntroBalletHitCount 3",
        "start hurt dodge hurt hurt start hurt hurt",
        "Evasion", "40 40 40 0 0 40 40 40")]
    [InlineData("last-stand", "LastStandHpStep 10, LastStandAdditionalCritPerStep 5", "hurt:30 hurt:5 heal:30", "CritChance", "15 15 0")]
    [InlineData("lucky-dance", "LuckyDanceRate 2, LuckyDanceCounters 1, LuckyDanceHealRatio 5", "hurt:20 hurt:20 hurt:20", "CurrentHealth",
        "100 80 85")]
    [InlineData("life-arrow", "LifeArrowRate 2, LifeArrowCounters 1, LifeArrowHealRatio 5", "hurt:50 turn turn turn", "CurrentHealth",
        "50 55 55 60")]
    [InlineData("survivor-instinct", "SurvivorInstinctAdditionalHp 5", "kill kill end", "Health", "105 110 110")]
    [InlineData("", "", "turn turn start", "AttackCounter", "1 2 2")]
    [InlineData("", "", "hurt dodge hurt start", "SubWaveReceiveAttackCounter", "1 1 2 0")]
    public void AStatFollowsTheEvents(string passive, string card, string events, string stat, string readings)
    {
        using var stage = new PassiveStage();
        // Rows without a passive read counters that the hero keeps with no card at all.
        if (passive != "") stage.Pick(passive, card);

        Assert.Equal(readings, stage.Play(events, () => (float)stage.Hero.GetStat(PassiveStage.Stat(stat))));
    }

    /// <summary>
    /// A plain shot deals 10 and a critical one 15. With CritEveryXAttacks 3 the first attack is
    /// critical and then the fourth, and two more projectiles give 15 + 10 + 10 = 35 in both turns,
    /// since one turn fills the whole cycle. At the wave's start half of the 40 lost health deals
    /// 20, so it is measured before the heal of 10. The enemy stands 4 away, midway between 2 and
    /// 6, so find-weakness gives half of its 40 percent: 12.
    /// </summary>
    [Theory]
    [InlineData("<AttacksCountPassives />", "CritEveryXAttacks 3", "turn turn turn turn", "15 10 10 15")]
    [InlineData("<AttacksCountPassives />", "CritEveryXAttacks 3, ProjectileCount 2", "turn turn", "35 35")]
    [InlineData(EveryHerosOwn, "HealthLostDamageOnWaveStart 50, HealOnWaveStart 10", "start hurt:40 start", "0 0 20")]
    [InlineData("heavy-reload", "HeavyReloadTurnRate 2, HeavyReloadTurnCounters 1, HeavyReloadAdditionalProjectileCount 2",
        "turn turn turn turn turn turn", "30 10 30 10 30 10")]
    [InlineData("gatling-bow", "GatlingBowRate 3, GatlingBowCounters 1, GatlingBowExtraProjectileCount 2, GatlingBowAdditionalCrit 100",
        "turn turn turn turn", "40 10 10 40")]
    [InlineData("sharp-instinct", "SharpInstinctRate 3, SharpInstinctCounters 1", "turn turn turn turn", "15 10 10 15")]
    [InlineData("heroes-dice", "ProjectileCount 3, HeroesDiceDamagePerShot 10", "turn turn", "46 46")]
    [InlineData("""<AdditionalDamageOnProjectile _requiredStat="ExplodeDamage" _damageStat="ExplodeDamage" />""",
        "ProjectileCount 1, ExplodeDamage 50", "turn", "25")]
    [InlineData("crowd-shot", "CrowdShotRate 3, CrowdShotCounters 1, CrowdShotExtraTargetCount 1", "spawn turn turn", "0 20 10")]
    [InlineData("explosive-arrow",
        "ExplosiveArrowRate 2, ExplosiveArrowCounters 1, ExplosiveArrowExplodeDamage 80, ExplosiveArrowExplodeRadius 3",
        "spawn turn turn", "0 16 10")]
    [InlineData("strong-bow", "StrongBowRate 2, StrongBowCounters 1, StrongBowReboundChance 100", "spawn turn turn", "0 30 10")]
    [InlineData("double-strike", "MultiAttackChance 100, DoubleStrikeAdditionalDamage 30", "turn turn", "23 23")]
    [InlineData("double-strike", "TripleAttackChance 100, DoubleStrikeAdditionalDamage 30", "turn", "30")]
    [InlineData("find-weakness", "FindWeaknessMinDistance 2, FindWeaknessMaxDistance 6, FindWeaknessMaxAdditionalDamage 40", "turn", "12")]
    public void TheHeroDealsSoMuchAtEachEvent(string passive, string card, string events, string damages)
    {
        using var stage = new PassiveStage();
        stage.Arena.Config.NewDecksConfig.IsEnabled = true;
        stage.Pick(passive, card);

        // Sums only the hero's hits and then empties the list, so that a reading holds the damage
        // of its own event and not of those before it.
        Assert.Equal(damages, stage.Play(events, () =>
        {
            var dealt = stage.Arena.HitsBy(stage.Hero).Sum(hit => (float)hit.Damage);
            stage.Arena.Hits.Clear();
            return dealt;
        }));
    }

    [Fact]
    public void ABoostPickedAtLowHealthHoldsAtOnce()
    {
        using var stage = new PassiveStage("CurrentHealth 30");
        // Without modifiers this copy boosts nothing; it is there so that the second pick meets a
        // passive already at work.
        stage.Pick("<AttackBoostWhenLowHP />", "");

        stage.Pick("<AttackBoostWhenLowHP />", "LowHPBoostDamage 45, LowHPBoostHPPercent 50");

        // 10 plus 45 percent, reached with no change of health after the pick, and given once
        // although two copies are present.
        Assert.Equal(14.5f, stage.Hero.Value(SA.Attack));
    }

    [Fact]
    public void EachCopyOfACardCountsForItselfAndKeepsItsCountWhenStatsCollapse()
    {
        using var stage = new PassiveStage("CardsStats.SharedCards.HeavyReloadTurnRate 3");
        // Added before any card, so the tally has to notice counters that appear later.
        var passive = stage.Arena.Add(stage.Hero, new TurnTally());
        stage.Pick("<Object />", "HeavyReloadTurnCounters 1", "first");
        Assert.Equal("1", stage.Play("turn", () => passive.Fired));

        stage.Pick("<Object />", "HeavyReloadTurnCounters 1", "second");
        // Collapsing folds modifiers into base values between two turns, and the counts must
        // outlast it.
        stage.Hero.Stats.CollapseStatsIntoBaseValues();

        // The tally goes on from the 1 above, and the fourth of these turns fires nothing.
        Assert.Equal("2 3 4 4 5", stage.Play("turn turn turn turn turn", () => passive.Fired));
        // The names are those given to Pick, which shows that the two copies are told apart by the
        // card their modifiers came from.
        Assert.Equal(["first", "second", "first"], stage.Arena.Services.CardFlashes);
    }

    [Fact]
    public void HawkShotSharpensOnlyTheAttackEarnedByACriticalHit()
    {
        using var stage = new PassiveStage();
        stage.Arena.Config.NewDecksConfig.IsEnabled = true;
        stage.Pick("hawk-shot", "HawkShotAdditionalCrit 100, ExtraAttacksConsumable 1");
        // The source id marks this extra attack as earned by a critical hit, while the one from
        // Pick carries the card's own name.
        stage.Hero.Stats.AddModifier(SA.ExtraAttacksConsumable, 1, StatModType.Flat, SA.ArcherExtraAttackOnCritCount.GetDefinitionId());

        stage.Arena.Turn(stage.Hero, times: 2);

        // Two turns and two extra attacks make four hits. Only the third is critical, so the
        // card's own extra attack gains nothing.
        Assert.Equal([false, false, true, false], stage.Arena.Hits.Select(hit => hit.IsCrit));
    }

    [Fact]
    public void BurnsAtTheWavesStartFeedAHealAfterEachAttack()
    {
        using var stage = new PassiveStage("CurrentHealth 50");
        stage.Pick(
            """<FelorcBurnStackOnWaveStartPassive _burnEffectPrefab="status-burn" /><BearHealOnDotPassive _bleedingEffect="burn" />""",
            "FelorcBurnStackAmountOnWaveStart 2, RexxBearHealPerBleedStack 1");

        // The first turn finds nobody burning and heals nothing. At the wave's start two enemies
        // get 2 stacks each, so the last turn heals 4, one for each stack.
        Assert.Equal("50 50 50 54", stage.Play("turn spawn start turn", () => stage.Hero.Health()));
    }

    [Fact]
    public void ABossLearnsToShrugOffStuns()
    {
        using var arena = new Arena();
        var boss = arena.Enemy("BossStats.CumulatedResistanceAfterStun 100", "<BossCumulateResistAfterStunPassive />");
        arena.Turn(boss);
        // The first stun has to take hold, since it is what the resistance grows from.
        Assert.NotNull(Stun());

        arena.Turn(boss);

        Assert.Null(Stun());
        // The resistance of 100 refuses a freeze too, not just another stun.
        Assert.Null(boss.UnitEffectsBehaviour.AddStatusEffect(
            Arena.Template("""<Object><StatusEffectBehaviour EffectType="freeze" /></Object>"""), new StatusEffectParameters(1), null));

        // Tries to add a new stun on each call and gives null when the boss resists it.
        StatusEffectBehaviour? Stun() => boss.UnitEffectsBehaviour.AddStatusEffect(
            Arena.Template("status-stun"), new StatChangeEffectParameters(1, new StatModifier(1, StatModType.Flat)), null);
    }

    /// <summary>
    /// By default only one of the two attacks is answered; MaxCounterAttackCount 5 allows both.
    /// CounterAttackAmount 3 puts three hits into one answer, but an enemy with 10 health falls to
    /// the first. A stunned or fallen hero gives none. A miss is answered through
    /// CounterAttackOnEvade and not through CounterAttackChance. In the last row the enemy could
    /// answer as well, yet the count stays at 2.
    /// </summary>
    [Theory]
    [InlineData("CounterAttackChance 100", "", 1)]
    [InlineData("CounterAttackChance 100, MaxCounterAttackCount 5", "", 2)]
    [InlineData("CounterAttackChance 100, CounterAttackAmount 3", "", 3)]
    [InlineData("CounterAttackChance 100, CounterAttackAmount 3", "Health 10", 1)]
    [InlineData("CounterAttackChance 100, StunnedStatus 1", "", 0)]
    [InlineData("CounterAttackChance 100, Health 10", "", 0)]
    [InlineData("CounterAttackChance 100", "Accuracy 0", 0)]
    [InlineData("CounterAttackOnEvade 100", "Accuracy 0", 1)]
    [InlineData("CounterAttackChance 100, MaxCounterAttackCount 5", "CounterAttackChance 100", 2)]
    public void TwoAttacksAreAnsweredWhileTheAttackerWaits(string heroStats, string enemyStats, int answers)
    {
        using var arena = new Arena();
        var hero = arena.Hero(heroStats);
        var enemy = arena.Enemy(enemyStats, "<UnitCounterAttackProcessor />", basedOn: "ranged-enemy");

        arena.Turn(enemy, times: 2);

        Assert.Equal(answers, arena.HitsBy(hero).Count);
        // At most two, so the enemy never strikes back at an answer; one is enough because either
        // side may fall after the first attack. Missed attacks are counted as well.
        Assert.InRange(arena.HitsBy(enemy).Count, 1, 2);
    }

    /// <summary>
    /// Leaves the counting of turns to EveryXTurnsPassive and only records how often the effect is
    /// set off.
    /// </summary>
    sealed class TurnTally : EveryXTurnsPassive
    {
        /// <summary>
        /// The stats are set here because this passive is added from code, with no element whose
        /// attributes could name them.
        /// </summary>
        public TurnTally() =>
            (_rateStat, _countersStat) = (SA.CardsStats.SharedCards.HeavyReloadTurnRate, SA.CardsStats.SharedCards.HeavyReloadTurnCounters);

        public int Fired { get; private set; }

        protected override void TriggerEffect() => Fired++;
    }
}
