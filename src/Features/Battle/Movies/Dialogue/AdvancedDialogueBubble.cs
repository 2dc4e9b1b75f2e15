/*
 * Shows dialogue lines in one of two layouts and tells the waiting act, through IsSpeaking, when a
 * line is over. SayPhrase begins a line and EndPhrase ends it, but the panel lingers briefly so
 * that a following line can take it over without a new rise. A null _layout means that the panel
 * is down or on its way out.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>The dialogue panel. It rises for the first line, stays while one line follows another, and goes when they end.</summary>
public sealed class AdvancedDialogueBubble : Component
{
    const float RiseHeight = 60;
    const float RiseSeconds = 0.18f;

    /// <summary>How long it waits for another line before it goes.</summary>
    const float LingerSeconds = 0.06f;

    CanvasGroup _group;
    AdvancedBubbleLayout _heroLayout;
    AdvancedBubbleLayout _otherLayout;
    string _heroFrameSprite = "";
    string _villainFrameSprite = "";
    string _lineSound = "";

    IAudioService _audio;
    AdvancedBubbleLayout? _layout;
    Routine? _leaving;

    public bool IsSpeaking { get; private set; }

    void Construct(IAudioService audio) => _audio = audio;

    public void SayPhrase(string phrase, AdvancedDialogueActData line)
    {
        IsSpeaking = true;
        // Stopped within the 0.06 seconds of lingering, Leave has not yet cleared _layout, so the
        // panel stays up and Rise is not called.
        _leaving?.Stop();
        if (_layout == null) Rise();

        // The line must have an actor. IsHero chooses the layout, while the unit type chooses the
        // frame.
        var layout = line.Actor!.IsHero ? _heroLayout : _otherLayout;
        if (layout != _layout) ShowOnly(layout);
        layout.Init(phrase, line, line.Actor.UnitType == UnitType.Player ? _heroFrameSprite : _villainFrameSprite);
        _audio.PlaySfx(_lineSound);
    }

    /// <returns>Whether there was anything left to reveal.</returns>
    public bool TryRevealPhraseInstantly() => _layout?.TryRevealTextInstantly() ?? false;

    public void EndPhrase()
    {
        IsSpeaking = false;
        _leaving = StartRoutine(Leave());
    }

    void Rise()
    {
        _group.Alpha = 0;
        _group.FadeTo(1, RiseSeconds);
        Transform.LocalPosition = new Vector2(0, RiseHeight);
        Transform.MoveLocalTo(Vector2.Zero, RiseSeconds).InRealTime();
    }

    IEnumerator Leave()
    {
        yield return Wait.RealSeconds(LingerSeconds);
        // Cleared before the fade, so that a line arriving during it rises anew and switches its
        // layout on again.
        _layout = null;
        yield return _group.FadeTo(0, RiseSeconds);
        ShowOnly(null);
    }

    void ShowOnly(AdvancedBubbleLayout? layout)
    {
        _layout = layout;
        _heroLayout.Object.SetActive(layout == _heroLayout);
        _otherLayout.Object.SetActive(layout == _otherLayout);
    }
}
