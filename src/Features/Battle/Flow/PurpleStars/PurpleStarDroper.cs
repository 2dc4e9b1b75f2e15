using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Rides on an enemy who carries purple stars, and lets them drop when he dies.</summary>
public sealed class PurpleStarDroper : Component
{
    Template<PurpleStarBehaviour> _purpleStarPrefab;

    /// <summary>The stars land up to its square to either side.</summary>
    float _spreadRadius = 0.033f;

    IInstantiator _instantiator;
    PurpleStarDropBehaviour _owner;
    int _amount;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Initialize(AttackableBehaviour attackable, PurpleStarDropBehaviour purpleStarBehaviour, int amount)
    {
        (_owner, _amount) = (purpleStarBehaviour, amount);
        attackable.OnDeath += OnDeath;
    }

    void OnDeath(AttackableBehaviour carrier)
    {
        // One who is brought back and falls again has nothing more to drop.
        carrier.OnDeath -= OnDeath;
        Object.Destroy();

        var position = carrier.Transform.Position;
        for (var i = 0; i < _amount; i++)
        {
            var star = _instantiator.Instantiate(_purpleStarPrefab, _owner.Object);
            star.Initialize(position, position + new Vector2(_spreadRadius * _spreadRadius * World.Random.Range(-1f, 1f), 0));
            _owner.RegisterDrop(star);
        }
    }
}
