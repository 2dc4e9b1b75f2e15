namespace Brimvale.Features.Pooling;

/// <summary>Returns its object to the pool when the object is switched off.</summary>
public sealed class DespawnParticle : Component
{
    SimplePool _pool;

    void Construct(SimplePool pool) => _pool = pool;

    protected override void OnDisabled()
    {
        if (!IsDestroyed) _pool.Despawn(Object);
    }
}
