/*
 * Animates one scale value: the owner calls Follow when the control's state changes, Advance each
 * frame to get the scale, and Reset to drop any move under way.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>The scale of something pressed: down to 0.94 at once, back over 1.04, and a little larger under the mouse.</summary>
sealed class PressFeel
{
    const float PressedScale = 0.94f;
    const float HoveredScale = 1.025f;
    const float Overshoot = 0.07f;

    float _from = 1;
    float _to = 1;
    float _scale = 1;
    float _seconds = 1;
    float _elapsed;
    bool _bounces;

    public void Follow(Control control)
    {
        var to = control.IsPressed ? PressedScale : control is { IsHovered: true, Interactable: true } ? HoveredScale : 1;
        // An unchanged target must not restart the move.
        if (to == _to) return;
        // Reads the old target before it is replaced, so only a release bounces.
        _bounces = _to == PressedScale;
        (_from, _to, _elapsed, _seconds) = (_scale, to, 0, control.IsPressed ? 0.06f : 0.14f);
    }

    public void Reset() => (_from, _to, _scale, _bounces) = (1, 1, 1, false);

    public float Advance(float seconds)
    {
        _elapsed = Math.Min(_seconds, _elapsed + seconds);
        var share = _elapsed / _seconds;
        // The extra term is 0 at both ends and peaks near 0.041 at two thirds of the way.
        _scale = share >= 1 ? _to : Ease.EaseOutQuad.Evaluate(_from, _to, share)
            + (_bounces ? Overshoot * 4 * share * share * (1 - share) : 0);
        return _scale;
    }
}
