/*
 * Hosts the season pass's pages in a container and opens the rewards page there, at once on
 * showing and with a slide from the button. OnUpdate watches for the season's end, changes the
 * season through the service and opens the panel that lists what was left. The drop rates button
 * depends on the season's rewards, so it is worked out again after a change.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.SeasonPass;
using Brimvale.UI.Panels;

namespace Brimvale.UI.SeasonPass;

/// <summary>The season pass's screen. A season that ends while it is open is changed here.</summary>
public sealed class UISeasonPassRevampPanel : UIPanel<SeasonPassPanelData>, ISeasonPassPanel
{
    SceneObject childPanelsContainer;
    SceneObject? _dropRatesButton;
    SceneObject? _cheatButton;

    ISeasonPassService _pass;
    ICheatsService? _cheats;

    void Initialize(ISeasonPassService pass, ICheatsService? cheats = null) => (_pass, _cheats) = (pass, cheats);

    public override void OnShowStart()
    {
        OpenRewardsPanel(slide: false);
        UpdateDropRatesButton();
        // Needs a cheats service with both flags set; without the service the button is hidden.
        _cheatButton?.SetActive(_cheats is { CheatsAllowed: true, CheatButtonsEnabled: true });
    }

    protected override void OnUpdate()
    {
        if (!_pass.ShouldChangeSeason()) return;
        // The season changes before the panel opens, because the change returns the rewards to
        // list. No callback is passed, as nothing waits for the closing.
        _panelService.Open<ISeasonPassSeasonChangePanel>(new SeasonChangePanelData(_pass.ChangeSeasonAndGetRewards()));
        UpdateDropRatesButton();
    }

    void BUTTON_OpenRewards() => OpenRewardsPanel(slide: true);

    void BUTTON_ShowDropRates()
    {
        // The packs are gathered anew at each press, and with none nothing opens.
        if (BuildSeasonPassPacks() is { Count: > 0 } packs)
            _panelService.Open<IPackCardDropRatesMultiPanel>(new UIPackCardDropRatesMultiPanelData(packs));
    }

    void BUTTON_CheatAddOneStep()
    {
        _pass.UnlockNextLevel();
        BUTTON_OpenRewards();
    }

    void OpenRewardsPanel(bool slide) => _panelService.Open<UISeasonPassRevampRewardPanel>(childPanelsContainer,
        new SeasonPassChildPanelData(slide ? SPChildPanelOpenType.Animated : SPChildPanelOpenType.Immediately,
            SPChildPanelSlideDirection.SlideFromLeft), alwaysOpen: true);

    void UpdateDropRatesButton() => _dropRatesButton?.SetActive(BuildSeasonPassPacks().Count > 0);

    /// <summary>
    /// Asks for the reward of every tier at each level, counted from 1. Where there is none, a null
    /// goes on to PacksAmong.
    /// </summary>
    List<PackCardDropRatesSource> BuildSeasonPassPacks() => PackCardDropRatesSourceUtility.PacksAmong(
        from level in Enumerable.Range(1, _pass.GetLevelsCount())
        from tier in Enum.GetValues<SeasonPassTier>()
        select _pass.GetReward(tier, level)?.GetPreview());
}
