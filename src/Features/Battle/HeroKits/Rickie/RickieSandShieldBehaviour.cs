/*
 * Listens for hits before they are resolved and, on a won roll, takes the damage out of the hit
 * and plays a sand effect. It remembers that effect and where the unit stood, so that OnUpdate can
 * clear the wall once the unit has moved.
 */
using Brimvale.Common.Audio;
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>By chance a wall of sand stands up before Rickie and swallows a hit.</summary>
public sealed class RickieSandShieldBehaviour : UnitPassiveActionBehaviour
{
    string _shieldParticles;
    string? _sandShieldSfx;

    InGameEventsContainer _events;
    IAudioService _audio;
    Effect? _wall;
    Vector2 _wallPlace;

    void Construct(InGameEventsContainer events, IAudioService audio) => (_events, _audio) = (events, audio);

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _events.OnBeforeDamageInstanceResolved += OnBeforeDamageInstanceResolved;
    }

    protected override void OnDestroyed() => _events.OnBeforeDamageInstanceResolved -= OnBeforeDamageInstanceResolved;

    protected override void OnUpdate()
    {
        // Any change of position ends the wall; dropping the reference makes sure that it is
        // cleared only once.
        if (_wall == null || Transform.Position == _wallPlace) return;
        _wall.Clear();
        _wall = null;
    }

    void OnBeforeDamageInstanceResolved(DamageInstance hit)
    {
        // The roll comes last, so only a hit on this unit that still carries damage uses up a
        // chance.
        if (hit.Target != Owner || hit.Damage <= 0 || !World.Random.RollChance(Unit.GetStat(SA.RickieSandShieldChance))) return;

        // The hit is changed in place, and before it is resolved, so the resolution works with
        // zero.
        hit.Damage = 0;
        hit.IgnoreHitAnimation = hit.IgnoreHitSoundEffect = hit.IsAbsorbed = true;
        _audio.PlaySfx(_sandShieldSfx);
        Unit.FlashCards(SA.RickieSandShieldChance);
        (_wall, _wallPlace) = (Owner.PlayEffect(_shieldParticles), Transform.Position);
    }
}
