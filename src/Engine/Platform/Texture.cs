using System.Drawing;
using SDL;
using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>A picture on the graphics device: an atlas page, one large drawing or a layer.</summary>
sealed unsafe class Texture : IDisposable
{
    public Texture(SDL_Renderer* renderer, int width, int height, SDL_TextureAccess access)
    {
        Width = width;
        Height = height;
        Handle = SDL_CreateTexture(renderer, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, access, width, height);
        if (Handle == null) throw PlatformException.Because($"The graphics driver has no room for a picture of {width}x{height}");
    }

    public SDL_Texture* Handle { get; private set; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Copies premultiplied RGBA pixels into a part of the texture.</summary>
    public void Upload(Rectangle part, ReadOnlySpan<uint> pixels)
    {
        var rect = new SDL_Rect { x = part.X, y = part.Y, w = part.Width, h = part.Height };
        fixed (uint* first = pixels)
            SDL_UpdateTexture(Handle, &rect, (nint)first, part.Width * sizeof(uint));
    }

    public void Dispose()
    {
        if (Handle != null) SDL_DestroyTexture(Handle);
        Handle = null;
    }
}
