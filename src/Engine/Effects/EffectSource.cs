using Brimvale.Engine.Animation;

namespace Brimvale.Engine.Effects;

/// <summary>Plays a recipe at its object each time it is enabled, and stops a repeating one when it is disabled.</summary>
public sealed class EffectSource : Component
{
    Effect? _effect;
    bool _isDue;

    /// <summary>The name of a file in content/effects.</summary>
    public string Recipe { get; set; } = "";

    /// <summary>Plays it on this character instead, with anchor, fit and flash.</summary>
    public Character? On { get; set; }

    public float Size { get; set; } = 1;
    public Color Tint { get; set; } = Color.White;

    /// <summary>In a canvas it always does.</summary>
    public bool UsesRealTime { get; set; }

    /// <summary>In the world, it is drawn in front of the ball board.</summary>
    public bool OnBoard { get; set; }

    public bool IsPlaying => _isDue || _effect is { IsDone: false };

    // It waits for the end of the frame, because a pooled object is enabled first and put in its place afterwards.
    protected override void OnEnabled() => _isDue = true;

    protected override void OnLateUpdate()
    {
        if (!_isDue) return;
        _isDue = false;
        var facing = Math.Sign(Transform.Scale.X);
        _effect = On != null ? World.Effects.Play(Recipe, On) : World.Effects.Play(Recipe, Transform, facing: facing);
        _effect.Scaled(Size).Tinted(Tint);
        if (OnBoard) _effect.OnBoard();
        if (UsesRealTime) _effect.InRealTime();
    }

    protected override void OnDisabled()
    {
        _isDue = false;
        _effect?.Stop();
    }
}
