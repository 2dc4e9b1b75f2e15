/*
 * Moves a tutorial pointer in loops: each update advances two clocks by real time and works out
 * positions, scales and alpha afresh from them. Hop only resets the second clock, which the next
 * update turns into a lift shared by arrow and hand.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Tutorial;

/// <summary>Keeps the arrow bobbing, the hand pressing and the focus swelling, and lets them hop at a click that missed.</summary>
public sealed class UIPointerMotion : Component
{
    const float BobSeconds = 0.45f, BobHeight = 24;
    const float PressSeconds = 1.2f, PressShare = 0.3f;
    const float SwellSeconds = 0.9f;
    const float HopSeconds = 0.3f, HopHeight = 50;

    Transform _arrow;
    Transform _hand;
    Graphic _ripple;
    Transform _focus;

    float _time;
    float _sinceHop = HopSeconds;

    public void Hop() => _sinceHop = 0;

    protected override void OnUpdate()
    {
        _time += Clock.RealDeltaTime;
        _sinceHop += Clock.RealDeltaTime;
        var hop = HopHeight * Arch(_sinceHop / HopSeconds);
        var beat = _time % PressSeconds / PressSeconds;
        // The ripple leaves 0 when the hand is pressed deepest, at beat 0.15 with scale 0.88, and
        // is full at beat 0.65.
        var spread = Maths.Clamp01((beat - PressShare / 2) * 2);

        _arrow.LocalPosition = new Vector2(0, -hop - BobHeight * Arch(_time / (2 * BobSeconds) % 1));
        _hand.LocalPosition = new Vector2(0, -hop);
        _hand.LocalScale = new Vector2(1 - 0.12f * Arch(beat / PressShare));
        _ripple.Transform.LocalScale = new Vector2(0.4f + 0.8f * spread);
        _ripple.Alpha = spread > 0 ? 1 - spread : 0;
        _focus.LocalScale = new Vector2(1 + 0.04f * Arch(_time / SwellSeconds % 1));
    }

    /// <summary>
    /// Half a sine wave: 0 at share 0, 1 at 0.5, and held at 0 from 1 on, which ends a hop.
    /// </summary>
    static float Arch(float share) => MathF.Sin(MathF.PI * Maths.Clamp01(share));
}
