/*
 * Counts the hero's power up from the last seen star count to the current one, with a sound,
 * particles, a gain text and a moving scroller. PlayPowerGrowAnim is a coroutine that sets the
 * pace in real seconds, and its local ShowShare draws the state for a share from 0 to 1.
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
    float _animDuration = 0.75f;
    string _animSound = "";
    IAudioService _audio;

    void Construct(IAudioService audio) => _audio = audio;

    // Starts halfway through the previous level at the earliest, so that at most one level is seen to be reached.
    IEnumerator PlayPowerGrowAnim()
    {
        var (previous, current, level) = (_blueStars.GetLastStarCountSeen(), _blueStars.GetAmount(), _levels.GetPlayerLevel());
        // Has to follow the read above, which needs the count from before the reset.
        _blueStars.ResetLastStarCountSeen();
        // If level 5 requires 100 stars and level 6 requires 200, a player at level 6 starts from
        // 150 at the earliest: a last seen count of 40 becomes 150, while 180 stays.
        previous = Math.Max(previous, (_levels.GetRequiredStarsAtLevel(level - 1) + _levels.GetRequiredStarsAtLevel(level)) / 2);

        var after = _power.GetPowerAtStars(current) * VisualNumberMultiplier;
        // Set before the early exit, so the number is right even when there is no growth to play.
        _heroPowerNumber.Value = PowerText.Of(after);
        if (current <= previous) yield break;

        var before = _power.GetPowerAtStars(previous) * VisualNumberMultiplier;
        ShowShare(0);
        yield return Wait.RealSeconds(SecondsToArrive);

        _audio.PlaySfx(_animSound);
        _powerGainFX.Play();
        _powerGainText.Object.JShowScalePop();
        for (var elapsed = 0f; elapsed < _animDuration; elapsed += Clock.RealDeltaTime)
        {
            ShowShare(elapsed / _animDuration);
            yield return null;
        }

        // The loop ends without drawing the full share, so the end state is drawn here.
        ShowShare(1);
        _powerGainFX.Stop();
        _heroPowerNumber.Transform.JPunch();
        yield return Wait.RealSeconds(SecondsOfTheGain);
        _powerGainText.Object.JHideFadeOut();

        void ShowShare(float share)
        {
            var gained = (after - before) * share;
            // The full share uses the final power itself, since adding the gain back to the start
            // could leave a rounding difference.
            _heroPowerNumber.Value = PowerText.Of(share < 1 ? before + gained : after);
            _powerGainText.Value = "+" + PowerText.Of(gained, after - before, gain: after - before);
            _scroller.UpdatePower(double.Lerp(previous, current, share));
        }
    }
}
