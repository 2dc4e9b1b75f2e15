using System.Numerics;

namespace Brimvale.Engine;

/// <summary>Makes and runs a world's tweens. Those of transforms have shortcuts in <see cref="TransformTweens"/>.</summary>
public sealed class Tweens(GameClock clock, ILog log)
{
    readonly List<Tween> _running = [];

    /// <summary>Calls back every frame with the eased share of the way, from 0 to 1.</summary>
    /// <param name="begin">Runs once before the first call, after any delay.</param>
    public Tween Over(float seconds, Action<float> apply, Action? begin = null) => Add(new Tween(seconds, begin, apply));

    public Tween Between(float from, float to, float seconds, Action<float> set) =>
        Over(seconds, share => set(float.Lerp(from, to, share)));

    public Tween To(Func<float> get, Action<float> set, float to, float seconds) => To(get, set, to, seconds, float.Lerp);
    public Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) => To(get, set, to, seconds, Vector2.Lerp);
    public Tween To(Func<Color> get, Action<Color> set, Color to, float seconds) => To(get, set, to, seconds, Color.Lerp);

    /// <summary>A delayed call, which can be killed, bound and put on real time like any tween.</summary>
    public Tween Call(float afterSeconds, Action action) => Add(new Tween(afterSeconds, null, null)).OnComplete(action);

    public TweenSequence Sequence() => Add(new TweenSequence());

    /// <summary>Stops every tween that is bound to the target, where it stands or at its end.</summary>
    public void Kill(object target, bool complete = false)
    {
        for (int i = 0, count = _running.Count; i < count; i++)
        {
            var tween = _running[i];
            if (tween.Target != target || tween.IsInSequence) continue;
            if (complete) tween.Complete();
            else tween.Kill();
        }
    }

    public bool IsTweening(object target) => _running.Exists(tween => tween.IsActive && tween.Target == target);

    internal void Update()
    {
        for (int i = 0, due = _running.Count; i < due; i++)
        {
            var tween = _running[i];
            if (tween.IsInSequence) continue;
            try
            {
                if (!tween.IsPaused) tween.Seek(tween.Elapsed + (tween.UsesRealTime ? clock.RealDeltaTime : clock.DeltaTime));
            }
            catch (Exception failure)
            {
                log.Error($"[Tween] {failure}");
                tween.Kill();
            }
        }
        _running.RemoveAll(static tween => !tween.IsActive || tween.IsInSequence);
    }

    Tween To<T>(Func<T> get, Action<T> set, T to, float seconds, Func<T, T, float, T> lerp)
    {
        var from = to;
        return Over(seconds, share => set(lerp(from, to, share)), () => from = get());
    }

    T Add<T>(T tween) where T : Tween
    {
        _running.Add(tween);
        return tween;
    }
}
