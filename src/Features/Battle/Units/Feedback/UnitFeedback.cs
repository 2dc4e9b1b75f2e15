using Brimvale.Common.Audio;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Effects;

namespace Brimvale.Features.Battle.Units;

/// <summary>A component that makes what happens to its unit seen and heard. It only listens: no rule depends on it.</summary>
public abstract class UnitFeedback : Component
{
    IAudioService _audio;

    protected UnitBehaviour Unit { get; private set; }

    protected AttackableBehaviour Attackable => Unit.GetAttackable();

    protected Character Character => Unit.Animation.Character;

    void Construct(IAudioService audio) => _audio = audio;

    protected sealed override void OnCreated()
    {
        Unit = UnitBehaviour.Of(this);
        Unit.WhenInitialized(Listen);
    }

    /// <summary>Subscribes to the unit, for as long as both live.</summary>
    protected abstract void Listen();

    /// <summary>Plays an effect on the unit and a sound; either may be missing.</summary>
    protected Effect? Show(string? effect, string? sound = null, Character? other = null, float stopShare = 1)
    {
        _audio.PlaySfx(sound);
        return string.IsNullOrEmpty(effect) ? null : World.Effects.Play(effect, Character, other, stopShare);
    }

    protected static Character? CharacterOf(AttackableBehaviour? attackable) =>
        attackable != null && attackable.TryGetUnitBehaviour(out var unit) ? unit.Animation.Character : null;
}
