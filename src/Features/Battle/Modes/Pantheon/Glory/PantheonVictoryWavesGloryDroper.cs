/*
 * Waits for its carrier's death and then scatters glory drops in a flat ellipse around the spot,
 * handing each one to the wave's drop behaviour. Initialize subscribes to the death; Drop or the
 * component's own destruction ends the subscription.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Hangs on an enemy who carries glory, and scatters it where he falls.</summary>
public sealed class PantheonVictoryWavesGloryDroper : Component
{
    Template<VictoryWavesGloryWorldDropBehaviour> _worldDropPrefab;
    float _spreadRadius = 0.32f;
    float _verticalSpreadRatio = 0.35f;

    IInstantiator _instantiator;
    AttackableBehaviour _attackable;
    PantheonVictoryWavesGloryDropBehaviour _dropBehaviour;
    int _amount;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Initialize(AttackableBehaviour attackable, PantheonVictoryWavesGloryDropBehaviour dropBehaviour, int amount)
    {
        (_attackable, _dropBehaviour, _amount) = (attackable, dropBehaviour, amount);
        attackable.OnDeath += Drop;
    }

    /// <summary>
    /// Covers a carrier who goes without dying; the null check covers a component that was never
    /// initialized.
    /// </summary>
    protected override void OnDestroyed() => _attackable?.OnDeath -= Drop;

    void Drop(AttackableBehaviour attackable)
    {
        attackable.OnDeath -= Drop;
        var origin = attackable.Transform.Position;
        for (var i = 0; i < _amount; i++)
        {
            // A radius of 0.32 with a vertical ratio of 0.35 gives landings up to 0.32 sideways
            // and 0.112 up or down.
            var spread = World.Random.InsideUnitCircle() * _spreadRadius;
            var drop = _instantiator.Instantiate(_worldDropPrefab, _dropBehaviour.Object);
            drop.Initialize(origin, origin + spread * new Vector2(1, _verticalSpreadRatio));
            _dropBehaviour.RegisterDrop(drop, attackable.InstanceId);
        }
    }
}
