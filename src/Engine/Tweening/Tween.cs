using System.Runtime.CompilerServices;

namespace Brimvale.Engine;

/// <summary>A change over time. It starts by itself; the settings are chained on. Routines yield it, tasks await it.</summary>
public class Tween
{
    public const int Forever = -1;

    readonly Action? _begin;
    readonly Action<float>? _apply;
    Func<float, float>? _curve;
    Ease _ease = Ease.EaseOutQuad;
    Action? _completed;
    TaskCompletionSource? _completion;
    int _loops = 1;
    bool _backAndForth;
    bool _hasBegun;

    internal Tween(float duration, Action? begin, Action<float>? apply) =>
        (Duration, _begin, _apply) = (MathF.Max(0, duration), begin, apply);

    /// <summary>Seconds of one pass.</summary>
    public float Duration { get; private protected set; }

    /// <summary>False once it has completed or was killed.</summary>
    public bool IsActive { get; private set; } = true;

    public bool IsPaused { get; set; }

    internal float Delay { get; private set; }
    internal float Elapsed { get; private set; }
    internal bool UsesRealTime { get; private set; }
    internal object? Target { get; private set; }
    internal bool IsInSequence { get; set; }
    internal float TotalSeconds => _loops == Forever ? float.PositiveInfinity : Delay + Duration * _loops;

    bool IsTargetGone =>
        Target is Component { IsDestroyed: true } or SceneObject { IsDestroyed: true } or Transform { Object.IsDestroyed: true };

    /// <summary>Without this call a tween eases out quadratically.</summary>
    public Tween Eased(Ease ease) => With(() => _ease = ease);

    public Tween Eased(Func<float, float> curve) => With(() => _curve = curve);

    /// <summary>Waits first; the start value is read when the wait is over.</summary>
    public Tween After(float seconds) => With(() => Delay = seconds);

    /// <summary>Goes on at the same pace whatever the game's speed, also in a pause.</summary>
    public Tween InRealTime(bool real = true) => With(() => UsesRealTime = real);

    public Tween Looping(int passes = Forever, bool backAndForth = false) => With(() => (_loops, _backAndForth) = (passes, backAndForth));

    /// <summary>Names what the tween belongs to: it dies with that object or component, and <see cref="Tweens.Kill"/> finds it.</summary>
    public Tween BoundTo(object target) => With(() => Target = target);

    public Tween OnComplete(Action action) => With(() => _completed += action);

    /// <summary>Stops where it is, without the completion callback.</summary>
    public void Kill()
    {
        IsActive = false;
        _completion?.TrySetResult();
    }

    /// <summary>Jumps to the end and calls back. An endless tween only stops.</summary>
    public void Complete()
    {
        if (_loops == Forever) Kill();
        else Seek(TotalSeconds);
    }

    /// <summary>Completes when the tween has completed or was killed.</summary>
    public Task AsTask() => IsActive ? (_completion ??= new()).Task : Task.CompletedTask;

    public TaskAwaiter GetAwaiter() => AsTask().GetAwaiter();

    /// <summary>Shows the state at so many seconds after the tween was made.</summary>
    internal void Seek(float seconds)
    {
        if (IsTargetGone) Kill();
        if (!IsActive) return;
        Elapsed = seconds;
        if (seconds < Delay) return;
        if (!_hasBegun) _begin?.Invoke();
        _hasBegun = true;

        var isOver = seconds >= TotalSeconds - 1e-5f;
        var passes = Duration > 0 ? (seconds - Delay) / Duration : 0;
        var pass = isOver ? _loops - 1 : (int)passes;
        var share = isOver ? 1 : passes - pass;
        Show(pass, _backAndForth && pass % 2 == 1 ? 1 - share : share);
        if (!isOver || !IsActive) return;
        IsActive = false;
        _completed?.Invoke();
        _completion?.TrySetResult();
    }

    /// <summary>Makes the tween ready for another pass of its sequence, from the start value that it read the first time.</summary>
    internal virtual void Rewind() => IsActive = true;

    private protected virtual void Show(int pass, float share) =>
        _apply?.Invoke(_curve?.Invoke(share) ?? (share >= 1 ? 1 : _ease.Evaluate(share)));

    Tween With(Action change)
    {
        change();
        return this;
    }
}
