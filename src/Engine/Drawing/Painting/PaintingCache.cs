using System.Diagnostics;
using System.Runtime.InteropServices;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine.Drawing;

/// <summary>Something that can be painted at any scale; equal values give equal pictures.</summary>
interface IPaintable
{
    /// <summary>The longer side in reference pixels.</summary>
    float Extent { get; }

    Pixels Paint(float scale, out Rect area);
}

readonly record struct SpritePaintable(Sprite Sprite, Look Look) : IPaintable
{
    public float Extent => Math.Max(Sprite.Size.X, Sprite.Size.Y);

    public Pixels Paint(float scale, out Rect area) => Sprite.Picture.Paint(scale, Look, out area);
}

/// <param name="Shift">How far to the right of a whole pixel the glyph stands.</param>
readonly record struct GlyphPaintable(FontFace Face, ushort Id, float Size, float Outline, float Drop, float Shift) : IPaintable
{
    public float Extent => (Size + Outline + Math.Abs(Drop)) * 2;

    public Pixels Paint(float scale, out Rect area)
    {
        var pixels = Face.Paint(Id, Size * scale, Outline * scale, Drop * scale, Shift, out var painted);
        area = new Rect(painted.X / scale, painted.Y / scale, painted.Width / scale, painted.Height / scale);
        return pixels;
    }
}

/// <summary>
/// Decides at which sizes things are painted. Sizes come in steps, four to a doubling, step 0 being the window's own scale.
/// What grows or shrinks makes do with a painting near its size; what has come to rest gets one of its own step.
/// A large painting is made on another thread whenever there is one to make do with meanwhile.
/// </summary>
sealed class PaintingCache<T>(Atlas atlas, Drafts drafts, int maxTextureSize) where T : struct, IPaintable, IEquatable<T>
{
    const int StepsPerDoubling = 4;
    const int SmallestStep = -3 * StepsPerDoubling;
    const int FramesUntilAtRest = 12;
    const double MillisecondsAlone = 2;
    const float LongestPaintedAtOnce = 200;

    readonly Dictionary<T, List<Step>> _steps = [];
    int _frame;
    float _baseScale;
    bool _still;
    double _spentMilliseconds;

    // Whoever comes first paints it: another thread, or the one that needs it.
    record struct Step(int Number, Painting? Painting, int WantedSince, int WantedLast, Lazy<Fresh>? Coming = null);

    readonly record struct Fresh(Pixels Pixels, Rect Area);

    /// <param name="still">Whether this frame stands alone, so that nothing can wait for a later one.</param>
    public void BeginFrame(int frame, float baseScale, bool still) =>
        (_frame, _baseScale, _still, _spentMilliseconds) = (frame, baseScale, still, 0);

    /// <param name="scale">Pixels of the window for one pixel of the picture.</param>
    public Painting Get(in T source, float scale)
    {
        var number = Math.Max(SmallestStep, (int)MathF.Ceiling(MathF.Log2(scale / _baseScale) * StepsPerDoubling - 0.2f));
        var steps = CollectionsMarshal.GetValueRefOrAddDefault(_steps, source, out _) ??= new List<Step>(1);
        var painting = Find(steps, number).Painting is { Page.IsLost: false } ready ? ready : Choose(source, steps, number);
        painting.Page.LastUsedFrame = _frame;
        return painting;
    }

    public void Clear() => _steps.Clear();

    public void ForgetLostPages()
    {
        foreach (var (source, steps) in _steps)
        {
            steps.RemoveAll(step => step.Painting?.Page.IsLost != false);
            if (steps.Count == 0) _steps.Remove(source);
        }
    }

    Painting Choose(in T source, List<Step> steps, int number)
    {
        steps.RemoveAll(static step => step.Painting?.Page.IsLost == true);
        ref var wanted = ref Find(steps, number);
        if (wanted.WantedLast < _frame - 1) wanted.WantedSince = _frame;
        wanted.WantedLast = _frame;
        var atRest = _frame - wanted.WantedSince >= FramesUntilAtRest && _spentMilliseconds < MillisecondsAlone;
        if (_still || Nearest(steps, number) is not { } nearest) return PaintNow(source, steps, number);
        if (atRest) return PaintSoon(source, steps, number) ?? nearest.Painting!;
        if (nearest.Number >= number - 2 && nearest.Number <= number + StepsPerDoubling) return nearest.Painting!;

        // On the move and far from every painting: a whole doubling serves the next several frames too.
        var doubling = (int)MathF.Ceiling((number - 1f) / StepsPerDoubling) * StepsPerDoubling;
        return Find(steps, doubling).Painting ?? PaintSoon(source, steps, doubling) ?? nearest.Painting!;
    }

    /// <returns>Null while another thread is still painting.</returns>
    Painting? PaintSoon(in T source, List<Step> steps, int number)
    {
        if (source.Extent * ScaleOf(source, number) <= LongestPaintedAtOnce) return PaintNow(source, steps, number);
        var coming = Find(steps, number).Coming ??= PaintElsewhere(source, ScaleOf(source, number));
        return coming.IsValueCreated ? PaintNow(source, steps, number) : null;
    }

    Painting PaintNow(in T source, List<Step> steps, int number)
    {
        var began = Stopwatch.GetTimestamp();
        ref var step = ref Find(steps, number);
        var takesLong = _spentMilliseconds > MillisecondsAlone || source.Extent * ScaleOf(source, number) > LongestPaintedAtOnce;
        if (takesLong && step.Coming is not { IsValueCreated: true } && drafts.CanLackPainting(isComing: step.Coming != null))
        {
            step.Coming ??= PaintElsewhere(source, ScaleOf(source, number));
            return atlas.Blank;
        }

        var fresh = step.Coming?.Value ?? Paint(source, ScaleOf(source, number));
        using var pixels = fresh.Pixels;
        step.Coming = null;
        step.Painting = atlas.Add(pixels, fresh.Area);
        _spentMilliseconds += Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        return step.Painting;
    }

    float ScaleOf(in T source, int number) =>
        Math.Min(_baseScale * MathF.Pow(2, number / (float)StepsPerDoubling), (maxTextureSize - 8) / source.Extent);

    static Lazy<Fresh> PaintElsewhere(T source, float scale)
    {
        var coming = new Lazy<Fresh>(() => Paint(source, scale));
        Task.Run(() => coming.Value);
        return coming;
    }

    static Fresh Paint(in T source, float scale) => new(source.Paint(scale, out var area), area);

    static ref Step Find(List<Step> steps, int number)
    {
        foreach (ref var step in CollectionsMarshal.AsSpan(steps))
            if (step.Number == number) return ref step;
        steps.Add(new Step(number, null, 0, int.MinValue));
        return ref CollectionsMarshal.AsSpan(steps)[^1];
    }

    static Step? Nearest(List<Step> steps, int number)
    {
        Step? nearest = null;
        foreach (var step in steps)
            if (step.Painting != null && (nearest == null || Distance(step) < Distance(nearest.Value))) nearest = step;
        return nearest;

        // Enlarging shows twice as much as shrinking.
        int Distance(Step step) => step.Number >= number ? step.Number - number : (number - step.Number) * 2;
    }
}
