/*
 * Decides what meets the hero at the end of each run: common enemies, the boss on a passing visit,
 * or the boss for the last stand. RunTowardsSubWave may start a taunt, SpawnEnemies waits until
 * the taunting body is gone, and ScaleEnemies then sets the strength of what was spawned. The last
 * two both ask IsBossDue, so the wave and subwave indexes must not move between them. Damage to
 * the boss goes to the raid service at each change of his health.
 */
using System.Collections;
using Brimvale.Common.Cheats;
using Brimvale.Common.Economy;
using Brimvale.Common.Guild;
using Brimvale.Common.Stages;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>Brings the boss at his waves, with the wounds that he has, and lets him taunt the hero on the way to some others.</summary>
public sealed class GuildBossRaidRunningState(GuildBossRaidLevelBehaviour level, IGuildBossRaidBattleService raid,
    GuildBossRaidUnitScaler unitScaler, IEnvironmentScrollAnimationConfig scroll, LevelCameraEffects camera, IEconomyService economy,
    IGuildBossRaidCheatsService raidCheats, IBattleCheatsService? battleCheats = null) : RunningState
{
    const int WavesBetweenVisits = 5;
    const int VisitAttackPercent = -75;
    const int VisitTurns = 5;
    /// <summary>
    /// A share of the scroll's duration: in a scroll of 4 seconds he begins after 1.
    /// </summary>
    const float TauntStart = 0.25f;
    const float SecondsAfterTaunt = 1.2f;
    const float SecondsOfWords = 0.5f;
    const float NoAttack = 1e-10f;

    /// <summary>
    /// Indexes start at zero, so the remainder 4 picks indexes 4, 9 and 14, the fifth, tenth and
    /// fifteenth waves, and there the first subwave alone.
    /// </summary>
    bool IsVisitDue => raid.GetWaveIndex() % WavesBetweenVisits == WavesBetweenVisits - 1 && raid.GetSubwaveIndex() == 0;

    bool IsBossDue => raid.IsCurrentWaveIsBoss() || IsVisitDue;

    /// <summary>
    /// Even indexes without the boss: 0, 2, 6 and 8, but not 4, where he comes in person.
    /// </summary>
    bool IsTauntDue => !IsBossDue && raid.GetSubwaveIndex() == 0 && raid.GetWaveIndex() % 2 == 0;

    protected override IEnumerator RunTowardsSubWave(SubWaveInfo subwave)
    {
        var isTaunt = IsTauntDue && TryToBossTaunt();
        // Written on every run, or the delay of an earlier taunt would hold back enemies that have
        // nobody to wait for.
        EnemiesDelay = isTaunt ? SecondsAfterTaunt : 0;
        yield return base.RunTowardsSubWave(subwave);
        // His words are still to be read.
        if (isTaunt) yield return Wait.RealSeconds(SecondsOfWords);
    }

    protected override async Task<List<UnitBehaviour>> SpawnEnemies(SubWaveInfo subwave, Action<UnitBehaviour> appear)
    {
        // They come when he has gone, for he stands in their place.
        while (level.RunningBody.IsShown) await level.World.Scheduler.NextFrame(level.Lifetime);
        if (!IsBossDue) return await base.SpawnEnemies(subwave, appear);

        // Comes before the item is read, so that the definition and prefab are those of the
        // prepared boss.
        raid.PrepareBoss();
        var item = raid.BalancingServiceItem;
        // If nothing could be spawned, the empty list leaves ScaleEnemies with no boss to scale or
        // to count wounds on.
        if (Spawner.SpawnEnemyWithSkin(item.GetBossDefinition(0), item.GetBossPrefab()) is not { } boss) return [];
        appear(boss);
        return [boss];
    }

    protected override void ScaleEnemies(List<UnitBehaviour> enemies)
    {
        if (!IsBossDue)
        {
            unitScaler.ScaleUnits(enemies);
            // Without the cheats service the whole assignment is skipped, and the required power
            // isn't even looked up.
            battleCheats?.CurrentChapterPower = economy.GetRequiredPower(raid.GetChapterIndex());
            return;
        }
        foreach (var boss in enemies)
        {
            // Must come first: it divides by the boss's present attack and maximum health, which
            // the next call changes or reads.
            unitScaler.ScaleBoss(boss);
            SpecificBossStats(boss);
        }
    }

    bool TryToBossTaunt()
    {
        var goal = new Vector2(camera.Transform.Position.X + scroll.GetPlayerOffset(), 0);
        return level.RunningBody.PlayTauntAnimation(goal, scroll.GetScrollDuration() * TauntStart);
    }

    void SpecificBossStats(UnitBehaviour boss)
    {
        var turns = SA.BossStats.VanishTurns;
        if (!raid.IsCurrentWaveIsBoss())
        {
            // Taken alone, the modifier leaves a quarter of his attack: 400 becomes 100.
            boss.Stats.AddModifier(SA.Attack, new StatModifier(VisitAttackPercent, StatModType.PercentAdd, turns.GetDefinitionId()));
            boss.Stats.AddModifier(turns, new StatModifier(VisitTurns, StatModType.Flat, turns.GetDefinitionId()));
            boss.AddUnitAction(level.VanishActionBehaviour);
        }
        // He is beaten even if the hero falls with him, or the window is closed before the victory is announced.
        else boss.GetAttackable().OnDeath += _ => raid.OnBossKilledMiddleWave();
        if (raidCheats.GetBossZeroDamage()) boss.Stats.SetAttribute(SA.Attack, NoAttack);

        var body = boss.GetAttackable();
        var healthLeft = raid.BalancingServiceItem.HealthLeft;
        body.SetInitialHealthPercentage(healthLeft, raid.GetMidWaveDamagesDone());
        raid.SetBossTotalHealth(body.GetMaxHealth());
        raid.SetCurrentSubwaveProgress(healthLeft);
        // Stays last, so that lowering his health to what earlier fights left isn't counted as a
        // fresh wound.
        CountWounds(body);
    }

    /// <summary>Whatever he loses from here on counts for the guild, however the fight ends.</summary>
    void CountWounds(AttackableBehaviour boss)
    {
        var before = boss.GetHealth();
        boss.OnHealthChanged += () =>
        {
            // Measured from the last change, not from the start: a fall from 1000 to 900 adds 100,
            // and a healing to 950 then adds -50.
            var lost = before - boss.GetHealth();
            before = boss.GetHealth();
            if (lost != 0) raid.AddMidWaveDamages(lost);
        };
    }
}
