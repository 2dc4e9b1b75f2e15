using System.Drawing;
using System.Numerics;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

/// <summary>A texture with paintings on it: many small ones, or a single large one.</summary>
sealed class AtlasPage(Texture texture, bool shared)
{
    readonly Skyline _places = new(texture.Width, texture.Height);

    public Texture Texture => texture;

    public bool IsShared => shared;

    public long Bytes => 4L * texture.Width * texture.Height;

    public int LastUsedFrame { get; set; }

    /// <summary>Whether the page has been given up; its texture may already hold other paintings.</summary>
    public bool IsLost { get; set; }

    public Point? Reserve(int width, int height) => _places.Reserve(width, height);
}

/// <summary>Where a picture lies on a page, and which area of its drawing it shows.</summary>
sealed record Painting(AtlasPage Page, Rect Uv, Rect Area, bool IsOpaque);

/// <summary>The pages that drawings and letters share, so that a screen takes few draw calls. Pages that go unused are given up.</summary>
sealed class Atlas(GraphicsDevice device) : IDisposable
{
    const int PageSize = 2048;

    // The driver takes four times longer for a full page, and the first frame waits for it. The loading screen needs no more.
    const int FirstPageSize = 1024;
    const int LongestShared = 800;
    const int MostPixelsShared = 40_000;
    const int SharedPagesKept = 2;
    const int MostSharedPages = 9;
    const int WindowsOfLargeKept = 8;
    const int SharedTexturesKept = SharedPagesKept + 1;
    const int FramesUntilCalm = 60;
    const int WhiteSize = 4;

    readonly List<AtlasPage> _pages = [];

    // Making a texture of this size takes the driver several frames, which an opening screen can't spare. So all are made while nothing
    // new is shown, and used again. With smaller pages, which are made sooner, a long text opened five times slower.
    readonly Stack<Texture> _spareTextures = [];
    int _calmFrames;
    int _frame;
    bool _hasLostPage;

    /// <summary>Every shared page has white pixels here, so that plain shapes need no draw call of their own.</summary>
    public static Vector2 WhiteUv => new(WhiteSize / 2f / PageSize);

    /// <summary>What the pages take; spare textures come on top.</summary>
    public long Bytes => BytesOf(shared: true) + BytesOf(shared: false);

    /// <summary>Shows nothing.</summary>
    public Painting Blank => new(_pages.Find(page => page.IsShared)!, default, default, IsOpaque: false);

    int SharedPages => (int)(BytesOf(shared: true) / (4L * PageSize * PageSize));

    int SharedTextures => SharedPages + _spareTextures.Count;

    public bool HasWhite(Texture? texture)
    {
        foreach (var page in _pages)
            if (page.Texture == texture) return page.IsShared;
        return false;
    }

    public Painting Add(in Pixels pixels, Rect area)
    {
        _calmFrames = 0;
        var (width, height) = (pixels.Width + 2, pixels.Height + 2);
        var shared = Math.Max(width, height) <= LongestShared && width * height <= MostPixelsShared;
        var (page, at) = shared ? Reserve(width, height) : (AddPage(device.CreateTexture(width, height), shared: false), Point.Empty);
        page.Texture.Upload(new Rectangle(at.X, at.Y, width, height), pixels.Framed);

        float pageWidth = page.Texture.Width, pageHeight = page.Texture.Height;
        var uv = new Rect((at.X + 1) / pageWidth, (at.Y + 1) / pageHeight, pixels.Width / pageWidth, pixels.Height / pageHeight);
        return new Painting(page, uv, area, IsOpaque: !shared && pixels.IsOpaque);
    }

    /// <summary>Between frames: gives up a page if there are too many, and says whether any has been lost since the last time.</summary>
    public bool Trim(int frame, Size window)
    {
        (_frame, var hasLostPage, _hasLostPage) = (frame, _hasLostPage, false);
        if (++_calmFrames % FramesUntilCalm == 0 && SharedTextures < SharedTexturesKept)
            _spareTextures.Push(device.CreateTexture(PageSize, PageSize));

        var largeBytesKept = 4L * window.Width * window.Height * WindowsOfLargeKept;
        if (BytesOf(shared: false) > largeBytesKept && Oldest(shared: false) is { } large && large.LastUsedFrame < frame - 2)
            return Remove(large);

        // One letter still in use keeps a page of stale pictures alive, so past a point the oldest goes whether used or not.
        if (SharedPages <= SharedPagesKept) return hasLostPage;
        var oldest = Oldest(shared: true)!;
        return ((oldest.LastUsedFrame < frame - 120 || SharedPages > MostSharedPages) && Remove(oldest)) || hasLostPage;
    }

    /// <summary>Leaves one empty page.</summary>
    public void Clear()
    {
        RemoveAll();
        AddSharedPage();
    }

    public void Dispose()
    {
        RemoveAll();
        while (_spareTextures.TryPop(out var spare)) spare.Dispose();
    }

    (AtlasPage, Point) Reserve(int width, int height)
    {
        // Only the newest page is filled: what appears together then lies together, and old pages fall out of use.
        if (_pages.FindLast(candidate => candidate.IsShared) is { } newest && newest.Reserve(width, height) is { } at) return (newest, at);

        var page = AddSharedPage();
        return (page, page.Reserve(width, height)!.Value);
    }

    AtlasPage AddSharedPage()
    {
        var texture = _frame == 0 ? device.CreateTexture(FirstPageSize, FirstPageSize) : TextureForPage();
        var page = AddPage(texture, shared: true);
        Span<uint> white = stackalloc uint[WhiteSize * WhiteSize];
        white.Fill(uint.MaxValue);
        texture.Upload(new Rectangle(page.Reserve(WhiteSize, WhiteSize)!.Value, new Size(WhiteSize, WhiteSize)), white);
        return page;
    }

    Texture TextureForPage()
    {
        if (_spareTextures.TryPop(out var spare)) return spare;
        if (SharedTextures < SharedTexturesKept || Oldest(shared: true) is not { } oldest || oldest.LastUsedFrame >= _frame - 1)
            return device.CreateTexture(PageSize, PageSize);

        // What has gone out of sight makes room for the new screen.
        _pages.Remove(oldest);
        _hasLostPage = oldest.IsLost = true;
        return oldest.Texture;
    }

    AtlasPage AddPage(Texture texture, bool shared)
    {
        _pages.Add(new AtlasPage(texture, shared));
        return _pages[^1];
    }

    void RemoveAll()
    {
        while (_pages.Count > 0)
            Remove(_pages[^1]);
    }

    bool Remove(AtlasPage page)
    {
        page.IsLost = true;
        if (page.IsShared && page.Texture.Width == PageSize && SharedTextures <= SharedTexturesKept) _spareTextures.Push(page.Texture);
        else page.Texture.Dispose();
        return _pages.Remove(page);
    }

    long BytesOf(bool shared)
    {
        var bytes = 0L;
        foreach (var page in _pages)
            if (page.IsShared == shared) bytes += page.Bytes;
        return bytes;
    }

    AtlasPage? Oldest(bool shared)
    {
        AtlasPage? oldest = null;
        foreach (var page in _pages)
            if (page.IsShared == shared && (oldest == null || page.LastUsedFrame < oldest.LastUsedFrame)) oldest = page;
        return oldest;
    }
}
