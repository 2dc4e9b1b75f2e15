/*
 * Plays passives of gear on a stage and compares what is read along the way with an expected row.
 * A passive is written as a trigger and an effect with an arrow between them, and several are
 * joined by a semicolon. GearStage gives them to its hero; Play then runs the words of a script in
 * order and reads one value after each, so a row shows when a bonus comes, how long it stays and
 * when it goes. The later tests use the same stage for cues, poison, shields, the templates of
 * effects and a rival's gear.
 */
using Brimvale.Common.Gear;
using Brimvale.Features.Battle.GearPassives;

namespace Brimvale.Battle.Tests.GearPassives;

/// <summary>The hero has 100 health and 10 attack, the enemy 1000 health.</summary>
public sealed class EffectTests
{
    /// <summary>
    /// A row has as many numbers as the script has words. Take the switch for 2 enemies with 5
    /// attack for each: the start leaves 10, as one enemy is too few, a second makes 20, a third
    /// 25, and the strike of 1000 kills one and leaves 20. A reading that begins with "enemy." is
    /// taken from the enemy. After resume, a bonus for the chapter keeps its number, while the one
    /// reckoned from saved balls for a wave falls back to 10 until the next start.
    /// </summary>
    [Theory]
    [InlineData("OnSkillCardPickedTrigger > HeroStatChangeForAttacks Attack 10, AttackCounter 2", "card card skill miss resume strike",
        "Attack", "20 30 30 30 30 10")]
    [InlineData("OnSkillCardPickedTrigger > HeroStatChangeForAttacks Attack 10, AttackCounter 1", "thorns:50 card strike", "Attack",
        "10 20 10")]
    [InlineData("OnEachKill > HeroStatChangeForAttacks Attack 10, AttackCounter 1", "kill kill strike", "Attack", "20 20 10")]
    [InlineData("OnWaveStartTrigger > HeroStatChangeForIncomingAttacks Attack 5, AttackCounter 2", "start hurt strike dodge", "Attack",
        "15 15 15 10")]
    [InlineData("OnWaveStartTrigger > HeroStatChangeForTurns Attack 5, TurnsCounter 2", "start turn resume start turn turn", "Attack",
        "15 15 15 20 15 10")]
    [InlineData("OnSkillCardPickedTrigger > HeroStatChangeForWaves Attack 5, NextWavesCount 2, MaxStacksCount 2",
        "card next card resume card next next", "Attack", "15 15 20 20 20 15 10")]
    [InlineData("OnWaveStartTrigger > HeroStatChangeForNextSkillCardPicks Attack 5, SkillCardPickCounter 2",
        "start start card card card card", "Attack", "15 20 20 20 15 10")]
    [InlineData("OnWaveStartTrigger > ApplyStatsForNextReceivedHits Attack 5, ReceiveAttackCounter 2", "start hurt start hurt hurt",
        "Attack", "15 15 15 15 10")]
    [InlineData("OnEachKill > HeroStatChangeForChapter Attack 5, MaxStacksCount 2", "kill resume kill kill resume kill resume-bare",
        "Attack", "15 15 20 20 20 20 10")]
    [InlineData("OnEachKill > HeroStatChangeForChapter SkillDiscount 30; "
        + "OnWaveStartTrigger > HeroStatChangeForWaves SkillDiscount 5, NextWavesCount 1",
        "start kill end kill kill", "SkillDiscount", "5 35 30 50 50")]
    [InlineData("OnEachKill > HeroStatChangeForChapter XPOnHitAmount 2", "kill kill", "XPOnHitAmount", "2 2")]
    [InlineData("OnSkillCardPickedTrigger > HealthPercentForChapter HealthPercent 10", "card resume card", "Health", "110 110 120")]
    [InlineData("EnemiesCountAtLeastSwitch TriggerEnemiesCountThreshold 2 > HeroStatPerEnemyWhileActive Attack 5",
        "start spawn spawn resume strike:1000", "Attack", "10 20 25 25 20")]
    [InlineData("OnWaveStartTrigger > ApplyStatsToAllOpponents Defense -50", "armour:30 start armour:80 start start", "enemy.Defense",
        "30 0 80 30 30")]
    [InlineData("OnWaveStartTrigger > ApplyStatsToAllOpponents Attack PercentAdd -150", "start", "enemy.Attack", "0")]
    [InlineData("OnHeroHit > ApplyStatsToAttackerOnHeroHit Attack -1", "hurt dodge hurt", "enemy.Attack", "9 9 8")]
    [InlineData("OnCrit > ReduceEnemiesDefenseOnHitTargets ReduceEnemiesDefence -40", "armour:100 crit crit crit crit", "enemy.Defense",
        "100 60 20 0 0")]
    [InlineData("OnWaveStartTrigger > DodgeNextAttack", "start start resume attacked attacked", "CurrentHealth", "100 100 100 100 99")]
    [InlineData("OnWaveStartTrigger > GrantExtraAttacksNextActivation ExtraAttacksConsumable 1", "start turn turn", "enemy.CurrentHealth",
        "1000 980 970")]
    [InlineData("OnMultiAttackTrigger > HeroStatChangeForAttacks Attack 10, AttackCounter 1; "
        + "OnWaveStartTrigger > GrantExtraAttacksNextActivation ExtraAttacksConsumable 1",
        "turn start turn", "enemy.CurrentHealth", "990 990 960")]
    [InlineData("OnFirstAttackEachWave > AddDamagePercentToCurrentHit Attack 50", "strike:200 strike:200", "damage", "300 200")]
    [InlineData("OnFirstAttackEachWave > BonusDamageIfHpAbove Attack 50, HealthPercent 80", "strike:200 hurt:20 next strike:200", "damage",
        "300 20 20 200")]
    [InlineData("OnFirstAttackEachWave > ForceCritOnTriggeredAttack", "strike:10 strike:10", "damage", "15 10")]
    [InlineData("OnFirstAttackEachWave > IncCritChanceForAttack CritChance 100", "strike:10 strike:10", "damage", "15 10")]
    [InlineData("OnFirstAttackEachWave > IgnoreDefenseForCurrentAttack", "armour:100000 strike:10 strike:10", "damage", "0 10 0.01")]
    [InlineData("OnIncomingHitFromAttackerWithStat IsMelee 1 > ReturnDamageOnThisHit ReturnDamage 50", "hurt:10 dodge:10 hurt:10",
        "enemy.CurrentHealth", "995 995 990")]
    [InlineData("OnHeroHit > ReturnDamageOnThisHit ReturnDamage 50", "hurt", "ReturnDamage", "0")]
    [InlineData("OnHeroHit > ReturnDamageOnCritTakenThisHit ReturnDamage 100", "hurt-crit:10 hurt:10", "enemy.CurrentHealth", "985 985")]
    [InlineData("OnWaveStartTrigger > AoePctOfAttack SplashDamage 30", "spawn start", "enemy.CurrentHealth", "1000 997")]
    [InlineData("OnWaveStartTrigger > InstaKillChanceForNextAttacks InstaKillChance 100, AttackCounter 2",
        "start boss strike other resume other other", "enemies", "1 1 1 1 1 1 2")]
    [InlineData("BankedBallsAtLeastSwitch MinBalls 1 > InstaKillChanceWhileActive InstaKillChance 100",
        "other balls other boss skill boss:0 skill", "enemies", "2 2 2 2 2 2 1")]
    [InlineData("OnWaveStartTrigger > InstaKillChanceForNextAttacks InstaKillChance 100, AttackCounter 1; "
        + "OnInstaKill > AoePctOfAttack SplashDamage 50",
        "kill start other", "enemy.CurrentHealth", "1000 1000 995")]
    [InlineData("OnWaveStartTrigger > InstaKillNEnemies InstaKillTargetsCount 3", "boss spawn spawn start", "enemies", "1 2 3 1")]
    [InlineData("OnWaveStartTrigger > InstaKillNEnemies", "spawn start", "enemies", "2 1")]
    [InlineData("OnWaveStartTrigger > StunAllEnemiesInstantly StunOnHitChancePercent 100, StunTurns 1.5",
        "start enemy-turn enemy-turn enemy-turn", "CurrentHealth", "100 100 100 90")]
    [InlineData("OnHeroHit > StunAttackerForTurns", "enemy-turn enemy-turn enemy-turn", "CurrentHealth", "90 90 80")]
    [InlineData("OnFirstAttackEachWave > StunTargetForTurns", "strike enemy-turn enemy-turn", "CurrentHealth", "100 100 90")]
    [InlineData("OnWaveStartTrigger > StunOnHitChanceForNextTurns StunOnHitChancePercent 100, StunTurns 1, TurnsCounter 1",
        "start turn enemy-turn turn enemy-turn", "CurrentHealth", "100 100 100 100 90")]
    [InlineData("OnWaveStartTrigger > StunOnHitChanceForNextTurns StunOnHitChancePercent 100, StunTurns 1, TurnsCounter 1", "start self",
        "StunnedStatus", "0 0")]
    [InlineData("OnHeroHit > HealSelfHpPercent HealthPercent 5", "hurt:20 hurt:200", "CurrentHealth", "85 0")]
    [InlineData("OnHeroHit > ChanceToHealSelfHpPercent SelfHealChance 100, HealthPercent 5; "
        + "OnHeroHit > ChanceToHealSelfHpPercent HealthPercent 9",
        "hurt:20", "CurrentHealth", "85")]
    [InlineData("OnCrit > HealPercentOfTriggeredDamage HealthPercent 10", "hurt:50 crit:100", "CurrentHealth", "50 65")]
    [InlineData("OnWaveStartTrigger > HealPerBankedBallsForWaveStart CurrentBalls 10, HealthPercent 2",
        "hurt:50 balls:9 start balls:16 start", "CurrentHealth", "50 50 50 50 54")]
    [InlineData("OnExperienceBallDroppedTrigger > HealPercentPerBallIfLowHp HealthPercent 30, CurrentBalls 5, MaxStacksCount 20",
        "hurt:95 drop floor:3 drop floor:3 drop drop", "CurrentHealth", "5 5 5 20 20 40 40")]
    [InlineData("OnChapterStart > CheatDeathAtLethalHit", "hurt:500 next hurt:500 hurt", "CurrentHealth", "1 1 1 0")]
    [InlineData("OnHeroDeath > ReviveWithScalingHp ReviveOnDeathBaseHpPercent 40, ReviveOnDeathHpPenaltyPerRevive 25",
        "die rise resume die rise die rise", "CurrentHealth", "0 40 40 0 15 0 0")]
    [InlineData("OnHeroDeath > ReviveWithScalingHp ReviveOnDeathBaseHpPercent 40; OnRevived > HealSelfHpPercent HealthPercent 5",
        "die rise", "CurrentHealth", "0 45")]
    [InlineData("OnWaveOrSubWaveStart > AddStatPerBankedBallsForWave Attack 2, CurrentBalls 10, MaxStacksCount 3",
        "balls:9 start balls:16 next balls:22 next resume start end", "Attack", "10 10 10 14 14 16 10 16 10")]
    [InlineData("OnWaveOrSubWaveStart > AddStatComparingEnemiesToBallsForWave Attack 2, CurrentBalls 5",
        "spawn balls:10 start balls next end", "Attack", "10 10 10 10 12 10")]
    [InlineData("OnExperienceBallsOnFloorChanged > StatPerXpBallOnGround Attack 1, MaxStacksCount 5", "floor:2 floor:5 sweep", "Attack",
        "12 15 10")]
    [InlineData("OnHeroHit > DropBallsFromDamageSource XPOnHitChance 100, XPOnHitAmount 2", "hurt thorns:50 strike", "dropped", "2 2 2")]
    [InlineData("OnExperienceBallsChanged > EnsureMinBalls MinBalls 12", "balls:20 balls:-16", "balls", "20 12")]
    public void AnEffectActsAndEndsAsItSays(string passives, string script, string reading, string expected)
    {
        // Several rows hold limits. A revival gives 40 health, the next 40 - 25 = 15, and a third
        // would fall below zero, so the hero stays at 0. A heal of 5 percent turns a hit of 20
        // into 85, but does not bring back a hero whom a hit of 200 has killed. Discounts of 30
        // and 30 stop at 50. With 20 balls less 16, the 4 that remain are raised to 12.
        using var stage = new GearStage(passives);

        // Compared as one text, so a reading too many or too few fails just as a wrong number
        // does.
        Assert.Equal(expected, stage.Play(script, reading));
    }

    /// <summary>
    /// The first script kills twice in quick succession and shows one cue; after a wait the third
    /// kill shows another. The fourth shows none, as all three stacks are full and nothing changes
    /// any more. In the second, balls gained on the board stay silent until the next start, which
    /// shows a single cue for them. In the third, the switch shows itself when health falls below
    /// half and again at the next wave, but not when healing turns it off.
    /// </summary>
    [Theory]
    [InlineData("OnEachKill > HeroStatChangeForChapter Attack 1, MaxStacksCount 3", "start kill kill wait:2 kill wait:2 kill",
        "0 1 1 1 2 2 2")]
    [InlineData("OnExperienceBallsChanged > HeroStatChangeForChapter Attack 1", "start end board balls wait:2 balls leave start",
        "0 0 0 0 0 0 0 1")]
    [InlineData("SelfHpBelowPercentSwitch HealthPercent 50 > AddStatsWhileActive Attack 1",
        "start hurt:60 wait:2 next wait:2 heal:60 strike", "0 1 1 2 2 2 2")]
    public void ACueShowsWhenSomethingHappenedButNotTooOftenNorOnABoard(string passive, string script, string shown)
    {
        // The stage must be new for each script, because shown cues are counted from its
        // beginning.
        using var stage = new GearStage(passive);

        Assert.Equal(shown, stage.Play(script, "shown"));
    }

    /// <summary>
    /// Both expected losses rest on the same 10.5: doubled it is 21, which leaves 979, and with a
    /// critical hit it is 15.75, which leaves 984.25. The passives work on the attack, yet the
    /// poison has to carry their gain.
    /// </summary>
    [Theory]
    [InlineData("OnSkillCardPickedTrigger > HeroStatChangeForAttacks Attack PercentAdd 100, AttackCounter 1", "card turn enemy-turn", 979)]
    [InlineData("OnFirstAttackEachWave > AddDamagePercentToCurrentHit Attack 100", "start turn enemy-turn", 979)]
    [InlineData("OnFirstAttackEachWave > ForceCritOnTriggeredAttack", "start turn enemy-turn", 984.25f)]
    public void WhatStrengthensAnAttackStrengthensRavensPoison(string passive, string script, float left)
    {
        // The chance of extra stacks is set to 0, as luck would otherwise change the loss.
        using var stage = new GearStage(passive, "RavenExtraStacksChance 0", kit: "Raven");

        // The readings are not used here. The script ends with the enemy's turn so that the poison
        // has done its harm before the health is read.
        stage.Play(script, "fired");
        Assert.Equal(left, stage.Enemy.Health());
    }

    [Fact]
    public void ActingAgainCountsOnceATurnHoweverManyActionsTheHeroHas()
    {
        // The hero gets an extra attack and a certain chance of his kit together, so that one turn
        // holds several actions. The trigger still has to fire just once.
        using var stage = new GearStage("OnMultiAttackTrigger > HeroStatChangeForAttacks Attack 10, AttackCounter 1",
            "ExtraAttacksConsumable 1, DruidNaturesEmbraceChance 100", kit: "Druid");

        Assert.Equal("1", stage.Play("turn", "fired"));
    }

    [Fact]
    public void DeathIsNotCheatedByAHitThatAShieldSwallows()
    {
        using var stage = new GearStage("OnChapterStart > CheatDeathAtLethalHit");
        var charges = 1;
        // Stands for a shield that swallows one hit whole. It is added after the stage is built,
        // so it runs after handlers that were already on the event, and an effect that judged the
        // hit too early would spend its charge for nothing.
        stage.Hero.GetAttackable().OnBeforeTakeDamage += hit => hit.Damage = charges-- > 0 ? 0 : hit.Damage;

        // The first 500 is swallowed and leaves 100 without using up the rescue. The second would
        // kill and is stopped at 1, and the plain hit after it kills.
        Assert.Equal("100 1 0", stage.Play("hurt:500 hurt:500 hurt", "CurrentHealth"));
    }

    [Fact]
    public void EveryKindOfEffectHasItsTemplate()
    {
        using var stage = new GearStage("");
        // The container hangs somewhere below the hero. If it were missing, the test would fail at
        // the first search.
        var container = stage.Hero.GetComponentInChildren<SGearEffectsContainer>()!;

        // A new kind of effect without a template in the container fails here, even if no passive
        // uses it yet.
        Assert.All(stage.Arena.Get<Engine.Definitions.DefinitionLibrary>().All<SGearEffectDefinition>(),
            kind => Assert.NotNull(container.Find(kind)));
    }

    [Theory]
    [InlineData(0, "DodgeNextAttack")]
    [InlineData(1, "DodgeNextAttack")]
    [InlineData(9, "DodgeNextAttack AddStatsWhileActive HealSelfHpPercent")]
    public void ARivalsPieceBringsThePassivesOfItsStepsButNotItsPlainStat(int level, string effects)
    {
        // No passives of its own, so what the stage lists afterwards comes from the two pieces
        // below.
        using var stage = new GearStage("");

        // The first piece has an id that yields no effect and must not stop the second. The level
        // decides how many passives the second brings: one at 0 and 1, three at 9.
        stage.Arena.Get<SGearEffectsService>().InitializeEffects(stage.Hero,
            [new("gone", 3, 0, 1), new("gear-heron-armor-s", level, 2, 1)]);

        // Order counts as well, since the names are joined into one text.
        Assert.Equal(effects, string.Join(' ', stage.Effects.Select(effect => effect.DefinitionId)));
    }
}
