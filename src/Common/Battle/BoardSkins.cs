using System.Numerics;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.Common.Battle;

/// <summary>The look of the balls. They are no objects, so one skin paints them all; measures are pixels.</summary>
public abstract class ABallSkin : Component
{
    public abstract string BallDrawing { get; }

    public abstract void DrawBall(Painter painter, Vector2 middle, Vector2 scale);

    /// <returns>False for a ball that is too slow to have a trail.</returns>
    public abstract bool DrawTrail(Painter painter, Vector2 middle, Vector2 velocity);
}

/// <summary>The look of what lies behind the ball board.</summary>
public abstract class ABallsLevelBackgroundSkin : Component
{
    public abstract void AnimateEntry();
    public abstract void AnimateExit();
    public abstract void AnimateBallCollected();
}

/// <summary>A part of the board that shows how many balls it holds.</summary>
public abstract class ABallsCounterSkin : Component
{
    const int MIN_VALUE_TO_START_FORMATTING = 10000;

    protected Text ballsAmountText;

    /// <summary>The width of the label's box under the alternative visuals.</summary>
    float _abVisualsTextWidth = 192;
    bool _useABVisuals;

    /// <summary>From this count on the classic visuals write a suffix.</summary>
    protected abstract int ClassicFormatThreshold { get; }

    /// <summary>Where the skin wants balls to fly to, if it has a place for that.</summary>
    public virtual Box? GetBallReceiverSlot() => null;

    public void UseABVisuals(bool use)
    {
        _useABVisuals = use;
        if (!use) return;
        ballsAmountText.Lines = 1;
        if (ballsAmountText.Object.Parent?.GetComponent<Box>() is { } frame) frame.Size = frame.Size.WithX(_abVisualsTextWidth);
    }

    public void ShowBallsCount(int amount) => ballsAmountText.Value = _useABVisuals
        ? NumberFormatter.Format(amount, MIN_VALUE_TO_START_FORMATTING, forceTrailingZero: true, monospace: true)
        : NumberFormatter.Format(amount, ClassicFormatThreshold);

    public virtual void SetBallsCountTextActive(bool active) => ballsAmountText.Object.SetActive(active);
}

/// <summary>The look of the collector at the bottom of the board.</summary>
public abstract class ABallsReceiverSkin : ABallsCounterSkin
{
    protected override int ClassicFormatThreshold => 100000;

    public abstract void OnBallCollected();

    /// <summary>Shows the count, and a heap to match.</summary>
    public abstract void Fill(int count);

    public abstract void SwellNumber();

    /// <summary>Comes up into the field.</summary>
    public abstract void Rise();

    public abstract void Sink();

    /// <summary>Pays out.</summary>
    public abstract void Hop();
}

/// <summary>The look of the hand that drops the balls.</summary>
public abstract class ABallsSpawnerSkin : ABallsCounterSkin
{
    protected override int ClassicFormatThreshold => int.MaxValue;

    /// <summary>From 0, holding, to 1, letting go.</summary>
    public float Openness { get; set; }

    public abstract bool HoldsBall { set; }

    /// <param name="x">Pixels from the middle of the board.</param>
    public abstract void StandAt(float x);

    public abstract void OnBallSpawned();
}
