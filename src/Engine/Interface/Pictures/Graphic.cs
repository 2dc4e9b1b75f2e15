using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

/// <summary>A box that shows something in one colour.</summary>
public abstract class Graphic : Box
{
    /// <summary>Multiplies the colours of a drawing; for a plain shape it is the colour.</summary>
    public virtual Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Adds its colours to what lies behind, as light does.</summary>
    public bool Additive { get; set; }

    protected virtual bool IsUnseen => Color.A <= 0;

    protected internal sealed override void Draw(Painter painter)
    {
        if (IsUnseen) return;
        painter.Additive |= Additive;
        Paint(painter);
    }

    protected abstract void Paint(Painter painter);
}
