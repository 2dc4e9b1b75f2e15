/*
 * Holds a frame's pixels row by row without a border, and treats them as opaque whether one is
 * read as a colour or all become an image or PNG.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brimvale.Engine.Platform;

/// <summary>The pixels of one drawn frame.</summary>
public sealed class Snapshot(int width, int height, uint[] pixels)
{
    public int Width => width;

    public int Height => height;

    public Color this[int x, int y] => Pixels.ToColor(pixels[y * width + x] | Pixels.AlphaMask);

    public void SavePng(string path)
    {
        // The full path gives even a bare file name a folder to create.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var image = ToImage();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, png.ToArray());
    }

    public SKImage ToImage() => SKImage.FromPixelCopy(
        new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), MemoryMarshal.AsBytes(pixels.AsSpan()));
}
