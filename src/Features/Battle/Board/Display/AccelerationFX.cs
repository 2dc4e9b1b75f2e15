/*
 * Scrolls pale streaks down the board field and sets the camera's tremble, both by one intensity.
 * SetIntensity clamps the value and passes the tremble to the camera. OnUpdate then adds up the
 * distance travelled, and Draw derives each streak's place from that sum alone.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Board;

/// <summary>Shows that the board runs fast: streaks race down the field and the picture trembles.</summary>
[Element]
public sealed class AccelerationFX : Drawable
{
    const int Streaks = 14;
    const float StreakLength = 260;

    /// <summary>Pixels a real second.</summary>
    float _minParticlesSpeed = 1200;
    float _maxParticlesSpeed = 2600;

    /// <summary>Pixels.</summary>
    float _maxAmplitudeGain = 1.5f;

    float _travelled;

    public float Intensity { get; private set; }

    public void SetIntensity(float intensity)
    {
        Intensity = Maths.Clamp01(intensity);
        World.Camera.Tremble = _maxAmplitudeGain * Intensity;
    }

    protected override void OnUpdate()
    {
        if (Intensity > 0 && Clock.TimeScale > 0)
        {
            // Real time keeps the streaks' pace apart from the time scale; the test above still
            // halts them at scale zero.
            _travelled += float.Lerp(_minParticlesSpeed, _maxParticlesSpeed, Intensity) * Clock.RealDeltaTime;
        }
    }

    protected override void Draw(Painter painter)
    {
        if (Intensity <= 0) return;
        var field = BoardField.Box.Transformed(Camera.UnitsToPixels);
        var light = Color.White.WithAlpha(0.3f * Intensity);
        for (var i = 0; i < Streaks; i++)
        {
            var x = field.Left + field.Width * (i + 0.5f) / Streaks;
            // Each streak starts a full length above the field and wraps at its bottom edge, so
            // the jump back is unseen. Factors of 0.8, 1 and 1.2 keep neighbours out of step.
            var y = field.Top - StreakLength + (_travelled * (0.8f + i % 3 * 0.2f) + i * i * 173) % (field.Height + StreakLength);
            painter.Gradient(new Rect(x - 3, y, 6, StreakLength).Intersect(field), light.WithAlpha(0), light);
        }
    }
}
