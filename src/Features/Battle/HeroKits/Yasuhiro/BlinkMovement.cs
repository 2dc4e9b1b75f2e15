using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Engine.Animation;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>Moves a fighter in the blink of an eye, leaving an after-image where it stood.</summary>
public sealed class BlinkMovement : Component
{
    const float HorizontalOffsetToEnemyDuringJump = 0.65f;

    /// <summary>A hair further from the viewer than the target, so that he never hides whom he strikes.</summary>
    const float Behind = 0.02f;

    static readonly Vector2 EdgeMargin = new(0.7f, 0);

    /// <summary>Seconds that a blink takes.</summary>
    float _moveHeroToTargetTime = 0.035f;

    /// <summary>How far before its feet the blade bites, in units.</summary>
    float _reach = 0.8f;

    string? _leaveEffect;
    string? _arriveEffect;
    string? _blinkSound;

    IAudioService _audio;
    LevelBounds _bounds;

    Character Character => field ??= GetComponentInChildren<Character>()!;

    void Construct(IAudioService audio, LevelBounds bounds)
    {
        _audio = audio;
        _bounds = bounds;
    }

    /// <summary>Lands on the target's left or right, facing it; on its other side where that is off the field or more crowded.</summary>
    public IEnumerator MoveBeside(AttackableBehaviour target, bool onItsLeft)
    {
        var feet = target.Transform.Position + new Vector2(0, Behind);
        var gap = new Vector2(MathF.Max(HorizontalOffsetToEnemyDuringJump, _reach + target.BodyRadius), 0);
        Vector2[] sides = onItsLeft ? [feet - gap, feet + gap] : [feet + gap, feet - gap];
        var places = sides.Where(HasRoom).DefaultIfEmpty(sides[1]);

        // A spirit has no footing: it can be seen through, so it is in nobody's way.
        var place = GetComponent<UnitFooting>()?.ChooseAmong(places) ?? places.First();
        return MoveTo(place, facing: place.X < feet.X ? 1 : -1);
    }

    public IEnumerator MoveTo(Vector2 point, int facing)
    {
        _audio.PlaySfx(_blinkSound);
        var way = point.X < Transform.Position.X ? -1 : 1;
        if (_leaveEffect != null) World.Effects.Play(_leaveEffect, Character.BodyPoint, way).Scaled(Character.EffectScale);
        Character.Facing = facing;
        Transform.KillTweens(complete: true);
        yield return Transform.MoveLocalTo(Transform.ToParentSpace(point), _moveHeroToTargetTime);

        if (_arriveEffect != null) World.Effects.Play(_arriveEffect, Character);
    }

    bool HasRoom(Vector2 point) => _bounds.Clamp(point, EdgeMargin).X == point.X;
}
