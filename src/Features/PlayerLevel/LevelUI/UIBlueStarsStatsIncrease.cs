/*
 * Counts a power up while the gain beside it runs down to nothing. Show ends any running count and
 * sets the starting picture; PlayAnim calls it first, then lets a tween feed a growing share to
 * Transfer, which writes both texts. Shown keeps the value reached, so that a later count can go
 * on from there.
 */
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerLevel;

/// <summary>The power, and beside it a gain that runs over into it.</summary>
public sealed class UIBlueStarsStatsIncrease : Component
{
    const float SHAKE_STRENGTH = 4;
    const int SHAKE_VIBRATO = 20;

    Text _totalText, _increaseText;

    /// <summary>The power that the counter has reached.</summary>
    public BigFloat Shown { get; private set; }

    public void Show(BigFloat from, BigFloat to)
    {
        KillAnim();
        Object.SetActive(true);
        Transfer(from, to, 0);
    }

    public void PlayAnim(BigFloat from, BigFloat to, float duration)
    {
        Show(from, to);
        _totalText.Transform.PunchPosition(new Vector2(SHAKE_STRENGTH), duration, SHAKE_VIBRATO).InRealTime();
        _increaseText.Transform.PunchPosition(new Vector2(-SHAKE_STRENGTH), duration, SHAKE_VIBRATO).InRealTime();
        World.Tweens.Over(duration, share => Transfer(from, to, share)).Eased(share => share).InRealTime().BoundTo(this);
    }

    public void KillAnim()
    {
        World.Tweens.Kill(this);
        _totalText.Transform.KillTweens(complete: true);
        _increaseText.Transform.KillTweens(complete: true);
    }

    void Transfer(BigFloat from, BigFloat to, float share)
    {
        // From 1.0 to 1.5 at a share of 0.4, the rest is 0.3 and the power shows 1.2; the two add
        // up to the target.
        var rest = (to - from) * (1 - share);
        Shown = to - rest;
        _totalText.Value = PowerText.Of(Shown, from);
        var words = PowerText.Of(rest, to - from, gain: to - from);
        // A rest that rounds to zeros alone, such as 0.00, is left out instead of shown as a gain.
        _increaseText.Value = words.Any(digit => digit is >= '1' and <= '9') ? $"+{words}" : "";
    }
}
