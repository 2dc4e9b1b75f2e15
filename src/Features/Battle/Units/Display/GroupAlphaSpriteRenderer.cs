using Brimvale.Engine.Animation;
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>Fades the characters and sprites on and under its object together, to let a unit vanish and come back.</summary>
public sealed class GroupAlphaSpriteRenderer : Component
{
    List<Character> _characters = [];
    List<SpriteRenderer> _sprites = [];

    public float Alpha { get; private set; } = 1;

    protected override void OnCreated() => UpdateTargetSpriteRenderers();

    public void UpdateTargetSpriteRenderers()
    {
        _characters = GetComponentsInChildren<Character>();
        _sprites = GetComponentsInChildren<SpriteRenderer>();
    }

    public void SetAlpha(float alpha)
    {
        Alpha = alpha;
        foreach (var character in _characters) character.Alpha = alpha;
        foreach (var sprite in _sprites) sprite.Color = sprite.Color.WithAlpha(alpha);
    }

    public void MakeVisible() => SetAlpha(1);

    public void MakeInvisible() => SetAlpha(0);

    /// <summary>Replaces a running fade. Without a duration the alpha is set at once, whatever the delay.</summary>
    public void TweenAlpha(float targetAlpha, float duration, float delay = 0)
    {
        World.Tweens.Kill(this);
        if (duration == 0) SetAlpha(targetAlpha);
        else World.Tweens.To(() => Alpha, SetAlpha, targetAlpha, duration).Eased(Ease.Linear).After(delay).BoundTo(this);
    }
}
