namespace Brimvale.Engine.Drawing;

/// <summary>How letters look. The colour runs from the top of a capital to the baseline; measures are shares of the text size.</summary>
/// <param name="Outline">The outline's width on each side.</param>
/// <param name="Drop">How much lower the outline is drawn a second time.</param>
/// <param name="Spacing">What is added after every letter.</param>
public readonly record struct TextInk(
    Color Top, Color Bottom, float Outline = 0, Color OutlineColor = default, float Drop = 0, float Spacing = 0)
{
    public TextInk(Color color) : this(color, color)
    {
    }
}

/// <summary>A text of several runs draws all outlines first, so that none covers the letter before it.</summary>
[Flags]
public enum TextPass { Outline = 1, Fill = 2, Both = Outline | Fill }
