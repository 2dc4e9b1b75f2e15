/*
 * Shows a slider with a track, a fill and a knob that reacts to presses. Each update advances the
 * knob's scale and compares the rounded step with the last one to decide on a sound, and drawing
 * only reads the results.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>The game's slider: a track, a fill and a knob that ticks as it is moved.</summary>
[Element("Slider")]
public class UISlider : Slider
{
    const int Ticks = 20;
    const float KnobSide = 88;

    readonly PressFeel _feel = new();
    IAudioService? _audio;
    float _knobScale = 1;
    int _tick;

    public UISlider()
    {
        Size = new Vector2(664, 48);
        TouchSize = new Vector2(96);
        Inset = 32;
    }

    void Construct(IAudioService? audio = null) => _audio = audio;

    protected override void OnStateChanged() => _feel.Follow(this);

    protected override void OnUpdate()
    {
        _knobScale = _feel.Advance(Clock.RealDeltaTime);
        // For example, 0.52 * 20 = 10.4 is step 10, and 0.53 gives 10.6, so step 11.
        var tick = (int)MathF.Round(Fraction * Ticks);
        if (tick != _tick && IsPressed) _audio?.PlaySfx("slider");
        // Kept up to date without a press too, so a value set by code makes no late tick.
        _tick = tick;
    }

    protected override void Draw(Painter painter)
    {
        var look = Interactable ? Look.Plain : Look.Grey;
        var knob = new Vector2(float.Lerp(Bounds.Left + Inset, Bounds.Right - Inset, Fraction), Bounds.Center.Y);
        painter.DrawSliced(World.Art.Get("slider-track/track"), Bounds, Color.White, look);
        // The fill ends 24 past the knob's centre, hidden under its half side of 44.
        painter.DrawSliced(World.Art.Get("slider-track/fill"), Bounds with { Width = knob.X - Bounds.Left + 24 }, Color.White, look);
        painter.Draw(World.Art.Get("slider-knob"), Rect.Around(knob, new Vector2(KnobSide * _knobScale)), Color.White, look);
    }
}
