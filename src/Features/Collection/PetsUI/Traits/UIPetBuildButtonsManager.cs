/*
 * Serves one build at a time, the one last given to UpdatePetBuildItem, which has to come before
 * any click. Events of that build and of both currencies lead to Refresh, which repaints prices,
 * dimming and the confirm button. A roll runs inside EarningStars, and its outcome comes back
 * through OnRolled: success starts a short pause, failure opens the exchange panel. Confirming
 * applies the new traits only while they are on view; otherwise it first brings them up.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>The buttons that roll traits and keep them, with the price of a roll.</summary>
public sealed class UIPetBuildButtonsManager : Component
{
    /// <summary>A double click rolls once: the second roll would throw away traits that nobody has seen.</summary>
    const float SecondsBetweenRolls = 0.4f;

    UIPetBuildDisplaysToggler _petBuildDisplaysToggler;
    SceneObject _confirmButton;
    UIButton _buildButton;
    Text _spiritStonesCostText;
    SceneObject _everStonesCostContainer;
    Text _everStonesCostText;
    Color _unaffordableCostColor = Palette.Lacking;
    string? _rollSound;

    IPanelService _panels;
    IRewardsService _rewards;
    ISpiritStonesService _spiritStones;
    IEverStonesService _everStones;
    IPetsBuildService _builds;
    IYellowStarsAnimationService _stars;
    IYellowStarsRewardsConfig _starsConfig;
    IAudioService _audio;
    /// <summary>
    /// Null until UpdatePetBuildItem. OnDisabled allows for that; everything that reads it through
    /// Build does not.
    /// </summary>
    IPetBuildServiceItem? _petBuildServiceItem;
    double _nextRollTime;

    IPetBuildServiceItem Build => _petBuildServiceItem!;

    void Construct(IPanelService panels, IRewardsService rewards, ISpiritStonesService spiritStones, IEverStonesService everStones,
        IPetsBuildService builds, IYellowStarsAnimationService stars, IYellowStarsRewardsConfig starsConfig, IAudioService audio)
    {
        (_panels, _rewards, _spiritStones, _everStones) = (panels, rewards, spiritStones, everStones);
        (_builds, _stars, _starsConfig, _audio) = (builds, stars, starsConfig, audio);
    }

    /// <summary>
    /// The only place that subscribes. After the component has been disabled, the build must be
    /// handed over again for the buttons to follow changes.
    /// </summary>
    public void UpdatePetBuildItem(IPetBuildServiceItem build)
    {
        // Lets go of the former build, whose events would otherwise still repaint these buttons,
        // and keeps the same build from being subscribed twice.
        OnDisabled();
        _petBuildServiceItem = build;
        build.OnNewBuildGenerated += Refresh;
        build.OnNewBuildApplied += Refresh;
        build.OnAnySlotLockRebuildingChanged += Refresh;
        _spiritStones.OnAmountChanged += Refresh;
        _everStones.OnAmountChanged += Refresh;
        Refresh();
    }

    /// <summary>Does something that may raise the trait level, and pays the stars of the levels gained by it.</summary>
    public void EarningStars(Action spend)
    {
        // Must be read before spending, as the service only knows the level of the moment. The
        // action has to raise the level before it returns, or the gain is missed.
        var previousBuildLevel = _builds.PetBuildLevel;
        spend();
        // Pays for every level passed, not just the last: from 3 to 5, Range(4, 2) yields 4 and 5,
        // and the stars of both are added. Without a gain the range is empty and the sum 0. A
        // level that fell would make the count negative, which Range rejects.
        var stars = Enumerable.Range(previousBuildLevel + 1, _builds.PetBuildLevel - previousBuildLevel)
            .Sum(_starsConfig.GetYellowStarsForPetBuildLevel);
        if (stars > 0) _stars.ClaimAndAnimateYellowStarsReward(stars, _buildButton.ScreenRect.Center, EAnalyticsPlacementType.pet_build);
    }

    protected override void OnDisabled()
    {
        // The component may be disabled before it was ever given a build.
        _petBuildServiceItem?.OnNewBuildGenerated -= Refresh;
        _petBuildServiceItem?.OnNewBuildApplied -= Refresh;
        _petBuildServiceItem?.OnAnySlotLockRebuildingChanged -= Refresh;
        _spiritStones.OnAmountChanged -= Refresh;
        _everStones.OnAmountChanged -= Refresh;
    }

    void Refresh()
    {
        _confirmButton.SetActive(Build.ExistsNewBuildGenerated);
        // Spirit stones are part of every price, ever stones only of some. A null ever stone cost
        // compares as unequal to false, so it doesn't dim the button.
        _buildButton.Dimmed = !Build.BuildCostSpiritStones.IsAffordable() || Build.BuildCostEverStones?.IsAffordable() == false;
        _spiritStonesCostText.Value = PriceOf(Build.BuildCostSpiritStones);
        _everStonesCostContainer.SetActive(Build.BuildCostEverStones != null);
        if (Build.BuildCostEverStones is { } everStones) _everStonesCostText.Value = PriceOf(everStones);
    }

    string PriceOf(ICostInfo cost) => PetLooks.Price(cost.GetAvailableAmount(), cost.GetRequiredAmount(), _unaffordableCostColor);

    void OnRolled(PurchaseResult result)
    {
        if (result.HasSucceeded)
        {
            // Only a roll that succeeded starts the pause; after a failed one the player can try
            // again at once.
            _nextRollTime = Clock.RealTime + SecondsBetweenRolls;
            _audio.PlaySfx(_rollSound);
            return;
        }

        // Gathers the shortfall of both currencies in one list, so that a single panel offers them
        // together.
        List<IReward> missing = [];
        missing.AddShortfall(Build.BuildCostSpiritStones, _rewards.CreateSpiritStonesReward);
        missing.AddShortfall(Build.BuildCostEverStones, _rewards.CreateEverStonesReward);
        _panels.Open<ICurrencyExchangePanel>(new CurrencyExchangePanelData(missing));
    }

    void BUTTON_OnReRollClicked()
    {
        // A click within the pause is dropped without a message: after a roll at 10.0 seconds, the
        // next one counts from 10.4.
        if (Clock.RealTime >= _nextRollTime) EarningStars(() => Build.TryGenerateNewBuild(OnRolled));
    }

    void BUTTON_OnConfirmClicked()
    {
        // The traits in force are lost for good, so nobody gives them up for a roll that they don't see.
        if (_petBuildDisplaysToggler.ShowsNewBuild) Build.TryApplyNewBuild();
        else _petBuildDisplaysToggler.ShowNewBuild();
    }
}
