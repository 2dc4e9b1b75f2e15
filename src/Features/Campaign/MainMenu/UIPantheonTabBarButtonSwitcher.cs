/*
 * Switches between the two faces of the league's tab and records when the player first has enough
 * stars. Evaluate does both; it runs on enabling, on every change of the stars and when the intro
 * is completed.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Tutorial;

namespace Brimvale.UI.MainMenu;

/// <summary>Gives the league's tab one face until the league has been introduced, and another from then on.</summary>
public sealed class UIPantheonTabBarButtonSwitcher : Component
{
    SceneObject _lockedVariant, _unlockedVariant;

    IYellowStarsService _stars;
    IYellowStarsRewardsConfig _config;
    ITutorialService _tutorial;
    GameConfig _gameConfig;

    void Construct(IYellowStarsService stars, IYellowStarsRewardsConfig config, ITutorialService tutorial, GameConfig gameConfig) =>
        (_stars, _config, _tutorial, _gameConfig) = (stars, config, tutorial, gameConfig);

    protected override void OnEnabled()
    {
        _stars.OnAmountChanged += OnStarsChanged;
        _tutorial.OnPantheonIntroCompleted += Evaluate;
        // Catches up with what changed while the component was disabled and heard no events.
        Evaluate();
    }

    protected override void OnDisabled()
    {
        _stars.OnAmountChanged -= OnStarsChanged;
        _tutorial.OnPantheonIntroCompleted -= Evaluate;
    }

    void OnStarsChanged(int change) => Evaluate();

    void Evaluate()
    {
        // Both conditions are needed: with the league disabled in the config, the locked face
        // shows even after the intro. Having the stars does not change the face by itself.
        var isOpen = _gameConfig.PantheonConfig.IsEnabled && _tutorial.GetPantheonIntroCompleted();
        _lockedVariant.SetActive(!isOpen);
        _unlockedVariant.SetActive(isOpen);

        // Once reached, the league stays open, whatever the stars are spent on.
        if (_gameConfig.PantheonConfig.IsEnabled && !_tutorial.GetIsPantheonUnlockedByYellowStars()
            && _stars.GetAmount() >= _config.GetStarsRequiredToUnlockPantheon())
        {
            // Written once, as the check above passes only while the flag is unset.
            _tutorial.SetIsPantheonUnlockedByYellowStars(true);
        }
    }
}
