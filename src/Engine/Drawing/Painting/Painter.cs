using System.Drawing;
using System.Numerics;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

/// <summary>What <see cref="Painter.Save"/> keeps.</summary>
public readonly record struct PainterState(Matrix3x2 Matrix, Color Tint, bool Additive);

/// <summary>What a frame cost.</summary>
public readonly record struct DrawStatistics(int Calls, int Triangles, long TextureBytes);

/// <summary>Draws a frame. Coordinates are reference pixels with y down, taken to the window by <see cref="Matrix"/>.</summary>
public sealed partial class Painter : IDisposable
{
    const int FramesUntilResized = 10;
    const float Invisible = 1 / 512f;

    readonly GraphicsDevice _device;
    readonly DrawList _list = new();
    readonly Drafts _drafts = new();
    readonly Atlas _atlas;
    readonly PaintingCache<SpritePaintable> _sprites;
    readonly PaintingCache<GlyphPaintable> _glyphs;
    Size _frameSize;
    int _frame;
    int _resizedFrame;
    float _baseScale;

    internal Painter(GraphicsDevice device)
    {
        _device = device;
        _atlas = new Atlas(device);
        _sprites = new(_atlas, _drafts, device.MaxTextureSize);
        _glyphs = new(_atlas, _drafts, device.MaxTextureSize);
    }

    /// <summary>From the coordinates that are drawn in to pixels of the window.</summary>
    public Matrix3x2 Matrix { get; set; }

    /// <summary>From interface coordinates to pixels of the window.</summary>
    public Matrix3x2 ScreenMatrix { get; private set; }

    /// <summary>From units of the world, y up, to pixels of the window.</summary>
    public Matrix3x2 WorldMatrix { get; internal set; }

    /// <summary>Multiplies every colour.</summary>
    public Color Tint { get; set; }

    /// <summary>Whether colours are added to the picture, as light, instead of covering it.</summary>
    public bool Additive { get; set; }

    public DrawStatistics Statistics => new(_list.Calls.Length, _list.Indices.Length / 3, _atlas.Bytes);

    /// <summary>Pixels of the window for one pixel drawn, along the axis that is stretched most.</summary>
    public float PixelScale =>
        MathF.Sqrt(Math.Max(Matrix.M11 * Matrix.M11 + Matrix.M12 * Matrix.M12, Matrix.M21 * Matrix.M21 + Matrix.M22 * Matrix.M22));

    bool IsUpright => Matrix.M12 == 0 && Matrix.M21 == 0;

    public PainterState Save() => new(Matrix, Tint, Additive);

    public void Restore(in PainterState state) => (Matrix, Tint, Additive) = state;

    /// <summary>Moves, turns or scales what is drawn from now on, inside the present matrix.</summary>
    public void Apply(in Matrix3x2 local) => Matrix = local * Matrix;

    /// <summary>Draws reference pixels, y down, around a point of the world from now on.</summary>
    public void PlaceAt(Vector2 worldPosition) => Matrix = Camera.PixelsToUnits * Matrix3x2.CreateTranslation(worldPosition) * WorldMatrix;

    internal void DrawFrame(World world, Texture? frame = null, bool still = false)
    {
        if (world.Stage.PaintingsAreStale) ForgetPaintings();
        world.Stage.PaintingsAreStale = false;
        BeginFrame(world.Screen, still);
        do
        {
            BeginDraft();
            world.Stage.Draw(this);
        }
        while (_drafts.TryBeginNext());

        _device.Play(_list, world.Camera.Background, frame);
    }

    /// <summary>Drops every texture; what is still shown is painted again.</summary>
    internal void ForgetTextures()
    {
        _list.Clear();
        _atlas.Dispose();
        _device.DropLayers();
        ForgetLostPages();
    }

    public void Dispose() => ForgetTextures();

    void BeginFrame(Screen screen, bool still)
    {
        _frame++;
        var size = new Size(screen.PixelWidth, screen.PixelHeight);
        if (size != _frameSize) (_frameSize, _resizedFrame) = (size, _frame);

        // While the window's edge is being dragged the old paintings are stretched.
        if (_baseScale != screen.Scale && (still || _baseScale == 0 || _frame - _resizedFrame >= FramesUntilResized))
        {
            _baseScale = screen.Scale;
            ForgetPaintings();
        }

        if (_atlas.Trim(_frame, size)) ForgetLostPages();
        _drafts.Begin();
        _sprites.BeginFrame(_frame, _baseScale, still);
        _glyphs.BeginFrame(_frame, _baseScale, still);
        ScreenMatrix = Matrix3x2.CreateScale(screen.Scale);
    }

    void BeginDraft()
    {
        _list.Clear();
        CloseClipsAndLayers();
        Restore(new PainterState(ScreenMatrix, Color.White, Additive: false));
    }

    void ForgetPaintings()
    {
        _atlas.Clear();
        _sprites.Clear();
        _glyphs.Clear();
        NativeHeap.Trim();
    }

    void ForgetLostPages()
    {
        _sprites.ForgetLostPages();
        _glyphs.ForgetLostPages();
    }

    /// <summary>A colour as the device takes it: tinted and premultiplied. Light is a colour without alpha.</summary>
    Vector4 Mix(Color color)
    {
        var alpha = Math.Clamp(color.A * Tint.A, 0, 1);
        return new Vector4(color.R * Tint.R * alpha, color.G * Tint.G * alpha, color.B * Tint.B * alpha, Additive ? 0 : alpha);
    }

    bool Shows(Color color) => color.A * Tint.A > Invisible;

    void Quad(Texture? texture, Rect to, Rect uv, Vector4 top, Vector4 bottom, bool replaces = false)
    {
        var matrix = Matrix;
        var corners = _list.AddQuad(texture, replaces);
        corners[0] = new Vertex(Vector2.Transform(new Vector2(to.X, to.Y), matrix), top, new Vector2(uv.X, uv.Y));
        corners[1] = new Vertex(Vector2.Transform(new Vector2(to.Right, to.Y), matrix), top, new Vector2(uv.Right, uv.Y));
        corners[2] = new Vertex(Vector2.Transform(new Vector2(to.X, to.Bottom), matrix), bottom, new Vector2(uv.X, uv.Bottom));
        corners[3] = new Vertex(Vector2.Transform(new Vector2(to.Right, to.Bottom), matrix), bottom, new Vector2(uv.Right, uv.Bottom));
    }
}
