using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Interface;

public enum CanvasSpace
{
    /// <summary>Covers the window, untouched by the camera.</summary>
    Screen,

    /// <summary>Stands in the world at its object; inside it measures are reference pixels with y down, as on the screen.</summary>
    World,
}

/// <summary>
/// Lays out, draws and hit-tests the boxes below its object. Inside another canvas it matters only to change the drawing order.
/// </summary>
public sealed partial class Canvas : Drawable
{
    int _laidOutVersion = -1;
    Vector2 _laidOutSize;
    bool _isLayingOut;

    public Canvas() => Layer = SortingLayer.Interface;

    public CanvasSpace Space
    {
        get;
        set
        {
            field = value;
            if (Layer is SortingLayer.Interface or SortingLayer.WorldInterface)
                Layer = value == CanvasSpace.World ? SortingLayer.WorldInterface : SortingLayer.Interface;
        }
    }

    /// <summary>Of a canvas in the world, around its object; a box on the same object may give it instead.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Among canvases that are sorted on their own, higher is nearer.</summary>
    public int SortingOrder
    {
        get => Order;
        set => Order = value;
    }

    /// <summary>
    /// Takes a canvas inside another out of the tree's order and out of its masks, to be drawn by <see cref="SortingOrder"/>.
    /// </summary>
    public bool OverrideSorting { get; set; }

    internal bool IsRoot => RootOf(Object) == this;
    internal bool StandsAlone => OverrideSorting || IsRoot;

    protected override bool InScreenSpace => RootOf(Object)!.Space == CanvasSpace.Screen;
    protected override bool DrawsChildren => true;
    protected override bool SortsItself => OverrideSorting;

    /// <summary>Lays the canvas out if anything in it, or the window, has changed.</summary>
    public void UpdateLayout()
    {
        const int mostPasses = 4;
        if (_isLayingOut) return;
        var size = Space == CanvasSpace.Screen ? World.Screen.Size : Size;
        _isLayingOut = true;
        try
        {
            // Elements that dress themselves by the size they get need a second pass.
            for (var pass = 0; pass < mostPasses && (_laidOutVersion != Object.TreeVersion || _laidOutSize != size); pass++)
            {
                (_laidOutVersion, _laidOutSize) = (Object.TreeVersion, size);
                Arrange(size);
            }
        }
        finally
        {
            _isLayingOut = false;
        }
    }

    internal static Canvas? RootOf(SceneObject? target)
    {
        Canvas? root = null;
        for (var at = target; at != null && root is not { Space: CanvasSpace.World }; at = at.Parent)
            root = at.GetComponent<Canvas>() ?? root;
        return root;
    }

    /// <summary>From the space of an object in this root canvas to window coordinates.</summary>
    internal Matrix3x2 ScreenMatrixOf(SceneObject target) => Space == CanvasSpace.Screen
        ? target.Transform.Matrix
        : InnerMatrixOf(target) * Camera.PixelsToUnits * Transform.Matrix * World.Camera.ToScreen();

    internal bool IsInFrontOf(Canvas other) =>
        Layer != other.Layer ? Layer > other.Layer : Order != other.Order ? Order > other.Order : ComesAfter(Object, other.Object);

    /// <summary>The frontmost box under a point of the window, leaving out canvases that are sorted on their own.</summary>
    internal Box? Raycast(Vector2 point)
    {
        for (var above = Object.Parent; above != null; above = above.Parent)
        {
            if (above.GetComponent<CanvasGroup>() is { Enabled: true, BlocksRaycasts: false }) return null;
        }

        var root = RootOf(Object)!;
        root.UpdateLayout();
        return Hit(Object, root.ScreenMatrixOf(Object), point);
    }

    protected override void OnEnabled() => World.Interface.Add(this);

    protected override void OnDisabled() => World.Interface.Remove(this);

    void Arrange(Vector2 size)
    {
        var box = GetComponent<Box>();
        if (Space == CanvasSpace.Screen) Transform.LayoutOffset = size / 2;
        else if (box != null) size = box.Measure(size);

        var area = Rect.Around(Vector2.Zero, size);
        if (box != null) box.ArrangeAsRoot(area);
        else Box.ArrangeChildrenOf(Object, area, Placement.Picture);
    }

    Matrix3x2 InnerMatrixOf(SceneObject target) =>
        target == Object ? Matrix3x2.Identity : target.Transform.LocalMatrix * InnerMatrixOf(target.Parent!);

    static Box? Hit(SceneObject target, Matrix3x2 matrix, Vector2 point)
    {
        if (target.GetComponent<CanvasGroup>() is { Enabled: true, BlocksRaycasts: false }) return null;
        if (!Matrix3x2.Invert(matrix, out var inverse)) return null;
        var local = Vector2.Transform(point, inverse);
        var box = target.GetComponent<Box>();
        if (box is { Clips: true } && !box.Bounds.Contains(local)) return null;

        for (var i = target.Children.Count - 1; i >= 0; i--)
        {
            var child = target.Children[i];
            if (BelongsToParent(child) && Hit(child, child.Transform.LocalMatrix * matrix, point) is { } hit) return hit;
        }

        if (box is not { Enabled: true }) return null;
        var stops = box.BlocksPointer || target.GetComponent<IPointerListener>() is Component { Enabled: true };
        return stops && Rect.Around(box.Bounds.Center, Vector2.Max(box.Bounds.Size, box.TouchSize)).Contains(local) ? box : null;
    }

    static bool BelongsToParent(SceneObject child) =>
        child.ActiveSelf && child.GetComponent<Canvas>() is null or { Enabled: true, OverrideSorting: false };

    static bool ComesAfter(SceneObject first, SceneObject second)
    {
        if (first.IsWithin(second)) return true;
        if (second.IsWithin(first)) return false;
        while (first.Parent != null && !second.IsWithin(first.Parent)) first = first.Parent;
        while (second.Parent != first.Parent) second = second.Parent!;
        return first.SiblingIndex > second.SiblingIndex;
    }
}
