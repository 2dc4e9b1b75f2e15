/*
 * Counts the boss's turns and remembers the share of health with which he entered the fight, and
 * CanUse compares both with their limits. Once used, the action plays the smoke and removes him
 * through the normal kill. A death that comes before that is reported to the raid service, so the
 * order of unsubscribing and killing is what tells the two apart.
 */
using System.Collections;
using Brimvale.Common.Guild;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>
/// Lets a boss who has only looked in leave in smoke, once he has lost a share of his health or fought for some turns. His wounds stay.
/// </summary>
public sealed class BossRaidVanishAction : UnitAttackAction
{
    const float SmokeSeconds = 0.25f;

    /// <summary>
    /// A share of maximum health, where 1 is all of it, and not of the health he came in with.
    /// </summary>
    float _maxHealthPercent = 0.2f;
    string? _fx;
    Transform? _spawnFXPosition;
    InGameEventsContainer _inGameEventsContainer;
    IGuildBossRaidBattleService _guildBossRaidBattleService;
    long _turns;
    BigFloat _initialHealthPercent = 1;

    bool IsActive => Unit.GetStat(SA.BossStats.VanishTurns) > 0;

    BigFloat HealthPercent => Owner.GetHealth() / Owner.GetMaxHealth();

    void Construct(InGameEventsContainer inGameEventsContainer, IGuildBossRaidBattleService guildBossRaidBattleService) =>
        (_inGameEventsContainer, _guildBossRaidBattleService) = (inGameEventsContainer, guildBossRaidBattleService);

    public override void Initialize(UnitBehaviour boss)
    {
        base.Initialize(boss);
        boss.OnTurnEnded += OnTurnEnded;
        Owner.OnDeath += OnDeath;
        _inGameEventsContainer.OnStartWaveBattle += OnStartWaveBattle;
    }

    /// <summary>
    /// Either limit is enough. A boss who enters with 0.75 of his health leaves at 0.55 or below,
    /// or earlier if his turns run out first.
    /// </summary>
    public override bool CanUse() =>
        IsActive && (_turns >= Unit.GetStat(SA.BossStats.VanishTurns) || HealthPercent <= _initialHealthPercent - _maxHealthPercent);

    protected override void OnDestroyed()
    {
        // Comes before the check for the unit, since this event belongs to the container. Removing
        // a handler that is already gone does no harm.
        _inGameEventsContainer.OnStartWaveBattle -= OnStartWaveBattle;
        if (Unit == null) return;
        Unit.OnTurnEnded -= OnTurnEnded;
        Owner.OnDeath -= OnDeath;
    }

    protected override IEnumerator PerformAttack()
    {
        yield return TriggerVanish();
        yield return base.PerformAttack();
    }

    IEnumerator TriggerVanish()
    {
        // Has to come before KillUnit, or leaving could be reported as a kill.
        Owner.OnDeath -= OnDeath;       // he isn't killed
        if (_fx != null && _spawnFXPosition != null) World.Effects.Play(_fx, _spawnFXPosition.Position);
        yield return Wait.Seconds(SmokeSeconds);
        Owner.ForceDeathAnimation = false;
        Unit.StopTurnLogic();
        Owner.KillUnit();
    }

    void OnStartWaveBattle()
    {
        _initialHealthPercent = HealthPercent;
        // Only the first wave start sets the baseline, and later ones must not move it.
        _inGameEventsContainer.OnStartWaveBattle -= OnStartWaveBattle;
    }

    void OnTurnEnded()
    {
        if (IsActive) _turns++;
    }

    void OnDeath(AttackableBehaviour boss)
    {
        if (IsActive) _guildBossRaidBattleService.OnBossKilledMiddleWave();
    }
}
