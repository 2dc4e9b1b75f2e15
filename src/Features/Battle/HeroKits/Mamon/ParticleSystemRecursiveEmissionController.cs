using Brimvale.Engine.Effects;

namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>Switches all emitters on and under its object together; what they have let out fades by itself.</summary>
public sealed class ParticleSystemRecursiveEmissionController : Component
{
    public bool EmissonEnabled = true;

    List<ParticleEmitter> _particleSystems = [];

    protected override void OnCreated() => _particleSystems = GetComponentsInChildren<ParticleEmitter>();

    protected override void OnUpdate()
    {
        foreach (var emitter in _particleSystems)
        {
            if (!EmissonEnabled) emitter.Stop();
            else if (!emitter.IsPlaying) emitter.Play();
        }
    }
}
