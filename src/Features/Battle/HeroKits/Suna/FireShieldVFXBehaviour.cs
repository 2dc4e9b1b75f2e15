using Brimvale.Common.Audio;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Suna;

/// <summary>The ring of flames of a fire shield: it swells around its carrier and flares at every hit that it swallows.</summary>
public sealed class FireShieldVFXBehaviour : Component
{
    const float GrowSeconds = 0.35f;

    string _ringEffect;
    string? _hitEffect;
    string? _hitSound;

    IAudioService _audio;
    Effect? _ring;

    void Construct(IAudioService audio) => _audio = audio;

    public void ShowShield(AttackableBehaviour carrier)
    {
        _ring = World.Effects.Play(_ringEffect, UnitBehaviour.Of(carrier).Animation.Character).Scaled(0);
        World.Tweens.Between(0, 1, GrowSeconds, scale => _ring.Scaled(scale)).Eased(Ease.EaseOutBack).BoundTo(this);
    }

    public void HideShield() => _ring?.Stop();

    public void GetHit(AttackableBehaviour carrier)
    {
        carrier.PlayEffect(_hitEffect);
        _audio.PlaySfx(_hitSound);
    }
}
