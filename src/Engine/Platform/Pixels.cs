using System.Buffers;
using SkiaSharp;

namespace Brimvale.Engine.Platform;

/// <summary>Premultiplied RGBA pixels in borrowed memory, framed by a copy of their outermost row for linear sampling to look at.</summary>
readonly struct Pixels : IDisposable
{
    public const uint AlphaMask = 0xFF000000;

    readonly uint[] _buffer;

    Pixels(int width, int height)
    {
        Width = width;
        Height = height;
        var length = (width + 2) * (height + 2);
        _buffer = length <= 1 << 18 ? ArrayPool<uint>.Shared.Rent(length) : GC.AllocateUninitializedArray<uint>(length);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>All pixels, with the frame: two wider and two higher.</summary>
    public Span<uint> Framed => _buffer.AsSpan(0, (Width + 2) * (Height + 2));

    public bool IsOpaque => !Framed.ContainsAnyInRange(0u, AlphaMask - 1);

    public Span<uint> Row(int y) => _buffer.AsSpan((y + 1) * (Width + 2) + 1, Width);

    public static Color ToColor(uint pixel) =>
        new((pixel & 255) / 255f, (pixel >> 8 & 255) / 255f, (pixel >> 16 & 255) / 255f, (pixel >> 24) / 255f);

    public static unsafe Pixels Paint(int width, int height, Action<SKCanvas> paint)
    {
        var pixels = new Pixels(width, height);
        pixels.Framed.Clear();
        fixed (uint* first = pixels.Row(0))
        {
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info, (nint)first, (width + 2) * sizeof(uint));
            paint(surface.Canvas);
        }

        pixels.CopyEdgesToFrame();
        return pixels;
    }

    void CopyEdgesToFrame()
    {
        var all = Framed;
        var stride = Width + 2;
        for (var start = stride; start < all.Length - stride; start += stride)
        {
            all[start] = all[start + 1];
            all[start + stride - 1] = all[start + stride - 2];
        }

        all.Slice(stride, stride).CopyTo(all);
        all.Slice(Height * stride, stride).CopyTo(all[^stride..]);
    }

    public void Dispose()
    {
        if (_buffer.Length <= 1 << 18 && uint.IsPow2((uint)_buffer.Length)) ArrayPool<uint>.Shared.Return(_buffer);
    }
}
