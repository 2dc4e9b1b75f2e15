/*
 * Shrinks snapshots as they are added and later draws them in a labelled grid saved as one PNG.
 * Add keeps a small image of each snapshot, Save lays them out in the order they came, and Dispose
 * frees them. The sheet owns the images, so Save has to run before Dispose.
 */
using Brimvale.Engine;
using Brimvale.Engine.Platform;
using SkiaSharp;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>Small pictures side by side on one page, each with its name, to see at a glance what differs.</summary>
sealed class ContactSheet : IDisposable
{
    const int PageWidth = 1920;
    const int PictureArea = 270 * 480;
    const int Gap = 6;
    const int LabelHeight = 22;

    readonly List<(string Name, SKImage Picture)> _pictures = [];

    public void Add(string name, Snapshot snapshot)
    {
        // Scales by area, so that tall and wide windows take equal room. For 1080x1920 the ratio
        // is 129600 / 2073600 = 1/16, its root is 0.25, and the picture becomes 270x480.
        var scale = MathF.Sqrt(PictureArea / (float)(snapshot.Width * snapshot.Height));
        using var whole = snapshot.ToImage();
        using var small = new SKBitmap(new SKImageInfo((int)(snapshot.Width * scale), (int)(snapshot.Height * scale), whole.ColorType));
        whole.ScalePixels(small.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        _pictures.Add((name, SKImage.FromBitmap(small)));
    }

    public void Save(string file)
    {
        // With no pictures there is nothing to measure, and no file is written.
        if (_pictures is not [(_, var first), ..]) return;

        // The first picture sets the cell for the whole page, so pictures on one sheet should
        // share a size. A 270x480 picture gives a cell of 276x508.
        var (width, height) = (first.Width + Gap, first.Height + LabelHeight + Gap);
        var columns = Math.Max(1, PageWidth / width);
        // Rounds the rows up: seven pictures in six columns need (7 + 5) / 6 = 2 rows.
        using var page = SKSurface.Create(new SKImageInfo(columns * width, (_pictures.Count + columns - 1) / columns * height));
        using var typeface = SKTypeface.FromFile(Path.Combine(ContentFolder.Locate().Generated, "fonts", "Roboto-Bold.ttf"));
        using var font = new SKFont(typeface, size: 16);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        page.Canvas.Clear(SKColors.Black);
        foreach (var (i, (name, picture)) in _pictures.Index())
        {
            var corner = new SKPoint(i % columns * width, i / columns * height);
            page.Canvas.DrawText(name, corner.X, corner.Y + LabelHeight - Gap, SKTextAlign.Left, font, ink);
            page.Canvas.DrawImage(picture, corner.X, corner.Y + LabelHeight, new SKSamplingOptions());
        }

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var image = page.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.ToArray());
    }

    public void Dispose()
    {
        foreach (var (_, picture) in _pictures) picture.Dispose();
    }
}
