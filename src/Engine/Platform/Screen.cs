using System.Numerics;

namespace Brimvale.Engine.Platform;

/// <summary>The window's size. Interface coordinates start at its upper left corner and always hold the 1080x1920 reference.</summary>
public sealed class Screen
{
    public const int ReferenceWidth = 1080;
    public const int ReferenceHeight = 1920;

    public Screen() => Resize(ReferenceWidth, ReferenceHeight);

    public event Action? Resized;

    public int PixelWidth { get; private set; }

    public int PixelHeight { get; private set; }

    public float Dpi { get; internal set; } = 96;

    /// <summary>Pixels of the window for one pixel of the reference.</summary>
    public float Scale { get; private set; }

    /// <summary>The whole window in interface coordinates: 1080x1920, or more in one direction.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The centred column, 1080 wide and as high as the window, that holds everything but backgrounds.</summary>
    public Rect Column => new((Size.X - ReferenceWidth) / 2, 0, ReferenceWidth, Size.Y);

    /// <summary>The part of the window that nothing of the device covers, in interface coordinates.</summary>
    public Rect SafeArea { get; private set; }

    public void Resize(int pixelWidth, int pixelHeight, Rect? safePixels = null)
    {
        var before = (PixelWidth, PixelHeight, SafeArea);
        PixelWidth = Math.Max(1, pixelWidth);
        PixelHeight = Math.Max(1, pixelHeight);
        Scale = Math.Min(PixelWidth / (float)ReferenceWidth, PixelHeight / (float)ReferenceHeight);
        Size = new Vector2(PixelWidth, PixelHeight) / Scale;
        var safe = safePixels ?? new Rect(0, 0, PixelWidth, PixelHeight);
        SafeArea = new Rect(safe.X / Scale, safe.Y / Scale, safe.Width / Scale, safe.Height / Scale);
        if (before != (PixelWidth, PixelHeight, SafeArea)) Resized?.Invoke();
    }
}
