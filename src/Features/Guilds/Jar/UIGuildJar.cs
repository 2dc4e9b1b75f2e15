/*
 * Animates the jar for the look its owner sets. Show selects the look, swaps the closed and open
 * pictures and puts the lid back; OnUpdate then turns the crank and tilts the jar by that look.
 * LoseLid plays the flight of the lid and ends by calling Show with Opened itself, so awaiting it
 * is enough. Motion runs on real time.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

public enum GuildJarLook { Slow, Fast, Opening, Opened }

/// <summary>The jar. Its crank turns, and the whole of it shakes while it opens, until the lid flies off.</summary>
public sealed class UIGuildJar : Component
{
    const float LidSeconds = 0.5f;
    static readonly Vector2 LidFlight = new(140, -900);
    static readonly Vector2 Mouth = new(0, -170);

    SceneObject _closed, _open;
    Transform _lid, _crank;
    float _slowSeconds = 4;
    float _fastSeconds = 0.8f;
    float _rockDegrees = 2;
    float _shakeDegrees = 6;
    string _shakeSound = "chest-shake";
    string _openSound = "chest-open";
    string _openEffect = "chest-open";

    IAudioService _audio;
    GuildJarLook _look;
    float _seconds;

    void Construct(IAudioService audio) => _audio = audio;

    public void Show(GuildJarLook look)
    {
        if (look == GuildJarLook.Opening) _audio.PlaySfx(_shakeSound);
        (_look, _seconds) = (look, 0);
        _closed.SetActive(look != GuildJarLook.Opened);
        _open.SetActive(look == GuildJarLook.Opened);
        // A flight still running would carry the lid away again after it has been put back below.
        _lid.KillTweens();
        (_lid.LocalPosition, _lid.LocalRotation) = (Vector2.Zero, 0);
    }

    public async Task LoseLid()
    {
        _audio.PlaySfx(_openSound);
        World.Effects.Play(_openEffect, Transform, Mouth);
        var flight = _lid.MoveLocalTo(LidFlight, LidSeconds).Eased(Ease.EaseOutQuad).InRealTime();
        // Runs beside the flight for the same time, so only the flight is awaited; bound to the
        // lid, it doesn't outlast it.
        _ = World.Tweens.Over(LidSeconds, share => _lid.LocalRotation = 200 * share).InRealTime().BoundTo(_lid);
        await flight;
        // The jar may have been destroyed during the flight.
        if (IsDestroyed) return;
        Show(GuildJarLook.Opened);
        _open.Transform.JPunch();
    }

    protected override void OnUpdate()
    {
        _seconds += Clock.RealDeltaTime;
        // A full turn per period: 4 seconds make 90 degrees a second, 0.8 seconds make 450. Every
        // look but Slow uses the fast period.
        _crank.LocalRotation += 360 * Clock.RealDeltaTime / (_look == GuildJarLook.Slow ? _slowSeconds : _fastSeconds);
        // Show sets _seconds to zero, so each swing starts upright. Fast rocks 1.5 times a second.
        // For Opening the phase is 2t + 3t², a rate of 2 + 6t: two swings a second at first, 11.6
        // after 1.6 seconds.
        Transform.LocalRotation = _look switch
        {
            GuildJarLook.Fast => _rockDegrees * MathF.Sin(_seconds * MathF.Tau * 1.5f),

            // Ever faster.
            GuildJarLook.Opening => _shakeDegrees * MathF.Sin((_seconds * 2 + _seconds * _seconds * 3) * MathF.Tau),
            _ => 0,
        };
    }
}
