using Brimvale.Engine.Effects;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>The particles around a unit's body, which must go when it vanishes.</summary>
public sealed class UnitOnBodyVFXBehaviour : Component
{
    public List<ParticleEmitter> OnBodyVFX = [];

    public void EnableAndPlayVFX() => OnBodyVFX.ForEach(emitter => emitter.Play());

    public void StopAndDisableVFX()
    {
        foreach (var emitter in OnBodyVFX)
        {
            emitter.Stop();
            emitter.Clear();
        }
    }
}
