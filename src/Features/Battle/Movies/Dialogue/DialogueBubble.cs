using System.Collections;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>A fighter's speech bubble. Its object is the tip of the tail, which stays over the speaker's head.</summary>
public sealed class DialogueBubble : Component
{
    const float TypingSeconds = 0.666f;
    const float EdgeMargin = 24;

    /// <summary>Drawn with the tail at its lower left; mirrored for enemies.</summary>
    Box _bubbleImage;

    Typewriter _text;

    /// <summary>From the top of the head to the tip, for a speaker on the left.</summary>
    Vector2 _offset;

    UnitBehaviour? _speaker;

    float Side => _speaker!.UnitType == UnitType.Player ? 1 : -1;

    public IEnumerator SayPhrase(UnitBehaviour speaker, string phrase, float closeDelay)
    {
        _speaker = speaker;
        _bubbleImage.At *= new Vector2(Side, 1);
        _bubbleImage.Transform.LocalScale = _text.Transform.LocalScale = new Vector2(Side, 1);
        _text.TypeWithin(phrase, TypingSeconds);
        World.Interface.UpdateLayout();
        FollowSpeaker();
        Object.JShowScalePop();
        yield return Wait.While(() => _text.IsTyping);
        yield return Wait.RealSeconds(closeDelay);
    }

    protected override void OnLateUpdate()
    {
        if (_speaker is { IsDestroyed: false }) FollowSpeaker();
    }

    void FollowSpeaker()
    {
        var tip = World.Camera.WorldToScreen(_speaker!.Animation.Character.HeadPoint) + _offset * new Vector2(Side, 1);
        var reach = _bubbleImage.Size.X / 2 + EdgeMargin;
        var middle = Math.Clamp(tip.X + _bubbleImage.At.X, reach, World.Screen.Size.X - reach);
        Transform.Position = new Vector2(middle - _bubbleImage.At.X, MathF.Max(tip.Y, _bubbleImage.Size.Y + EdgeMargin));
    }
}
