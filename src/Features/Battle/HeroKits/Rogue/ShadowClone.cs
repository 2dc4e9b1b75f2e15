/*
 * Controls the look and the throws of a single shadow. ActiveSkillShadowClone calls Rise once
 * after spawning it, ThrowAt in volleys and Dissolve when it is spent; a swap calls Hide earlier,
 * while the shadow still has to take the blow.
 */
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

/// <summary>One of Rogue's shadows. A blow that was meant for him finds nothing in it.</summary>
public sealed class ShadowClone : Component
{
    const float RiseSeconds = 0.25f;
    const float DissolveSeconds = 0.15f;

    /// <summary>Unseen, it stays a little as the target of shots that are on their way.</summary>
    const float LingerSeconds = 1.5f;

    string? _appearParticle;
    string? _disappearParticle;
    string? _smokeParticle;

    Effect? _smoke;

    public UnitBehaviour Unit => field ??= UnitBehaviour.Of(this);

    public void Rise(Vector2 position)
    {
        Transform.Position = position;
        // The full size is read before the body is flattened, as it is the goal of the growth. A
        // second Rise during the growth would take a half-grown body for full size.
        var size = Unit.Body.LocalScale;
        Unit.Body.LocalScale = size with { Y = 0.01f };
        Unit.Body.ScaleTo(size, RiseSeconds).Eased(Ease.EaseOutBack);
        Unit.GetAttackable().PlayEffect(_appearParticle);
        _smoke = Unit.GetAttackable().PlayEffect(_smokeParticle);
        Unit.GetAttackable().OnBeforeTakeDamage += hit => hit.CanBeBlocked = hit.ShouldShowDamageText = false;
    }

    public void ThrowAt(AttackableBehaviour target)
    {
        // A volley goes over a copy of the list, which may still hold a shadow destroyed since.
        if (!IsDestroyed) StartRoutine(Unit.GetProjectileAttack()!.ShootTarget(target));
    }

    public void Hide()
    {
        _smoke?.Stop();
        Unit.Animation.Character.Alpha = 0;
    }

    public void Dissolve()
    {
        // Cuts off throws that are still being carried out.
        StopAllRoutines();
        Unit.GetAttackable().PlayEffect(_disappearParticle);
        World.Tweens.Call(DissolveSeconds, Hide).BoundTo(this);
        World.Tweens.Call(LingerSeconds, Object.Destroy).BoundTo(this);
    }
}
