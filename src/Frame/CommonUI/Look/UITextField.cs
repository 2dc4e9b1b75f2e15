/*
 * Builds a text field from a clipping box that holds two lines, one for the typed text and one for
 * the hint. Drawing is separate and picks its colours from the focus and from whether the field
 * can be used.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>The game's text field: white paper in an ink line, which turns blue while the player types.</summary>
[Element("TextField")]
public class UITextField : TextField, IElementBuilder
{
    public UITextField()
    {
        Size = new Vector2(640, 104);
        Padding = new Edges(28, 8, 28, 8);
    }

    /// <summary>The key of what the empty field says.</summary>
    public string? Hint { get; set; }

    public SceneObject Build()
    {
        var paper = Add<Box>("TextField.Paper");
        paper.Clips = true;
        Label = AddLine(paper, "TextField.Label");
        if (Multiline) Label.Align = Anchor.TopLeft;
        Placeholder = AddLine(paper, "TextField.Hint");
        // Hint is read only here, so setting it after Build leaves the placeholder as it was.
        Placeholder.Key = Hint;
        Placeholder.Color = Palette.QuietDark.WithAlpha(0.7f);
        Placeholder.Fit = TextFit.Line;
        Object.GetOrAddComponent<UIButtonSounds>();
        return Object;
    }

    protected override void Draw(Painter painter)
    {
        // Painted from back to front. The paper is inset by 13 on one edge instead of 6, which
        // leaves a strip of shade 7 thick there.
        painter.RoundedBox(Bounds, 30, IsFocused ? Palette.Indigo : Palette.Ink);
        painter.RoundedBox(Bounds.Grown(-6), 24, Palette.CreamShade);
        painter.RoundedBox(new Edges(6, 13, 6, 6).Inside(Bounds), 24, Interactable ? Color.White : Palette.Quiet);
    }

    static Text AddLine(Box paper, string name)
    {
        var line = paper.Add<Text>(name);
        line.Style = TextStyles.Speech;
        line.Align = Anchor.Left;
        line.Stretch = Axes.Both;
        return line;
    }
}
