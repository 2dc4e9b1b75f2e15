using System.Drawing;
using System.Numerics;
using System.Runtime.InteropServices;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

/// <summary>A corner of a triangle in pixels, laid out as the graphics device reads it. The colour is premultiplied.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
record struct Vertex(Vector2 Position, Vector4 Color, Vector2 Uv);

/// <summary>Triangles that are drawn in one go. Without a target they go to the frame; without a texture they are plain colour.</summary>
record struct DrawCall(Texture? Target, Texture? Texture, Rectangle Clip, bool Replaces, int FirstVertex, int FirstIndex)
{
    public int VertexCount;
    public int IndexCount;
}

/// <summary>The triangles of one frame. Nothing is drawn until it is complete, so what turns out to be covered costs nothing.</summary>
sealed class DrawList
{
    readonly List<DrawCall> _calls = [];
    readonly List<Vertex> _vertices = [];
    readonly List<int> _indices = [];

    public Span<DrawCall> Calls => CollectionsMarshal.AsSpan(_calls);

    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public Span<int> Indices => CollectionsMarshal.AsSpan(_indices);

    public Texture? Target { get; set; }

    public Rectangle Clip { get; set; }

    public Texture? LastTexture => _calls.Count > 0 ? Calls[^1].Texture : null;

    public void Clear()
    {
        _calls.Clear();
        _vertices.Clear();
        _indices.Clear();
    }

    /// <summary>Adds triangles and returns their corners, to be filled in.</summary>
    public Span<Vertex> Add(Texture? texture, int vertexCount, scoped ReadOnlySpan<int> triangles, bool replaces = false)
    {
        if (_calls.Count == 0 || !Continues(Calls[^1], texture, replaces))
            _calls.Add(new DrawCall(Target, texture, Clip, replaces, _vertices.Count, _indices.Count));

        ref var call = ref Calls[^1];
        foreach (var index in triangles)
            _indices.Add(call.VertexCount + index);
        call.VertexCount += vertexCount;
        call.IndexCount += triangles.Length;
        CollectionsMarshal.SetCount(_vertices, _vertices.Count + vertexCount);
        return Vertices[^vertexCount..];
    }

    /// <summary>Adds a quad whose corners are upper left, upper right, lower left, lower right.</summary>
    public Span<Vertex> AddQuad(Texture? texture, bool replaces = false) => Add(texture, 4, [0, 1, 2, 1, 3, 2], replaces);

    bool Continues(in DrawCall call, Texture? texture, bool replaces) =>
        call.Texture == texture && call.Replaces == replaces && call.Target == Target && call.Clip == Clip;
}
