/*
 * Plays one phantom from its dash to its removal in a single routine, ProcessAttack. The dash
 * lasts 0.25 seconds: the phantom is unseen for the first 0.1, then the fade-in and the attack
 * clip begin, and the damage is resolved when the dash's time is up. After a pause it slips back
 * while fading and destroys its own object.
 */
using System.Collections;
using Brimvale.Engine.Animation;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>A phantom of Eiva: it dashes beside one enemy, shows itself, strikes and is gone, whatever becomes of her meanwhile.</summary>
public sealed class EivaMistyStepUnitBehaviour : Component
{
    const float DashSeconds = 0.25f;
    const float UnseenSeconds = 0.1f;
    const float FadeSeconds = 0.1f;
    const float PauseAfterStrike = 0.2f;
    const float Alpha = 0.9f;

    Character _character;
    GroupAlphaSpriteRenderer _groupAlphaSpriteRenderer;
    string? _impactEffect;
    string? _mistyStepHitSound;

    public IEnumerator ProcessAttack(AttackableBehaviour target, DamageInstance damageInstance, bool isUnitEnemy)
    {
        var back = new Vector2(isUnitEnemy ? 1 : -1, 0);
        _character.Facing = isUnitEnemy ? -1 : 1;
        _groupAlphaSpriteRenderer.MakeInvisible();
        // It stops beside the target, at least 1 away or by the body radius if that is larger: to
        // the right for an enemy's phantom, otherwise to the left.
        Transform.MoveTo(target.Transform.Position + back * MathF.Max(1, target.BodyRadius), DashSeconds);
        yield return Wait.Seconds(UnseenSeconds);

        _groupAlphaSpriteRenderer.TweenAlpha(Alpha, FadeSeconds, delay: FadeSeconds / 2);
        _character.Play(ClipNames.Attack);
        yield return Wait.Seconds(DashSeconds - UnseenSeconds);

        (damageInstance.ImpactEffect, damageInstance.ImpactSound) = (_impactEffect, _mistyStepHitSound);
        damageInstance.ResolveDamage();
        yield return Wait.Seconds(PauseAfterStrike);

        _groupAlphaSpriteRenderer.TweenAlpha(0, FadeSeconds);
        yield return Transform.MoveTo(Transform.Position + back, FadeSeconds);
        Object.Destroy();
    }
}
