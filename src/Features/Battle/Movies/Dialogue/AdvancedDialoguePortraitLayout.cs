/*
 * Shows one speaker or listener and picks the movement by comparing the new actor and portrait
 * with those shown last. The actor is remembered only while the component is enabled.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>A portrait that slides in for a new speaker, hops for each further line and swells at a new feeling.</summary>
public sealed class AdvancedDialoguePortraitLayout : Component
{
    const float SlideWay = 260;
    const float SlideSeconds = 0.22f;
    const float HopHeight = 12;
    const float Swell = 0.04f;
    const float HopSeconds = 0.1f;

    public bool IsRight;

    /// <summary>What moves; its origin is under the portrait.</summary>
    Transform _figure;

    Image _portraitImage;
    Text? _nameText;

    MovieActorData? _actor;

    public void Show(MovieActorData? actor, MovieActorEmotion emotion, bool mirror)
    {
        Object.SetActive(actor != null);
        if (actor == null) return;

        var portrait = actor.GetPortraitForEmotion(emotion);
        // A line may come in the middle of a slide or hop; without the reset the next movement
        // would start from a shifted or swollen figure.
        _figure.KillTweens();
        (_figure.LocalPosition, _figure.LocalScale) = (Vector2.Zero, Vector2.One);
        // Compared before the new actor and sprite are stored below; afterwards no change could be
        // seen.
        if (actor != _actor) SlideIn();
        else Hop(swells: portrait != _portraitImage.Sprite);

        _actor = actor;
        _portraitImage.Sprite = portrait;
        // Mirrors only a portrait on the right; on the left the scale stays 1 whatever the flag
        // says.
        _portraitImage.Transform.LocalScale = new Vector2(IsRight && mirror ? -1 : 1, 1);
        _nameText?.Key = actor.Name?.Key ?? "";
    }

    /// <summary>
    /// Makes the same actor slide in again at the next showing, not hop.
    /// </summary>
    protected override void OnDisabled() => _actor = null;

    void SlideIn()
    {
        _figure.LocalPosition = new Vector2(IsRight ? SlideWay : -SlideWay, 0);
        _figure.MoveLocalTo(Vector2.Zero, SlideSeconds).Eased(Ease.EaseOutCubic).InRealTime();
    }

    void Hop(bool swells)
    {
        _figure.MoveLocalTo(new Vector2(0, -HopHeight), HopSeconds).Looping(2, backAndForth: true).InRealTime();
        if (swells) _figure.ScaleTo(1 + Swell, HopSeconds).Looping(2, backAndForth: true).InRealTime();
    }
}
