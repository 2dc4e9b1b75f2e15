/*
 * Paints a picture with Skia straight into a pooled or newly allocated array that has one spare
 * pixel on every side. Paint takes the memory, clears it, runs the caller's drawing and only then
 * fills the border from the finished edges. Whoever receives the value must dispose it once, after
 * the last use of its spans, because copies of the struct share one array.
 */
using System.Buffers;
using SkiaSharp;

namespace Brimvale.Engine.Platform;

/// <summary>Premultiplied RGBA pixels in borrowed memory, framed by a copy of their outermost row for linear sampling to look at.</summary>
readonly struct Pixels : IDisposable
{
    public const uint AlphaMask = 0xFF000000;

    const int PixelsInABand = 100_000;
    /// <summary>
    /// Must stay a power of two: the shared pool rounds lengths up to one, so a borrowed array
    /// never exceeds this and Dispose can tell it by length. A 510x510 picture needs 512 * 512 =
    /// 262,144 and is just borrowed.
    /// </summary>
    const int LongestBorrowed = 1 << 18;

    readonly uint[] _buffer;

    Pixels(int width, int height)
    {
        Width = width;
        Height = height;
        var length = (width + 2) * (height + 2);
        _buffer = length <= LongestBorrowed ? ArrayPool<uint>.Shared.Rent(length) : GC.AllocateUninitializedArray<uint>(length);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>All pixels, with the frame: two wider and two higher.</summary>
    public Span<uint> Framed => _buffer.AsSpan(0, (Width + 2) * (Height + 2));

    /// <summary>
    /// Alpha is the top byte, so any value below 0xFF000000 is a pixel that is not fully opaque.
    /// </summary>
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
            // A scenery would hold a frame up for long, so large pictures are painted in bands, side by side.
            var address = (nint)first;
            // 1000x1000 pixels ask for 10 bands, but get no more than there are processors or
            // rows. With several bands, paint runs on several threads at once, each with its own
            // canvas.
            var bands = Math.Clamp(width * height / PixelsInABand, 1, Math.Min(height, Environment.ProcessorCount));
            if (bands == 1) PaintBand(address, width, 0, height, paint);
            else Parallel.For(0, bands, band => PaintBand(address, width, height * band / bands, height * (band + 1) / bands, paint));
        }

        pixels.CopyEdgesToFrame();
        return pixels;
    }

    static void PaintBand(nint first, int width, int top, int bottom, Action<SKCanvas> paint)
    {
        var stride = (width + 2) * sizeof(uint);
        var info = new SKImageInfo(width, bottom - top, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info, first + top * stride, stride);
        surface.Canvas.Translate(0, -top);
        paint(surface.Canvas);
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

        // The sides are filled by now, so copying whole rows gives the corners their colour too.
        all.Slice(stride, stride).CopyTo(all);
        all.Slice(Height * stride, stride).CopyTo(all[^stride..]);
    }

    public void Dispose()
    {
        if (_buffer.Length <= LongestBorrowed) ArrayPool<uint>.Shared.Return(_buffer);
    }
}
