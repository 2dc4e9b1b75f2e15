/*
 * Moves a card through its upgrade by computing scale, rotation and flash from the elapsed time.
 * Play runs Pose over the whole length and raises the events at their set times, with Finish on
 * completion.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.CardUpgrades;

/// <summary>A card trembles, turns once and flashes. Its four moments are raised in order; the times are real seconds.</summary>
public sealed class CardUpgradeClip : Component
{
    const float TurnSeconds = 0.3f;
    const float FlashSeconds = 0.35f;

    Graphic _flash;
    float _revealAt, _starsAt, _returnAt, _length;

    /// <summary>In degrees, just before the turn.</summary>
    float _tremble;

    public event Action? Reveal, StarMoment, BeforeFinish, Finish;

    public void Play() => World.Tweens.Sequence()
        .At(0, World.Tweens.Between(0, _length, _length, Pose).Eased(Ease.Linear))
        .At(_revealAt, World.Tweens.Call(0, () => Reveal?.Invoke()))
        .At(_starsAt, World.Tweens.Call(0, () => StarMoment?.Invoke()))
        .At(_returnAt, World.Tweens.Call(0, () => BeforeFinish?.Invoke()))
        .InRealTime().BoundTo(this).OnComplete(() => Finish?.Invoke());

    void Pose(float seconds)
    {
        var sinceReveal = seconds - _revealAt;
        // Reaches 0.5 exactly at the reveal, when the card is edge-on, so its face can change
        // unseen. The turn runs from 0.15 seconds before to 0.15 after.
        var turn = Maths.Clamp01(sinceReveal / TurnSeconds + 0.5f);
        // Rises from 0 to 1 until the reveal, then drops to 0. Halfway there the tremble has a
        // quarter of its strength and the flash an eighth.
        var charge = sinceReveal < 0 ? seconds / _revealAt : 0;
        var swell = 1 + 0.14f * MathF.Sin(Maths.Clamp01(sinceReveal / 0.45f) * MathF.PI);

        Transform.LocalScale = new Vector2(Math.Max(0.02f, Math.Abs(MathF.Cos(turn * MathF.PI))), 1) * swell;
        Transform.LocalRotation = _tremble * charge * charge * MathF.Sin(seconds * 55);
        _flash.Color = Color.White.WithAlpha(sinceReveal < 0 ? charge * charge * charge : Maths.Clamp01(1 - sinceReveal / FlashSeconds));
    }
}
