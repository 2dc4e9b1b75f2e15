/*
 * Takes health from the hero for soldiers that die during a wave. A DeathWatch is given the
 * soldiers present when the wave starts and any enemy added while it runs, and is emptied when the
 * wave ends or the card is destroyed.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Every soldier that falls in a fight costs the hero a share of his health.</summary>
public sealed class BloodCurseHexBehaviour : HexBehaviour
{
    readonly DeathWatch _deaths;
    AttackablesContainer _attackables;
    bool _isWaveRunning;

    /// <summary>
    /// The watch is made in the constructor because a field initializer cannot refer to an instance
    /// method.
    /// </summary>
    public BloodCurseHexBehaviour() => _deaths = new DeathWatch(HandleEnemyDeath);

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.BloodCurseLoseHpPercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.Negative;

    /// <summary>
    /// This has to run before OnCreated, which subscribes to the container.
    /// </summary>
    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    protected override void OnCreated()
    {
        base.OnCreated();
        _attackables.OnAliveAttackableAdded += HandleAttackableAdded;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _attackables.OnAliveAttackableAdded -= HandleAttackableAdded;
        _deaths.Clear();
    }

    protected override void OnWaveStarted()
    {
        _isWaveRunning = true;
        _deaths.Add(Soldiers);
    }

    protected override void OnWaveEnded()
    {
        _isWaveRunning = false;
        _deaths.Clear();
    }

    void HandleAttackableAdded(AttackableBehaviour attackable)
    {
        if (_isWaveRunning && attackable.UnitType == UnitType.Enemy) _deaths.Add(attackable);
    }

    void HandleEnemyDeath()
    {
        // Health and percentage are read anew at each death, so with 500 health and 2 percent the
        // loss is 10, and the next one is reckoned from what is left.
        var loss = HeroBody.GetHealth() * Read(ActivationAttribute) / 100;
        if (loss <= 0) return;

        LoseHealth(loss);
        ShowName(Hero, HexWorldPopUpTextColorType.Negative);
    }
}
