/*
 * Shows how the power has grown since the player last saw it. PlayPowerGrowAnim leads the way: it
 * sets the number and rows back to the earlier stars, starts CountUp for the numbers, and
 * meanwhile fills one or two rows of the list. The list takes no input until the rows are full.
 * EndTheGrowth clears away what a broken-off run may have left, so it must come before a new run.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Engine.Effects;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.PlayerLevel;

public sealed partial class UIPlayerPowerPanel
{
    const float SecondsToArrive = 0.3f, SecondsOfTheGain = 1.2f;

    Text _powerGainText;
    ParticleEmitter _powerGainFX;
    CanvasGroup _scrollCanvas;
    float _animDuration = 0.75f, _particleStopDelay = 0.2f;
    string _animSound = "";

    IAudioService _audio;

    void Construct(IAudioService audio) => _audio = audio;

    string FormatMainNumber(BigFloat number) => PowerText.Of(number * VisualNumberMultiplier);

    string FormatAnimatedNumbers(BigFloat number, BigFloat whole)
    {
        var (part, all) = (number * VisualNumberMultiplier, whole * VisualNumberMultiplier);
        // Ten times the whole gain serves as reference, so the decimals suit its size and stay the
        // same while it counts: a gain of 0.5 gets two, one of 5 gets one, and one of 20 gets
        // none.
        return PowerText.Of(part, reference: all * 10, gain: all);
    }

    // Starts halfway through the previous level at the earliest, so that at most one level is seen to be reached.
    IEnumerator PlayPowerGrowAnim()
    {
        var (previous, current, level) = (_blueStars.GetLastStarCountSeen(), _blueStars.GetAmount(), _levels.GetPlayerLevel());
        _blueStars.ResetLastStarCountSeen();
        // If level 4 takes 100 stars and level 5 takes 200, a player with 230 starts from 150 at
        // the earliest, even when he last saw 20.
        previous = Math.Max(previous, (_levels.GetRequiredStarsAtLevel(level - 1) + _levels.GetRequiredStarsAtLevel(level)) / 2);
        if (current <= previous) yield break;

        var hasRisen = _levels.GetLevelFromStars(previous) < level;
        // Scrolling to the previous level brings its row into view before both rows are looked up.
        if (hasRisen) _scroller.SetScrollPositionToIndexImmediate(level - 1);
        if (_scroller.GetVisibleView(level) is not { } row) yield break;

        var rowBelow = hasRisen ? _scroller.GetVisibleView(level - 1) : null;
        var (before, after) = (_power.GetPowerAtStars(previous), _power.GetPowerAtStars(current));
        _scrollCanvas.Interactable = false;
        // The refresh before this has already written the new power, so the number and the rows
        // are set back first.
        _heroPowerNumber.Value = FormatMainNumber(before);
        row.UpdatePower(previous);
        rowBelow?.UpdatePower(previous);
        yield return Wait.RealSeconds(SecondsToArrive);

        CountUp(before, after);
        // Two rows share the time, 0.375 seconds each of the 0.75, so that they finish together
        // with the number. Each row cuts the same star counts down to its own stretch.
        var duration = rowBelow == null ? _animDuration : _animDuration / 2;
        if (rowBelow != null)
        {
            yield return rowBelow.AnimateProgress(previous, current, duration);

            row.Unlock();
            _scroller.ScrollToLevel(level, glide: true);
        }

        yield return row.AnimateProgress(previous, current, duration);

        _scrollCanvas.Interactable = true;
        yield return Wait.RealSeconds(_particleStopDelay);

        _powerGainFX.Stop();
        yield return Wait.RealSeconds(SecondsOfTheGain);

        _powerGainText.Object.JHideFadeOut();
    }

    void CountUp(BigFloat before, BigFloat after)
    {
        _audio.PlaySfx(_animSound);
        _powerGainFX.Play();
        _powerGainText.Object.JShowScalePop();
        ShowShare(0);
        World.Tweens.Over(_animDuration, ShowShare).InRealTime().BoundTo(this).OnComplete(() => _heroPowerNumber.Transform.JPunch());

        void ShowShare(float share)
        {
            var gained = (after - before) * share;
            // The last step writes the target itself, so no rounding error from the sum remains.
            _heroPowerNumber.Value = FormatMainNumber(share < 1 ? before + gained : after);
            _powerGainText.Value = "+" + FormatAnimatedNumbers(gained, after - before);
        }
    }

    /// <summary>For a panel that a screen covers while it counts.</summary>
    void EndTheGrowth()
    {
        World.Tweens.Kill(this);
        _scrollCanvas.Interactable = true;
        _powerGainFX.Stop();
        _powerGainText.Object.SetActive(false);
    }
}
