/*
 * Draws a switch or a check box, or leaves the look to its children, as the style says. State
 * changes feed the press feel, each update turns that into a scale, and drawing applies it.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

public enum ToggleStyle
{
    /// <summary>
    /// The first value, so a toggle whose style is never set is a switch.
    /// </summary>
    Switch,
    Checkbox,

    /// <summary>No drawing: the children, and the toggle's two looks, are the toggle.</summary>
    Plain,
}

/// <summary>The game's switch and check box.</summary>
[Element("Toggle")]
public class UIToggle : Toggle
{
    readonly PressFeel _feel = new();
    IAudioService? _audio;
    float _scale = 1;

    public UIToggle() => TouchSize = new Vector2(96);

    public ToggleStyle Style { get; set => Change(ref field, value); }

    void Construct(IAudioService? audio = null) => _audio = audio;

    protected override void OnSwitchedByPlayer()
    {
        base.OnSwitchedByPlayer();
        _audio?.PlaySfx(IsOn ? "toggle-on" : "toggle-off");
    }

    protected override void OnStateChanged() => _feel.Follow(this);

    protected override void OnUpdate() => _scale = _feel.Advance(Clock.RealDeltaTime);

    /// <summary>
    /// The two drawn styles have a fixed size whatever the room; Plain is measured by the base
    /// class.
    /// </summary>
    protected override Vector2 MeasureContent(Vector2 known, Vector2 room) => Style switch
    {
        ToggleStyle.Switch => new Vector2(160, 88),
        ToggleStyle.Checkbox => new Vector2(88),
        _ => base.MeasureContent(known, room),
    };

    protected override void Draw(Painter painter)
    {
        if (Style == ToggleStyle.Plain) return;
        var drawing = Style == ToggleStyle.Switch ? (IsOn ? "toggle-on" : "toggle-off") : (IsOn ? "checkbox" : "checkbox/box");
        // Scaling around the centre keeps the toggle in its place while the press changes its
        // size.
        painter.Apply(Matrix3x2.CreateScale(_scale, Bounds.Center));
        painter.Draw(World.Art.Get(drawing), Bounds, Color.White, Interactable ? Look.Plain : Look.Grey);
    }
}
