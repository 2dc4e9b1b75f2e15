/*
 * Fills one arrangement of the dialogue panel with a line: frame, two portraits and typed text.
 * Init starts each line, and OnLateUpdate then shows the continue icon as soon as the typewriter
 * is done.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>The dialogue panel as it is arranged for a speaker on one side.</summary>
public sealed class AdvancedBubbleLayout : Component
{
    const float NodPixels = 6;
    const float NodsPerSecond = 1.5f;

    Image _frameImage;
    Typewriter _text;
    AdvancedDialoguePortraitLayout _speaker;
    AdvancedDialoguePortraitLayout _listener;
    Transform _continueIcon;
    float _timeBetweenCharStandard = 0.03f;
    float _timeBetweenCharFast = 0.015f;

    public void Init(string phrase, AdvancedDialogueActData line, string frameSprite)
    {
        _frameImage.Sprite = frameSprite;
        _speaker.Show(line.Actor, line.Emotion, line.AlternativeSide);
        _listener.Show(line.SecondaryActor, line.SecondaryEmotion, line.AlternativeSide);
        _continueIcon.Object.SetActive(false);
        _text.Type(phrase, line.TypewriterEffect == TypewriterEffect.Fast ? _timeBetweenCharFast : _timeBetweenCharStandard);
        // Must follow Type, which sets the visible letters back to 0 and would undo the
        // completion.
        if (line.TypewriterEffect == TypewriterEffect.Instant) _text.Complete();
    }

    public bool TryRevealTextInstantly()
    {
        // Read before Complete, after which IsTyping is false.
        var wasTyping = _text.IsTyping;
        _text.Complete();
        return wasTyping;
    }

    protected override void OnLateUpdate()
    {
        _continueIcon.Object.SetActive(!_text.IsTyping);
        // Swings 6 pixels to either side, one full swing in 1 / 1.5 = 0.67 seconds.
        _continueIcon.LocalPosition = new Vector2(NodPixels * (float)Math.Sin(Clock.RealTime * NodsPerSecond * Math.Tau), 0);
    }
}
