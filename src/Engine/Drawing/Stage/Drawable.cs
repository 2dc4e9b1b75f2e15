namespace Brimvale.Engine.Drawing;

/// <summary>The coarse order of drawing, back to front.</summary>
public enum SortingLayer { Background = -1, Default, Units, Effects, Board, WorldInterface, Interface, Overlay }

/// <summary>A component that can be seen. Things are drawn by layer, order, height if they ask for it, and place in the tree.</summary>
public abstract class Drawable : Component
{
    public SortingLayer Layer { get; set; }

    /// <summary>Within a layer, higher is nearer.</summary>
    public int Order { get; set; }

    /// <summary>Whether, among those of the same order, what stands lower in the world is nearer.</summary>
    public bool SortByY { get; set; }

    /// <summary>Whether it draws in interface coordinates, untouched by the camera and by its transform.</summary>
    protected virtual bool InScreenSpace => false;

    /// <summary>Whether it draws its descendants itself, so that the stage leaves them out.</summary>
    protected virtual bool DrawsChildren => false;

    /// <summary>Whether it takes its own place in the order even below one that draws its children.</summary>
    protected virtual bool SortsItself => false;

    internal bool HostsChildren => DrawsChildren;
    internal bool LeavesHost => SortsItself;
    internal bool IgnoresCamera => InScreenSpace;
    internal bool IsBeingDrawn { get; private set; }
    internal bool HasFailed { get; set; }

    /// <summary>Draws in reference pixels, y down, with the origin at the object. It must change nothing that the rules can see.</summary>
    protected abstract void Draw(Painter painter);

    internal void DrawNow(Painter painter)
    {
        IsBeingDrawn = true;
        try
        {
            Draw(painter);
        }
        finally
        {
            IsBeingDrawn = false;
        }
    }
}
