/*
 * Fills a fund's panel and switches between its stages. OnShowStart sets the texts and banner,
 * makes enough stage buttons and picks the first stage to show. Select, which is also the buttons'
 * click callback, marks the chosen button and opens that stage's panel inside
 * _childPanelsContainer. Buttons are kept and reused when the panel is shown again.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Funds;
using Brimvale.Common.GrowthHub;
using Brimvale.Common.Pets;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Units;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;

namespace Brimvale.UI.Funds;

/// <summary>A fund's banner and the buttons of its stages, over the stage that is chosen.</summary>
public sealed class UIFundPanel : UIPanel<UIFundPanelData>, IUIFundPanel
{
    Text _nameText, _descriptionText;
    UIUnitDisplay _unitDisplay;
    Template<UIFundStageShortcut> _stageShortcut;
    ScrollView _shortcutsScroll;
    SceneObject _shortcutsContainer, _dropRatesButton;
    Box _childPanelsContainer;

    /// <summary>Who stands on the banner of a fund of these types, in place of the hero.</summary>
    PetDefinition? _pets1Pet, _pets2Pet;

    readonly List<UIFundStageShortcut> _shortcuts = [];
    IInstantiator _instantiator;
    IMainChapterService _chapters;
    IFundStageServiceItem? _shownStage;

    IFundServiceItem Fund => _panelData.FundServiceItem;

    void Construct(IInstantiator instantiator, IMainChapterService chapters) => (_instantiator, _chapters) = (instantiator, chapters);

    public override void OnShowStart()
    {
        _nameText.SetKey(Fund.DisplayName.Key);
        _descriptionText.SetKey(Fund.Description.Key);
        _dropRatesButton.SetActive(FindPacks().Count > 0);
        // Other fund types, and a pet that isn't set, fall back to the equipped hero.
        IDisplayableUnitDefinition? pet = Fund.FundType switch { EFundType.Pets1 => _pets1Pet, EFundType.Pets2 => _pets2Pet, _ => null };
        if ((pet ?? _chapters.GetEquippedHeroDefinition()) is { } unit) _unitDisplay.DisplayUnitAsync(unit).LogFailure();

        var stages = Fund.AllStageItems;
        // Buttons match stages by index, so the open stages must come first in the list: with 3 of
        // 5 open, buttons 0 to 2 are needed.
        while (_shortcuts.Count < stages.Count(stage => stage.IsPreviousStagePassed))
            _shortcuts.Add(_instantiator.Instantiate(_stageShortcut, _shortcutsContainer));
        ShowStageBar(Fund.StagesPassedCount > 0);
        // Cleared so that Select does its work even if the same stage was chosen at the last
        // showing.
        _shownStage = null;
        // The first stage with something to claim, or else the furthest open one. Last throws if
        // no stage is open.
        Select(stages.FirstOrDefault(stage => stage.IsClaimable) ?? stages.Last(stage => stage.IsPreviousStagePassed));
    }

    void BUTTON_ShowDropRates() => _panelService.Open<IPackCardDropRatesMultiPanel>(new UIPackCardDropRatesMultiPanelData(FindPacks()));

    /// <summary>In the first stage there is none to choose, and its rows take the room.</summary>
    void ShowStageBar(bool isShown)
    {
        _shortcutsScroll.Object.SetActive(isShown);
        _childPanelsContainer.Margin = new Edges(0, isShown ? 0 : -_shortcutsScroll.Size.Y, 0, 0);
    }

    void Select(IFundStageServiceItem chosen)
    {
        if (chosen == _shownStage) return;
        _shownStage = chosen;
        foreach (var (index, shortcut) in _shortcuts.Index())
        {
            // Null for a button left over from a fund with more stages, which is then only hidden.
            var stage = Fund.AllStageItems.ElementAtOrDefault(index);
            shortcut.Object.SetActive(stage is { IsPreviousStagePassed: true });
            if (stage != null) shortcut.Show(stage, isPressed: stage == chosen, Select);
        }

        _panelService.Open<IUIFundStagePanel>(_childPanelsContainer.Object, new UIFundStagePanelData { FundStageServiceItem = chosen },
            alwaysOpen: true);
        // Buttons were just shown or hidden, so the layout is updated before the scroll. The
        // chosen stage must have a button, or First throws.
        World.Interface.UpdateLayout();
        _shortcutsScroll.ScrollTo(_shortcuts.First(shortcut => shortcut.IsPressed).GetComponent<Box>()!);
    }

    /// <summary>
    /// Other fund types give an empty list, which also hides the button in OnShowStart.
    /// </summary>
    List<PackCardDropRatesSource> FindPacks() => Fund.FundType != EFundType.Adventure ? [] : PackCardDropRatesSourceUtility.PacksAmong(
        from stage in Fund.AllStageItems
        from track in stage.TrackItems
        from level in Enumerable.Range(1, stage.TotalLevels)
        select track.GetRewardInfo(level));
}
