using Brimvale.Engine.Animation;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>The ghostly double that is pulled out of a drained enemy.</summary>
public sealed class ZorivUnitSpiritBehaviour : Component
{
    Character _character;

    /// <summary>How solid it gets.</summary>
    float _alpha = 0.8f;

    /// <summary>How much larger than its body it grows.</summary>
    float _growth = 1.25f;

    public void CopySpritesFromUnit(UnitBehaviour unit)
    {
        var body = unit.Animation.Character;
        _character.Drawing = body.Drawing;
        _character.Facing = body.Facing;
        _character.Play(ClipNames.Stun);
        Transform.LocalScale = Vector2.Abs(body.Transform.Scale);
    }

    public void FadeIn(float duration)
    {
        _character.Alpha = 0;
        Fade(0, _alpha, duration);
        Transform.ScaleTo(Transform.LocalScale * _growth, 2 * duration);
    }

    public void FadeOutAndDestroy(float duration, float delay) => Fade(_alpha, 0, duration).After(delay).OnComplete(Object.Destroy);

    Tween Fade(float from, float to, float seconds) =>
        World.Tweens.Between(from, to, seconds, alpha => _character.Alpha = alpha).BoundTo(this);
}
