/*
 * Scales one root to fit a body and plays its clips. The awake, attack and link attack clips go
 * through PlayOnce and fall back to idle; the migrate clip is played without a follow-up.
 * PlayDeath sets the withering flag, after which PlayOnce ignores requests, and destroys the
 * object when the shrinking ends.
 */
using Brimvale.Common.Utilities;
using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>The look of one root.</summary>
public sealed class DruidRootsPrefabBehaviour : Component
{
    const float WitherSeconds = 0.3f;
    static readonly RangeFloat Sizes = new(0.6f, 1.6f);

    Character _character;

    /// <summary>The half width of the body that it fits as drawn.</summary>
    float _fitsRadius = 0.8f;

    string _awakeClip = ClipNames.Appear;
    string _attackClip = ClipNames.Skill;
    string _linkAttackClip = ClipNames.Hit;
    string _migrateClip = ClipNames.Run;

    bool _isWithering;

    public void Initialize(float bodyRadius, bool playAwake)
    {
        // With _fitsRadius at 0.8, a body of 1.2 gives a scale of 1.5; a body of 2 gives 2.5,
        // which is cut to 1.6.
        Transform.LocalScale = new Vector2(Sizes.Clamp(bodyRadius / _fitsRadius));
        if (playAwake) PlayOnce(_awakeClip);
    }

    public void PlayAttack() => PlayOnce(_attackClip);

    public void PlayLinkAttack() => PlayOnce(_linkAttackClip);

    public void PlayMigrate() => _character.Play(_migrateClip);

    /// <summary>It sinks back into the ground and is gone.</summary>
    public void PlayDeath()
    {
        if (IsDestroyed) return;
        _isWithering = true;
        Transform.ScaleTo(Transform.LocalScale with { Y = 0 }, WitherSeconds).Eased(Ease.EaseInBack).OnComplete(Object.Destroy);
    }

    void PlayOnce(string clip)
    {
        if (!IsDestroyed && !_isWithering) _character.Play(clip, then: ClipNames.Idle);
    }
}
