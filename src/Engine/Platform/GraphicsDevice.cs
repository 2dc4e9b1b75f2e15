using System.Drawing;
using Brimvale.Engine.Drawing;
using SDL;
using static SDL.SDL3;

namespace Brimvale.Engine.Platform;

/// <summary>Makes textures and plays a <see cref="DrawList"/> on the window.</summary>
sealed unsafe class GraphicsDevice(SDL_Renderer* renderer) : IDisposable
{
    readonly List<Texture> _layers = [];

    public int MaxTextureSize { get; } =
        (int)Math.Min(4096, SDL_GetNumberProperty(SDL_GetRendererProperties(renderer), SDL_PROP_RENDERER_MAX_TEXTURE_SIZE_NUMBER, 4096));

    public Texture CreateTexture(int width, int height) => new(renderer, width, height, SDL_TextureAccess.SDL_TEXTUREACCESS_STATIC);

    /// <summary>The texture that layers of this depth are drawn into, as large as the frame.</summary>
    public Texture Layer(int depth, Size size)
    {
        if (_layers.Count > 0 && (_layers[0].Width != size.Width || _layers[0].Height != size.Height)) DropLayers();
        while (_layers.Count <= depth)
            _layers.Add(new Texture(renderer, size.Width, size.Height, SDL_TextureAccess.SDL_TEXTUREACCESS_TARGET));
        return _layers[depth];
    }

    public void DropLayers()
    {
        foreach (var layer in _layers)
            layer.Dispose();
        _layers.Clear();
    }

    /// <summary>Draws the list into the window, or into a texture that stands in for it.</summary>
    public void Play(DrawList list, Color background, Texture? frame = null)
    {
        SDL_SetRenderTarget(renderer, frame == null ? null : frame.Handle);
        SDL_SetRenderClipRect(renderer, null);
        SDL_SetRenderDrawColorFloat(renderer, background.R, background.G, background.B, 1);
        SDL_RenderClear(renderer);

        var target = frame;
        fixed (Vertex* vertices = list.Vertices)
        fixed (int* indices = list.Indices)
        {
            foreach (ref readonly var call in list.Calls)
            {
                if ((call.Target ?? frame) != target)
                {
                    target = call.Target ?? frame;
                    SDL_SetRenderTarget(renderer, target == null ? null : target.Handle);

                    // A window's rows count from the bottom and a texture's from the top, but a clip that stays the same is not set anew.
                    SDL_SetRenderClipRect(renderer, null);
                }

                Play(call, (SDL_Vertex*)vertices, indices);
            }
        }

        // A list ends in a layer when that layer stayed empty; what is read or presented must still be the frame.
        if (target != frame) SDL_SetRenderTarget(renderer, frame == null ? null : frame.Handle);
    }

    void Play(in DrawCall call, SDL_Vertex* vertices, int* indices)
    {
        var clip = new SDL_Rect { x = call.Clip.X, y = call.Clip.Y, w = call.Clip.Width, h = call.Clip.Height };
        SDL_SetRenderClipRect(renderer, &clip);

        var blend = call.Replaces ? SDL_BlendMode.SDL_BLENDMODE_NONE : SDL_BlendMode.SDL_BLENDMODE_BLEND_PREMULTIPLIED;
        var texture = call.Texture == null ? null : call.Texture.Handle;
        if (texture == null) SDL_SetRenderDrawBlendMode(renderer, blend);
        else SDL_SetTextureBlendMode(texture, blend);
        SDL_RenderGeometry(renderer, texture, vertices + call.FirstVertex, call.VertexCount, indices + call.FirstIndex, call.IndexCount);
    }

    public Texture CreateFrame(Size size) => new(renderer, size.Width, size.Height, SDL_TextureAccess.SDL_TEXTUREACCESS_TARGET);

    /// <summary>What was last played.</summary>
    public Snapshot Read()
    {
        var surface = SDL_RenderReadPixels(renderer, null);
        if (surface == null) throw PlatformException.Because("The picture cannot be read back");
        var pixels = new uint[surface->w * surface->h];
        fixed (uint* first = pixels)
        {
            SDL_ConvertPixels(surface->w, surface->h, surface->format, surface->pixels, surface->pitch,
                SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)first, surface->w * sizeof(uint));
        }

        var snapshot = new Snapshot(surface->w, surface->h, pixels);
        SDL_DestroySurface(surface);
        return snapshot;
    }

    /// <summary>Waits until the driver has drawn everything, by asking for one pixel.</summary>
    public void Finish()
    {
        var corner = new SDL_Rect { w = 1, h = 1 };
        SDL_DestroySurface(SDL_RenderReadPixels(renderer, &corner));
    }

    public void Present() => SDL_RenderPresent(renderer);

    public void Dispose()
    {
        DropLayers();
        SDL_DestroyRenderer(renderer);
    }
}
