/*
 * Pins down when gear triggers fire and how long switches hold. Two of the tests wear one trigger
 * with one effect, play a script through GearStage and compare the reading after each event: a
 * running count of firings, or the Evasion lent while a condition holds. The other takes each hero
 * in the definition library and checks the numbers that his attacks carry.
 */
using Brimvale.Features.Battle.GearPassives;

namespace Brimvale.Battle.Tests.GearPassives;

public sealed class TriggerTests
{
    /// <summary>
    /// Worn without parameters, as the test looks only at how often it fired.
    /// </summary>
    const string Nothing = "HealSelfHpPercent";

    /// <summary>
    /// A resume puts the count of firings back to 0, yet a trigger's progress can live on: after
    /// three turns and a resume, OnEveryXTurnsTrigger fires on the very next turn. The target's
    /// health is judged before the hit lands, so a strike at 500 of 1000 still passes for the upper
    /// half. Ball losses are ignored: 7, 7, 7 and 25 make 46 and four firings, and balls gained
    /// after "board" add none.
    /// </summary>
    [Theory]
    [InlineData("OnChapterStart", "start chapter resume", "0 1 0")]
    [InlineData("OnWaveStartTrigger", "start next end start", "1 1 1 2")]
    [InlineData("OnWaveOrSubWaveStart", "start next end", "1 2 2")]
    [InlineData("OnPlayerClearsWave", "start next end", "0 0 1")]
    [InlineData("OnPlayerClearsWaveOrSubWave", "start next end", "0 1 2")]
    [InlineData("OnSpecificWave TriggerWaveIndex 2", "start wave:2 start next wave:3 start", "0 0 1 2 2 2")]
    [InlineData("OnSpecificWave TriggerWaveIndex 0", "start", "0")]
    [InlineData("OnWaveStartOnlyOneEnemy", "start spawn next", "1 1 1")]
    [InlineData("OnEachTurn", "turn enemy-turn turn", "1 1 2")]
    [InlineData("OnEveryXTurnsTrigger TurnsCounter 2", "turn turn turn resume turn", "0 1 1 0 1")]
    [InlineData("OnEveryXAttacks AttackCounter 3", "turn turn turn turn turn turn", "0 0 1 1 1 2")]
    [InlineData("OnEveryXAttacks", "turn", "0")]
    [InlineData("OnEveryXHitsTaken ReceiveAttackCounter 3", "hurt hurt dodge hurt hurt hurt", "0 1 1 1 1 2")]
    [InlineData("OnEveryXKills KillCounter 2", "kill strike kill kill kill", "0 0 1 1 2")]
    [InlineData("OnEveryXEvasions EvasionCounter 2", "dodge hurt dodge", "0 0 1")]
    [InlineData("OnEachKill", "strike kill", "0 1")]
    [InlineData("OnKillTargetWithStatTrigger IsElite 1", "kill kill-elite", "0 1")]
    [InlineData("OnCrit", "strike hurt-crit crit", "0 0 1")]
    [InlineData("OnHeroHit", "strike dodge self mended hurt", "0 0 0 0 1")]
    [InlineData("OnHeroHitCrit", "hurt crit hurt-crit", "0 0 1")]
    [InlineData("OnIncomingHitFromAttackerWithStat IsMelee 1", "hurt dodge strike", "1 2 2")]
    [InlineData("OnIncomingHitFromAttackerWithStat IsMelee 2", "hurt", "0")]
    [InlineData("OnFirstIncomingHitPerWaveFromAttackerWithStat IsMelee 1", "dodge hurt hurt next hurt", "0 1 1 1 2")]
    [InlineData("OnFirstIncomingHitPerWaveFromAttackerWithStat IsRanged 1", "hurt", "0")]
    [InlineData("OnFirstAttackEachWave", "skill miss strike next strike", "0 1 1 1 2")]
    [InlineData("OnFirstSuccessfulAttackEachWave", "miss strike strike", "0 1 1")]
    [InlineData("OnFirstAttackPerWaveVsTargetWithStat IsBoss 1", "strike boss strike strike", "0 0 1 1")]
    [InlineData("OnFirstCritPerWave", "strike crit crit next crit:1000", "0 1 1 1 1")]
    [InlineData("OnLethalIncomingHitPerWaveTrigger", "hurt:99 attacked:0 hurt", "0 0 1")]
    [InlineData("HitDuringFirstXTurnsTrigger TurnsCounter 1", "hurt turn hurt turn hurt next turn hurt", "0 0 1 1 1 1 1 2")]
    [InlineData("TargetHpAbovePercentTrigger HealthPercent 50", "strike:500 strike strike", "1 2 2")]
    [InlineData("TargetHpBelowPercent HealthPercent 50", "strike:500 strike strike", "0 0 1")]
    [InlineData("SelfHpBelowPercentOneShot HealthPercent 50", "hurt:50 hurt heal:50 hurt:60 resume hurt", "0 1 1 1 0 0")]
    [InlineData("SelfHpBelowPercentOneShot HealthPercent 50", "hurt:100", "0")]
    [InlineData("OnSkillCardPickedTrigger", "card epic", "1 2")]
    [InlineData("OnEpicCardPicked", "card epic", "0 1")]
    [InlineData("OnExtraSkillCardPickedTrigger", "card extra", "0 1")]
    [InlineData("OnEndBcPhase", "board leave", "0 1")]
    [InlineData("OnEveryBallsCollectedInBc TriggerEveryBallsCount 10", "balls:7 balls:7 balls:-9 balls:7 balls:25 board balls:7",
        "0 1 1 2 4 4 4")]
    [InlineData("OnExperienceBallsChanged", "balls:5 balls:-2", "1 2")]
    [InlineData("OnExperienceBallDroppedTrigger", "balls drop", "0 1")]
    [InlineData("OnExperienceBallsOnFloorChanged", "floor sweep", "1 2")]
    [InlineData("OnHeroDeath", "hurt die", "0 1")]
    public void ATriggerFiresAtItsMoments(string trigger, string script, string firings)
    {
        using var stage = new GearStage($"{trigger} > {Nothing}");

        Assert.Equal(firings, stage.Play(script, "fired"));
    }

    /// <summary>
    /// The bonus must not pile up: a resume copies the modifiers and wears the gear again, yet
    /// Evasion stays at 5. At exactly 50 per cent the lower switch is still off, and at exactly 80
    /// the upper one is still on. A heal alone does not release the lower switch; the strike after
    /// it does.
    /// </summary>
    [Theory]
    [InlineData("SelfHpBelowPercentSwitch HealthPercent 50", "hurt:50 hurt hurt heal:40 strike", "0 5 5 5 0")]
    [InlineData("SelfHpBelowPercentSwitch HealthPercent 50", "hurt:60 resume start heal:60 resume start", "5 5 5 5 0 0")]
    [InlineData("SelfHpAbovePercentSwitch HealthPercent 80", "start hurt:20 hurt", "5 5 0")]
    [InlineData("OnlyOneEnemySwitch", "start spawn", "5 0")]
    [InlineData("EnemiesCountAtLeastSwitch TriggerEnemiesCountThreshold 2", "start spawn resume strike:1000", "0 5 5 0")]
    [InlineData("BankedBallsAtLeastSwitch MinBalls 10", "balls:9 balls resume balls:-1", "0 5 5 0")]
    public void ASwitchHoldsItsStatWhileItsConditionDoes(string trigger, string script, string evasion)
    {
        using var stage = new GearStage($"{trigger} > AddStatsWhileActive Evasion 5");

        Assert.Equal(evasion, stage.Play(script, "Evasion"));
    }

    [Fact]
    public void EveryHeroCountsTheAttackInProgressWhetherHeStrikesOrShoots()
    {
        Assert.All(Heroes(), hero =>
        {
            // The counters are made anew for each hero. A million health, against the stage's
            // usual 1000, is there so that the enemy can stand five turns of attacks.
            using var stage = new GearStage("", kit: hero);
            var (begun, numbers) = (0, new List<int>());
            stage.Enemy.SetStat(SA.Health, 1e6f);
            stage.Hero.OnPerformedAttackEnd += _ => begun++;
            stage.Arena.Events.OnBeforeDamageInstanceResolved += hit =>
            {
                if (hit.IsDealtBy(stage.Hero) && hit.ContainsDamageTag(stage.Arena.Tags.NormalDamageTag)) numbers.Add(hit.Attack.InFight);
            };

            // The wait runs the world on after the last turn, so that shots still in flight can
            // land before the numbers are compared. The reading itself is not used.
            stage.Play("start turn turn turn turn turn wait", "fired");

            // Without this a hero who never attacked would pass, as two empty sequences are equal.
            Assert.NotEmpty(numbers);
            // Several hits of one attack may share a number, so 1, 1, 2, 3 stands for three
            // attacks. A gap, or a number beyond the attacks counted, fails.
            Assert.Equal(Enumerable.Range(1, begun), numbers.Distinct().Order());
        });
    }

    static List<string> Heroes()
    {
        // The list is filled before the arena is disposed, so the ids outlive it and can each be
        // given to a stage as its kit.
        using var arena = new Arena();
        return [.. arena.Get<Engine.Definitions.DefinitionLibrary>().All<Common.Heroes.HeroDefinition>().Select(hero => hero.Id)];
    }
}
