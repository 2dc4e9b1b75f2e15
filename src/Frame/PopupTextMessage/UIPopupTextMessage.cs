/*
 * Runs one notice from entry to destruction in a single routine, which `ShowText` starts.
 * `InterruptShowDelay` only sets a flag that the routine checks while it waits, so the exit still
 * plays in full.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.PopupTextMessage;

/// <summary>One notice: it rises into view, waits, floats away and destroys itself.</summary>
public sealed class UIPopupTextMessage : Component
{
    const float EntryDistance = 50;
    const float ExitDistance = 250;

    Text _text;
    CanvasGroup _canvasGroup;
    bool _isInterruptRequested;

    public void ShowText(string text, float showDuration, float hideDuration)
    {
        _text.Value = text;
        StartRoutine(Show(showDuration, hideDuration));
    }

    /// <summary>Cuts the wait short, to make room for the next notice.</summary>
    public void InterruptShowDelay() => _isInterruptRequested = true;

    IEnumerator Show(float showDuration, float hideDuration)
    {
        // A quarter of the show time, and at most a quarter of a second: 0.4 seconds give 0.1, and
        // 3 seconds give 0.25.
        var entryDuration = Math.Min(showDuration, 1) / 4;
        _canvasGroup.Alpha = 0;
        _canvasGroup.FadeTo(1, entryDuration);
        Transform.LocalPosition = new Vector2(0, EntryDistance);
        Transform.MoveLocalTo(Vector2.Zero, entryDuration).InRealTime();

        // Counted from the start of the entry, which is thus part of the show time.
        var end = Clock.RealTime + showDuration;
        yield return Wait.Until(() => _isInterruptRequested || Clock.RealTime >= end);

        // An interruption can come during the entry, whose move would then pull against the exit.
        Transform.KillTweens();
        Transform.MoveLocalTo(Transform.LocalPosition - new Vector2(0, ExitDistance), hideDuration).InRealTime();
        yield return _canvasGroup.FadeTo(0, hideDuration);
        Object.Destroy();
    }
}
