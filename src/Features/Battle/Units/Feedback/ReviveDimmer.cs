using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>Darkens the scenery behind the fighters while its unit spends an extra life.</summary>
[Element]
public sealed class ReviveDimmer : Drawable
{
    const float Darkness = 0.5f;
    const float FadeInSeconds = 0.5f;
    const float FadeOutSeconds = 0.2f;

    float _alpha;

    protected override void OnCreated()
    {
        base.OnCreated();
        var attackable = GetComponentInParent<AttackableBehaviour>()!;
        attackable.OnExtraLifeStarted += () => FadeTo(Darkness, FadeInSeconds).InRealTime();
        attackable.OnRevive += _ => FadeTo(0, FadeOutSeconds);
    }

    protected override void Draw(Painter painter)
    {
        if (_alpha > 0) painter.Fill(painter.VisibleArea, UnitPalette.Ink.WithAlpha(_alpha));
    }

    Tween FadeTo(float alpha, float seconds)
    {
        World.Tweens.Kill(this);
        return World.Tweens.To(() => _alpha, value => _alpha = value, alpha, seconds).BoundTo(this);
    }
}
