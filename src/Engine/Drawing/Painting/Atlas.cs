using System.Drawing;
using System.Numerics;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

/// <summary>A texture with paintings on it: many small ones in rows, or a single large one.</summary>
sealed class AtlasPage(Texture texture, bool shared)
{
    readonly List<(int Top, int Height, int Used)> _rows = [];
    int _bottom;

    public Texture Texture => texture;

    public bool IsShared => shared;

    public long Bytes => 4L * texture.Width * texture.Height;

    public int LastUsedFrame { get; set; }

    public Point? Reserve(int width, int height)
    {
        for (var i = 0; i < _rows.Count; i++)
        {
            var row = _rows[i];
            if (row.Height < height || row.Height > height * 1.3f + 8 || row.Used + width > texture.Width) continue;
            _rows[i] = row with { Used = row.Used + width };
            return new Point(row.Used, row.Top);
        }

        if (_bottom + height > texture.Height) return null;
        _rows.Add((_bottom, Math.Min((height + 7) / 8 * 8, texture.Height - _bottom), width));
        _bottom += _rows[^1].Height;
        return new Point(0, _rows[^1].Top);
    }
}

/// <summary>Where a picture lies on a page, and which area of its drawing it shows.</summary>
sealed record Painting(AtlasPage Page, Rect Uv, Rect Area, bool IsOpaque);

/// <summary>The pages that drawings and letters share, so that a screen takes few draw calls. Pages that go unused are given up.</summary>
sealed class Atlas(GraphicsDevice device) : IDisposable
{
    const int PageSize = 2048;
    const int LargestShared = 800;
    const int SharedPagesKept = 3;
    const long LargeBytesKept = 48 << 20;
    const int WhiteSize = 4;

    readonly List<AtlasPage> _pages = [];

    /// <summary>Every shared page has white pixels here, so that plain shapes need no draw call of their own.</summary>
    public static Vector2 WhiteUv => new(WhiteSize / 2f / PageSize);

    public long Bytes => BytesOf(shared: true) + BytesOf(shared: false);

    public bool HasWhite(Texture? texture)
    {
        foreach (var page in _pages)
            if (page.Texture == texture) return page.IsShared;
        return false;
    }

    public Painting Add(in Pixels pixels, Rect area)
    {
        var (width, height) = (pixels.Width + 2, pixels.Height + 2);
        var shared = width <= LargestShared && height <= LargestShared;
        var (page, at) = shared ? Reserve(width, height) : (AddPage(width, height, shared: false), Point.Empty);
        page.Texture.Upload(new Rectangle(at.X, at.Y, width, height), pixels.Framed);

        float pageWidth = page.Texture.Width, pageHeight = page.Texture.Height;
        var uv = new Rect((at.X + 1) / pageWidth, (at.Y + 1) / pageHeight, pixels.Width / pageWidth, pixels.Height / pageHeight);
        return new Painting(page, uv, area, IsOpaque: !shared && pixels.IsOpaque);
    }

    /// <summary>Between frames: gives up a page if there are too many, and says whether it did.</summary>
    public bool Trim(int frame)
    {
        if (BytesOf(shared: false) > LargeBytesKept && Oldest(shared: false) is { } large && large.LastUsedFrame < frame - 2)
            return Remove(large);

        // One letter still in use keeps a page of stale pictures alive, so past a point the oldest goes whether used or not.
        var sharedPages = BytesOf(shared: true) / (4L * PageSize * PageSize);
        if (sharedPages <= SharedPagesKept) return false;
        var oldest = Oldest(shared: true)!;
        return (oldest.LastUsedFrame < frame - 120 || sharedPages > SharedPagesKept * 3) && Remove(oldest);
    }

    public void Dispose()
    {
        while (_pages.Count > 0)
            Remove(_pages[^1]);
    }

    (AtlasPage, Point) Reserve(int width, int height)
    {
        // Only the newest page is filled: what appears together then lies together, and old pages fall out of use.
        if (_pages.FindLast(candidate => candidate.IsShared) is { } newest && newest.Reserve(width, height) is { } at) return (newest, at);

        var page = AddPage(PageSize, PageSize, shared: true);
        Span<uint> white = stackalloc uint[WhiteSize * WhiteSize];
        white.Fill(uint.MaxValue);
        page.Texture.Upload(new Rectangle(page.Reserve(WhiteSize, WhiteSize)!.Value, new Size(WhiteSize, WhiteSize)), white);
        return (page, page.Reserve(width, height)!.Value);
    }

    AtlasPage AddPage(int width, int height, bool shared)
    {
        _pages.Add(new AtlasPage(device.CreateTexture(width, height), shared));
        return _pages[^1];
    }

    bool Remove(AtlasPage page)
    {
        page.Texture.Dispose();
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
