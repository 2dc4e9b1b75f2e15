/*
 * Runs its parts by seeking each to the time since its own start, in order of start. Adding a
 * tween marks it, so that Tweens.Update drops it and the sequence drives it instead. When a loop
 * enters a new pass, the parts are finished and rewound first.
 */
namespace Brimvale.Engine;

/// <summary>Tweens, pauses and calls on one time line. It can loop, but only forwards.</summary>
public sealed class TweenSequence : Tween
{
    readonly List<(float Start, Tween Tween)> _parts = [];
    float _lastStart;
    int _pass;

    internal TweenSequence() : base(0, null, null) { }

    /// <summary>Adds a tween after everything so far.</summary>
    public TweenSequence Then(Tween tween) => At(Duration, tween);

    /// <summary>Adds a tween that starts together with the last one.</summary>
    public TweenSequence With(Tween tween) => At(_lastStart, tween);

    public TweenSequence At(float seconds, Tween tween)
    {
        tween.IsInSequence = true;
        // Lands behind parts with an equal or earlier start, because ShowAt stops at the first
        // later one: a new 1 among 0, 1, 2 gets index 2.
        _parts.Insert(_parts.FindLastIndex(part => part.Start <= seconds) + 1, (seconds, tween));
        _lastStart = seconds;
        Duration = MathF.Max(Duration, seconds + tween.TotalSeconds);
        return this;
    }

    public TweenSequence Pause(float seconds) => Then(new Tween(seconds, null, null));
    /// <summary>
    /// With no length it completes at its first seek, then stays inactive until a rewind, so it
    /// calls once a pass.
    /// </summary>
    public TweenSequence Call(Action action) => Then(new Tween(0, null, null).OnComplete(action));

    internal override void Rewind()
    {
        base.Rewind();
        _pass = 0;
        RewindParts();
    }

    private protected override void Show(int pass, float share)
    {
        // Parts cut short by the last frame still reach their end and call back; a jump from pass
        // 0 to 2 does this once.
        if (pass != _pass)
        {
            ShowAt(Duration);
            RewindParts();
            _pass = pass;
        }
        ShowAt(share * Duration);
    }

    void RewindParts()
    {
        foreach (var part in _parts) part.Tween.Rewind();
    }

    void ShowAt(float seconds)
    {
        foreach (var (start, tween) in _parts)
        {
            // A part's callback may kill the sequence, which must halt the parts behind it.
            if (start > seconds || !IsActive) return;
            tween.Seek(seconds - start);
        }
    }
}
