/*
 * Fills the visible area, or just the lane's height if there is a lane, with a dark tint. The
 * unit's events start fades of _alpha, which Draw reads.
 */
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Lanes;

namespace Brimvale.Features.Battle.Units;

/// <summary>Darkens the scenery behind the fighters while its unit spends an extra life.</summary>
[Element]
public sealed class ReviveDimmer : Drawable
{
    const float Darkness = 0.5f;
    const float FadeInSeconds = 0.5f;
    const float FadeOutSeconds = 0.2f;

    Lane? _lane;
    float _alpha;

    void Construct(Lane? lane = null) => _lane = lane;

    protected override void OnCreated()
    {
        base.OnCreated();
        var attackable = GetComponentInParent<AttackableBehaviour>()!;
        // In real time, so that a slowed game clock does not stretch the fade.
        attackable.OnExtraLifeStarted += () => FadeTo(Darkness, FadeInSeconds).InRealTime();
        attackable.OnRevive += _ => FadeTo(0, FadeOutSeconds);
    }

    protected override void Draw(Painter painter)
    {
        if (_alpha <= 0) return;

        var area = painter.VisibleArea;
        if (_lane != null) area = area.Between(PixelsTo(_lane.Top), PixelsTo(_lane.Bottom));
        painter.Fill(area, UnitPalette.Ink.WithAlpha(_alpha));
    }

    /// <summary>
    /// Turns a world height into the painter's pixels, relative to this object and growing
    /// downwards.
    /// </summary>
    float PixelsTo(float height) => (Transform.Position.Y - height) * Camera.PixelsPerUnit;

    Tween FadeTo(float alpha, float seconds)
    {
        // Stops the running fade, or both would write _alpha; the new one starts from the value
        // reached.
        World.Tweens.Kill(this);
        return World.Tweens.To(() => _alpha, value => _alpha = value, alpha, seconds).BoundTo(this);
    }
}
