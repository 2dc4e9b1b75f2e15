/*
 * Shows a bubble with the player's star progress above the league's tab. The numbers follow the
 * star service while the component is enabled, whether the bubble is in view or not. A click on
 * the unlocked tab brings the bubble up or shows a tip instead, and the tab's deselection takes it
 * away. Both ways go through Animate, which keeps _isShown in step.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.MainMenu;

/// <summary>Above the league's tab: how many of the stars that open it the player has. It comes with a click.</summary>
public sealed class UIPantheonButtonProgressDisplay : Component
{
    const float ANIMATION_DURATION = 0.3f;
    const float TipSeconds = 1.5f;

    UITabBarButton _tabBarButton;
    CanvasGroup _progressCanvasGroup;
    UIProgressBar _progressFillSlider;
    Ease _showEase = Ease.EaseOutBack, _hideEase = Ease.EaseInBack;

    IYellowStarsService _stars;
    IYellowStarsRewardsConfig _config;
    ITutorialService _tutorial;
    GameConfig _gameConfig;
    IPopupTextMessageService _messages;
    bool _isShown;

    void Construct(IYellowStarsService stars, IYellowStarsRewardsConfig config, ITutorialService tutorial, GameConfig gameConfig,
        IPopupTextMessageService messages) =>
        (_stars, _config, _tutorial, _gameConfig, _messages) = (stars, config, tutorial, gameConfig, messages);

    protected override void OnCreated()
    {
        (_progressCanvasGroup.Alpha, _progressCanvasGroup.Transform.LocalScale) = (0, default);
        _tabBarButton.OnOpened += OnTabClicked;
        _tabBarButton.OnDeselect += HideProgress;
    }

    protected override void OnEnabled()
    {
        _stars.OnAmountChanged += OnStarsChanged;
        // The amount may have changed while nothing was subscribed, so it is read afresh.
        RefreshFill();
    }

    protected override void OnDisabled() => _stars.OnAmountChanged -= OnStarsChanged;

    void OnStarsChanged(int change) => RefreshFill();

    void RefreshFill()
    {
        var (amount, target) = (_stars.GetAmount(), _config.GetStarsRequiredToUnlockPantheon());
        _progressFillSlider.SetProgress(amount, target);
        // The text stops at the target: 130 stars of 100 read as 100/100.
        _progressFillSlider.Value = $"{Math.Min(amount, target)}/{target}";
    }

    /// <summary>
    /// With enough stars, a tip appears only if the league is disabled in the config. With too few,
    /// the bubble appears only before the intro is completed. The button raises OnOpened after its
    /// click action, so GetIsSelected already tells what that action led to.
    /// </summary>
    void OnTabClicked()
    {
        var hasStars = _stars.GetAmount() >= _config.GetStarsRequiredToUnlockPantheon();
        if (hasStars && !_gameConfig.PantheonConfig.IsEnabled) _messages.ShowMessage(_tutorial.GetEndGameUnlockTipRevamp(), TipSeconds);
        else if (!hasStars && !_tutorial.GetPantheonIntroCompleted() && _tabBarButton.GetIsSelected()) Animate(1, _showEase);
    }

    void HideProgress()
    {
        // The tab also raises OnDeselect when it was not selected before, so without this check a
        // hidden bubble would play its hide animation.
        if (_isShown) Animate(0, _hideEase);
    }

    void Animate(float goal, Ease ease)
    {
        _isShown = goal > 0;
        var bubble = _progressCanvasGroup.Transform;
        bubble.KillTweens();
        bubble.ScaleTo(goal, ANIMATION_DURATION).Eased(ease).InRealTime();
        _progressCanvasGroup.FadeTo(goal, ANIMATION_DURATION);
    }
}
