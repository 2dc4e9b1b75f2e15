/*
 * Stuns melee enemies that come close enough to the tool, each once a wave. Candidates are
 * gathered at wave start and, for later arrivals, through OnAliveAttackableAdded. OnUpdate tests
 * their positions, marks a unit that is within reach, breaks off what it was doing and applies the
 * stun. Wave end empties both the candidates and the marks.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>A melee soldier who steps on them stops and is stunned, once a wave.</summary>
public sealed class CaltropsHexBehaviour : HexToolBehaviour
{
    /// <summary>Half the width of the ground that they cover.</summary>
    float _xOffsetFromCaltropsToAffect = 0.5f;

    Template _stunEffect;

    readonly List<UnitBehaviour> _waveAffectedEnemyUnits = [];
    List<UnitBehaviour> _waveEnemyUnits = [];
    AttackablesContainer _attackables;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.CaltropsTurnsAmountToImmobilizeEnemy;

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
    }

    protected override void OnWaveStarted()
    {
        if (Read(ActivationAttribute) <= 0) return;

        RepositionVisuals();
        _waveEnemyUnits = Soldiers.FindAll(unit => unit.UnitAttackType == UnitAttackType.Melee);
        _waveAffectedEnemyUnits.Clear();
    }

    protected override void OnWaveEnded()
    {
        base.OnWaveEnded();
        _waveEnemyUnits = [];
        _waveAffectedEnemyUnits.Clear();
    }

    protected override void OnUpdate()
    {
        // Indexed because HandleAttackableAdded may lengthen the list, and a foreach would throw
        // if that happened during the loop.
        for (var i = 0; i < _waveEnemyUnits.Count; i++)
        {
            var unit = _waveEnemyUnits[i];
            // The dead stay listed until the wave ends, so life is tested here.
            if (!AttackableBehaviour.IsAlive(unit.GetAttackable()) || _waveAffectedEnemyUnits.Contains(unit)
                || !EnemyIsOnCaltropVisuals(unit)) continue;

            _waveAffectedEnemyUnits.Add(unit);
            InterruptEnemyMovementAndTurn(unit);
            ImmobilizeEnemyUnit(unit);
        }
    }

    void HandleAttackableAdded(AttackableBehaviour attackable)
    {
        // A unit may already be listed from the wave start, and a second entry would be pointless.
        if (attackable.UnitType == UnitType.Enemy && attackable.TryGetUnitBehaviour(out var unit)
            && unit.UnitAttackType == UnitAttackType.Melee && Read(ActivationAttribute) > 0 && !_waveEnemyUnits.Contains(unit))
            _waveEnemyUnits.Add(unit);
    }

    /// <summary>
    /// Only the horizontal distance counts: with 0.5 and the tool at 3, the reach is from 2.5 to
    /// 3.5, both ends included.
    /// </summary>
    bool EnemyIsOnCaltropVisuals(UnitBehaviour unit) =>
        MathF.Abs(unit.Transform.Position.X - Tool.Transform.Position.X) <= _xOffsetFromCaltropsToAffect;

    static void InterruptEnemyMovementAndTurn(UnitBehaviour unit)
    {
        foreach (var attack in unit.UnitActions.OfType<MeleeUnitAttackAction>()) attack.InterruptAttack();
        unit.Transform.KillTweens();
        unit.Body.KillTweens();
        // The unit halts where it is, so it gives up the place that it had reserved.
        unit.Footing.ReservedPlace = null;
        unit.StopTurnLogic();
        unit.Animation.Idle();
    }

    void ImmobilizeEnemyUnit(UnitBehaviour unit)
    {
        // The activation stat does double duty: above zero it switches the tool on, and its whole
        // number goes into the stun.
        var stun = new StatChangeEffectParameters((int)Read(ActivationAttribute), new StatModifier(1, StatModType.Flat));
        unit.UnitEffectsBehaviour.AddStatusEffect(_stunEffect, stun, HeroBody);
        Tool.PlayEffect();
    }
}
