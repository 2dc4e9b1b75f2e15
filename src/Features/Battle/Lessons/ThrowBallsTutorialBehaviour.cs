/*
 * Runs the tap hint as two nested routines: the outer one shows the content and waits for input to
 * become active, while the inner one moves the hand from place to place and animates a press at
 * each. TryShowThrowBallsTutorialCoroutine starts the outer routine and keeps its handle, through
 * which Stop can end it.
 */
using System.Collections;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Lessons;

/// <summary>A hand presses on the first board, here and there, until the player does.</summary>
public sealed class ThrowBallsTutorialBehaviour : ABoardTutorialBehaviour
{
    const float FadeSeconds = 0.25f, PressSeconds = 0.5f, PressedScale = 0.5f;

    SceneObject _content;
    Transform _handTransform;
    Graphic _handImage;
    List<Transform> _handTransformsPos = [];

    Routine? _showing;

    public void TryShowThrowBallsTutorialCoroutine(int chapterIndex, int waveIndex)
    {
        // The list must not be empty: PlayTapLoop would then circle in its endless loop without
        // ever yielding.
        if (IsItsMoment(chapterIndex, waveIndex) && _handTransformsPos.Count > 0)
            _showing = StartRoutine(ShowThrowBallsTutorialCoroutine());
    }

    /// <summary>For a board that is over without a press.</summary>
    public void Stop() => _showing?.Stop();

    IEnumerator ShowThrowBallsTutorialCoroutine()
    {
        _content.SetActive(true);

        // What was switched off has no place yet.
        World.Interface.UpdateLayout();
        var taps = StartRoutine(PlayTapLoop());
        try
        {
            yield return Wait.Until(InputService.IsInputActive);
        }
        finally
        {
            // The tap loop has no end of its own, so whoever started it has to stop it.
            taps.Stop();
            if (!IsDestroyed) _content.SetActive(false);
        }
    }

    IEnumerator PlayTapLoop()
    {
        while (true)
        {
            foreach (var place in _handTransformsPos) yield return TapAtPos(place.Position);
        }
    }

    IEnumerator TapAtPos(Vector2 position)
    {
        _handTransform.Position = position;
        yield return _handImage.FadeTo(1, FadeSeconds);
        // The first pass shrinks the hand to half its size and the second brings it back, so the
        // next tap starts at full size.
        yield return _handTransform.ScaleTo(PressedScale, PressSeconds).Looping(passes: 2, backAndForth: true);
        yield return _handImage.FadeTo(0, FadeSeconds);
    }
}
