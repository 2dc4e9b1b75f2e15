using System.Collections;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Lessons;

/// <summary>Shows a new player that his enemies have dropped balls: a marker hops over each.</summary>
public sealed class CollectBallsTutorialBehaviour : ABoardTutorialBehaviour
{
    const float PointerHeight = 0.5f, HopHeight = 0.2f, HopSeconds = 0.35f;

    CanvasGroup _content;
    Template _pointerPrefab;
    SceneObject _pointerContainer;
    float _fadeDuration;

    /// <summary>A quarter of it passes before the markers come.</summary>
    float _firstDelay;

    /// <summary>How long the markers stay without a click.</summary>
    float _secondDelay;

    readonly List<(SceneObject Pointer, Transform Ball)> _pointers = [];
    IInstantiator _instantiator;

    /// <summary>The wave's own fights end with the same index.</summary>
    bool _wasShown;

    bool _isPutOff;

    void Initialize(IInstantiator instantiator) => _instantiator = instantiator;

    public bool ShouldShowCollectBallsTutorial(int chapterIndex, int waveIndex) =>
        !_wasShown && (_isPutOff || IsItsMoment(chapterIndex, waveIndex));

    /// <summary>Drops are a matter of chance: after a fight that left no ball, the lesson waits for the next.</summary>
    public void PutOff() => _isPutOff = true;

    public IEnumerator ShowCollectBallsTutorial(IEnumerable<Transform> ballsTransforms)
    {
        _wasShown = true;
        Fade(1);
        try
        {
            yield return Wait.Seconds(_firstDelay / 4);
            SpawnPointers(ballsTransforms);
            var start = Clock.Time;
            yield return Wait.Until(() => InputService.IsInputActive() || Clock.Time - start > _secondDelay);
        }
        finally
        {
            if (!IsDestroyed)
            {
                DespawnPointers();
                Fade(0);
            }
        }
    }

    public void SpawnPointers(IEnumerable<Transform> balls)
    {
        foreach (var ball in balls)
        {
            ball.PunchScale(new Vector2(0.5f), 0.4f, vibrato: 5).Looping(passes: 3);
            _pointers.Add((_instantiator.Instantiate(_pointerPrefab, _pointerContainer), ball));
        }
    }

    public void DespawnPointers()
    {
        _pointers.ForEach(marked => marked.Pointer.Destroy());
        _pointers.Clear();
    }

    // A ball may still be bouncing.
    protected override void OnLateUpdate()
    {
        var height = PointerHeight + HopHeight * MathF.Abs(MathF.Sin(MathF.PI * (float)Clock.Time / (2 * HopSeconds)));
        foreach (var (pointer, ball) in _pointers) pointer.Transform.Position = ball.Position + new Vector2(0, height);
    }

    void Fade(float alpha)
    {
        World.Tweens.Kill(_content);
        _content.FadeTo(alpha, _fadeDuration);
    }
}
