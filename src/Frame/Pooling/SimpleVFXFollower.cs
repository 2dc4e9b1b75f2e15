using System.Collections;
using Brimvale.Engine.Effects;

namespace Brimvale.Features.Pooling;

/// <summary>A trail of particles that follows an object without being its child, so that it can fade once the object is gone.</summary>
public sealed class SimpleVFXFollower : Component
{
    const float FadeOutSeconds = 1;

    /// <summary>The emitter on this object unless another is named.</summary>
    ParticleEmitter _particleSystem;
    SimplePool _pool;
    Transform? _target;

    void Construct(SimplePool pool) => _pool = pool;

    public void StartFollowing(Transform target)
    {
        StopAllRoutines();
        _target = target;
        _particleSystem.Play();
    }

    protected override void OnCreated() => _particleSystem ??= GetComponent<ParticleEmitter>()!;

    protected override void OnDisabled() => _target = null;

    protected override void OnUpdate()
    {
        if (_target == null) return;
        if (_target.Object is { ActiveInHierarchy: true, IsDestroyed: false })
        {
            (Transform.Position, Transform.Rotation) = (_target.Position, _target.Rotation);
            return;
        }

        _target = null;
        _particleSystem.Stop();
        StartRoutine(DespawnWhenFaded());
    }

    IEnumerator DespawnWhenFaded()
    {
        yield return Wait.Seconds(FadeOutSeconds);
        _pool.Despawn(Object);
    }
}
