/*
 * Shows how far the player is towards unlocking the league, as a bar that fills up to the number
 * of stars owned. Each showing reads the required number first, then subscribes to changes of the
 * stars and starts the fill; hiding unsubscribes again.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>The league's closed gate, with how many of the yellow stars that open it the player has.</summary>
public sealed class UIPantheonMainPanelInProgress : UIPanel, IUIPantheonMainPanelInProgress
{
    Text _requiredStarsText;
    UIProgressBar _progressSlider;
    Text _endValueText;
    float _fillAnimationDuration = 0.6f;

    IYellowStarsService _stars;
    IYellowStarsRewardsConfig _config;
    int _requiredStars;
    Tween? _fillTween;

    void Construct(IYellowStarsService stars, IYellowStarsRewardsConfig config) => (_stars, _config) = (stars, config);

    public override void OnShowStart()
    {
        _requiredStars = _config.GetStarsRequiredToUnlockPantheon();
        _requiredStarsText.SetKey("league.closed.text", _requiredStars);
        _endValueText.Value = $"{_requiredStars}";
        _stars.OnAmountChanged += OnStarsChanged;
        AnimateProgressBar();
    }

    protected override void OnHideStart() => _stars.OnAmountChanged -= OnStarsChanged;

    void OnStarsChanged(int change) => AnimateProgressBar();

    void AnimateProgressBar()
    {
        // Stars beyond the requirement count as a full bar: 50 of 40 are shown as 40.
        var current = Math.Clamp(_stars.GetAmount(), 0, _requiredStars);
        _fillTween?.Kill();
        // Starts from what the bar shows now, so a change during a fill carries on without a jump.
        _fillTween = World.Tweens.Between(_progressSlider.Amount, UIProgressBar.ComputeSliderValue(current, _requiredStars),
            _fillAnimationDuration, Show).Eased(Ease.EaseOutCubic).InRealTime().BoundTo(this)
            .OnComplete(() => _progressSlider.Value = $"{current}");
    }

    void Show(float share)
    {
        _progressSlider.Amount = share;
        // The figure follows the fill: half of 40 required stars reads 20. The exact number is
        // written at the end.
        _progressSlider.Value = $"{Math.Round(share * _requiredStars)}";
    }
}
