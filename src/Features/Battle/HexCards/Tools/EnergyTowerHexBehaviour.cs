/*
 * Strikes soldiers one after another with a beam that starts at the tool and goes on to whoever
 * stands nearest to the last one hit. The base class calls HandleTurnStart once a round, and it
 * leaves early without a percentage, energy or targets. Otherwise it fixes one damage figure and
 * hands it with the target list to the Strike routine, which empties that list as it goes.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;
using Brimvale.UI.HexCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Once a round, lightning jumps from soldier to soldier; the more energy is held, the harder it strikes.</summary>
public sealed class EnergyTowerHexBehaviour : TurnHexToolBehaviour
{
    static readonly Vector2 ChestHeight = new(0, 0.75f);

    Transform _beamStartPoint;
    Template<HexBeamVFX> _beam;
    Template<HexCardWorldVfx> _hitVfx;

    /// <summary>Seconds between two strikes.</summary>
    float _chainDelay = 0.08f;

    float _beamHoldDuration = 0.4f;

    IInstantiator _instantiator;
    DamageInstance.Factory _damage;
    DamageTagsDefinitionsProvider _tags;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.EnergyTowerSplashDmgPercentagePerEnergy;

    void Construct(IInstantiator instantiator, DamageInstance.Factory damage, DamageTagsDefinitionsProvider tags) =>
        (_instantiator, _damage, _tags) = (instantiator, damage, tags);

    protected override void HandleTurnStart()
    {
        var percentage = Read(ActivationAttribute);
        if (percentage <= 0 || Energy < 1) return;

        var targets = Soldiers;
        if (targets.Count == 0) return;

        Tool.PlayEffect();
        // The damage is worked out once for the whole chain: an attack of 200, 10 percent and 3
        // energy give 200 * 10 / 100 * 3 = 60 per soldier.
        StartRoutine(Strike(targets, Hero.GetAttack() * percentage / 100 * Energy));
    }

    IEnumerator Strike(List<UnitBehaviour> targets, BigFloat damage)
    {
        for (var start = _beamStartPoint.Position; ;)
        {
            var from = start;
            // Soldiers may have fallen during the wait, so the list is sifted before each strike.
            // If that empties it, MinBy gives null and the chain ends.
            targets.RemoveAll(unit => !AttackableBehaviour.IsAlive(unit.GetAttackable()));
            var next = targets.MinBy(unit => Vector2.DistanceSquared(from, unit.GetAttackable().GetUnitBodyPosition()));
            if (next == null) yield break;

            var body = next.GetAttackable();
            _instantiator.Instantiate(_beam, Object)
                .PlayInstant(from + ChestHeight, body.GetUnitBodyPosition() + ChestHeight, _beamHoldDuration);
            WorldEffects.ShowOn(next, _hitVfx);

            // A soldier who falls is off the field at once, so his place is read first.
            start = next.Transform.Position;
            // A struck soldier leaves the list, so the chain can't come back to him and is bound
            // to end.
            targets.Remove(next);
            var hit = _damage.Create(HeroBody, body, damage, _tags.NormalDamageTag);
            hit.InitChangeHealthPreset();
            hit.ResolveDamage();
            if (targets.Count == 0) yield break;

            yield return Wait.Seconds(_chainDelay);
        }
    }
}
