/*
 * At the start of a wave it shuffles the soldiers, takes as many from the front as the activation
 * stat allows, and lowers their size and changes their health and attack through percentage
 * modifiers. One beam is shown, to the first of them, while the hit effect appears on each.
 */
using Brimvale.Features.Battle.Units;
using Brimvale.UI.HexCards;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave it makes some soldiers smaller and weaker.</summary>
public sealed class ShrinkRayHexBehaviour : HexToolBehaviour
{
    const float BeamSeconds = 0.4f;

    static readonly Vector2 ChestHeight = new(0, 0.75f);

    float _enemyScaleDecrease = 0.85f;

    /// <summary>Hangs one unit down from its origin.</summary>
    Transform? _beamTransform;

    Template<HexCardWorldVfx> _hitVfx;

    Tween? _beamEnd;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.ShrinkRayEnemiesToTurnCount;

    protected override void OnWaveStarted()
    {
        var targets = Soldiers;
        World.Random.Shuffle(targets);
        // With a stat of 5 and 3 soldiers, 3 are hit; the cap also keeps GetRange within the list.
        var count = Math.Min((int)Read(ActivationAttribute), targets.Count);
        if (count < 1) return;

        Tool.PlayEffect();
        PointBeamAtTarget(targets[0].Transform.Position + ChestHeight);
        foreach (var unit in targets.GetRange(0, count))
        {
            WorldEffects.ShowOn(unit, _hitVfx);
            Weaken(unit, SA.Health, SA.PantheonStats.ShrinkRayHealthPercentage);
            Weaken(unit, SA.Attack, SA.PantheonStats.ShrinkRayAtkPercentage);
            // The factor multiplies the present size: 1 becomes 0.85, and a soldier chosen again
            // would go to 0.7225.
            unit.Transform.LocalScale *= _enemyScaleDecrease;
        }
    }

    void Weaken(UnitBehaviour unit, StatAttribute stat, StatAttribute by) =>
        unit.Stats.AddModifier(stat, Read(by), StatModType.PercentAdd, by.GetDefinitionId());

    void PointBeamAtTarget(Vector2 target)
    {
        if (_beamTransform is not { } beam) return;

        beam.Object.SetActive(true);
        beam.PointBeamAt(beam.Position, target);
        // The end of an earlier beam may still be pending and would switch this one off too soon.
        _beamEnd?.Kill();
        _beamEnd = World.Tweens.Call(BeamSeconds, () => beam.Object.SetActive(false)).BoundTo(this);
    }
}
