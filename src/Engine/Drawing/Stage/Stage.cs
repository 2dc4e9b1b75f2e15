using System.Numerics;
using System.Runtime.InteropServices;

namespace Brimvale.Engine.Drawing;

/// <summary>Finds what can be seen, puts it in order and draws it. A world that is never drawn pays nothing for it.</summary>
public sealed class Stage(World world)
{
    readonly Stack<List<Entry>> _spareLists = [];

    readonly record struct Entry(Drawable Drawable, float Depth, int Sequence) : IComparable<Entry>
    {
        public int CompareTo(Entry other) =>
            Drawable.Layer != other.Drawable.Layer ? (int)Drawable.Layer - (int)other.Drawable.Layer
            : Drawable.Order != other.Drawable.Order ? Drawable.Order.CompareTo(other.Drawable.Order)
            : Depth != other.Depth ? Depth.CompareTo(other.Depth)
            : Sequence - other.Sequence;
    }

    /// <summary>Set when a scene has gone: the next frame paints afresh, so that textures never hold more than one scene needs.</summary>
    internal bool PaintingsAreStale { get; set; }

    /// <summary>
    /// Draws an object and its descendants with the object at the painter's origin, wherever it stands in the world.
    /// The descendants' places are units of the world, y up.
    /// </summary>
    public void DrawTree(Painter painter, SceneObject root)
    {
        if (!root.ActiveInHierarchy || !Matrix3x2.Invert(root.Transform.Matrix, out var toRoot)) return;
        var outer = painter.WorldMatrix;
        painter.WorldMatrix = toRoot * Camera.UnitsToPixels * painter.Matrix;
        var entries = Borrow();
        Collect(root, entries, hosted: false, takesLeavers: false);
        Sort(entries);
        foreach (var entry in entries)
            Draw(painter, entry.Drawable);
        _spareLists.Push(entries);
        painter.WorldMatrix = outer;
    }

    internal void Draw(Painter painter)
    {
        var view = world.Camera.ToScreen(shaken: true) * painter.ScreenMatrix;
        var start = painter.Save();
        var entries = Borrow();
        foreach (var root in world.RootList)
            Collect(root, entries, hosted: false, takesLeavers: true);
        Sort(entries);
        foreach (var (drawable, _, _) in entries)
        {
            painter.WorldMatrix = view;
            try
            {
                Draw(painter, drawable);
            }
            catch (Exception exception) when (exception is not Platform.PlatformException)
            {
                // One broken picture must neither end the game nor fill the log sixty times a second.
                if (!drawable.HasFailed) world.Log.Error($"{drawable} cannot be drawn: {exception}");
                drawable.HasFailed = true;
                painter.CloseClipsAndLayers();
                painter.Restore(start);
            }
        }

        _spareLists.Push(entries);
    }

    static void Draw(Painter painter, Drawable drawable)
    {
        var state = painter.Save();
        painter.Matrix = drawable.IgnoresCamera
            ? painter.ScreenMatrix
            : Camera.PixelsToUnits * drawable.Transform.Matrix * painter.WorldMatrix;
        drawable.DrawNow(painter);
        painter.Restore(state);
    }

    static void Collect(SceneObject owner, List<Entry> entries, bool hosted, bool takesLeavers)
    {
        if (!owner.ActiveInHierarchy) return;
        var components = owner.Components;
        var host = HostOn(components);
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Drawable { IsActiveAndEnabled: true, IsBeingDrawn: false } drawable) continue;
            var drawnByAnother = hosted || (host != null && host != drawable);
            if (drawable.LeavesHost ? takesLeavers : !drawnByAnother)
                entries.Add(new Entry(drawable, drawable.SortByY ? -owner.Transform.Position.Y : 0, entries.Count));
        }

        hosted |= host != null;
        if (hosted && !takesLeavers) return;
        var children = owner.Children;
        for (var i = 0; i < children.Count; i++)
            Collect(children[i], entries, hosted, takesLeavers);
    }

    static Drawable? HostOn(IReadOnlyList<Component> components)
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Drawable { IsBeingDrawn: false, HostsChildren: true } host) return host;
        return null;
    }

    static void Sort(List<Entry> entries) => CollectionsMarshal.AsSpan(entries).Sort();

    List<Entry> Borrow()
    {
        var entries = _spareLists.TryPop(out var spare) ? spare : [];
        entries.Clear();
        return entries;
    }
}
