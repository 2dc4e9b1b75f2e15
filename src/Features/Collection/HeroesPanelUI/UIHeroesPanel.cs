using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Sequence;
using Brimvale.UI.CardUpgrades;
using Brimvale.UI.Panels;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The hub's tab of the heroes. It owns the selection: the hero who is shown, and need not be the one who fights.</summary>
public sealed class UIHeroesPanel : UIPanel, IHeroesPanel
{
    UIHeroTopView heroTopView;
    UIHeroesGrid heroesGrid;

    IHeroesService _heroes;
    IMainChapterService _chapters;
    ITutorialPanelUtility _overlay;
    GameConfig _config;
    IHeroServiceItem _selectedHeroServiceItem;

    /// <summary>A screen about the shown hero lies over the tab, which must still show him afterwards.</summary>
    bool _keepsSelection;

    bool UsesDeckBuilder => _config.DeckBuildingConfig.IsEnabled && _selectedHeroServiceItem.GetDefinition().UseDeckBuilder();

    void Construct(IHeroesService heroes, IMainChapterService chapters, ITutorialPanelUtility overlay, HeroesSequenceTriggerRevamp lesson)
    {
        (_heroes, _chapters, _overlay) = (heroes, chapters, overlay);
        lesson.SetDelegate(HighlightButton);
    }

    void Construct(GameConfig config) => _config = config;

    public override void OnPanelCreated() => heroesGrid.Initialize(_heroes.GetHeroServiceItems(), TryEquipHero);

    public override void OnShowStart()
    {
        heroesGrid.SetEquippedHero(_chapters.GetEquippedHeroId());
        SelectHero(_keepsSelection ? _selectedHeroServiceItem : _heroes.GetHeroServiceItem(_chapters.GetEquippedHeroId())!);
        _keepsSelection = false;
    }

    public void HighlightButton(Action onComplete)
    {
        if (heroTopView.GetUpgradeButton() is { Interactable: true, IsActiveAndEnabled: true } button)
            StartRoutine(_overlay.PointUntilPressed(button, onComplete));
        else onComplete();
    }

    void SelectHero(IHeroServiceItem hero)
    {
        _selectedHeroServiceItem = hero;
        heroesGrid.SetSelectedHero(hero.GetDefinitionId());
        heroTopView.ShowHero(hero, EquipHero);
    }

    void TryEquipHero(IHeroServiceItem hero)
    {
        if (hero.IsUnlocked()) EquipHero(hero);
        SelectHero(hero);
    }

    void EquipHero(IHeroServiceItem hero)
    {
        _chapters.EquipHero(hero.GetDefinitionId());
        heroesGrid.SetEquippedHero(hero.GetDefinitionId());
    }

    void Step(int places)
    {
        var roster = _heroes.GetHeroServiceItems().ToList();
        SelectHero(roster[(roster.IndexOf(_selectedHeroServiceItem) + places + roster.Count) % roster.Count]);
    }

    void BUTTON_LeftArrow() => Step(-1);
    void BUTTON_RightArrow() => Step(1);

    void BUTTON_OpenDeck()
    {
        _keepsSelection = true;
        var hero = _selectedHeroServiceItem.GetDefinition();
        if (UsesDeckBuilder && _panelService.CanOpen<IUIDeckBuildingPanel>())
            _panelService.Open<IUIDeckBuildingPanel>(new UIDeckBuildingPanelData(hero));
        else _panelService.Open<IUIHeroSkillCardsPanel>(new UIHeroSkillCardsPanelData(hero));
    }

    void BUTTON_OpenHeroPerks()
    {
        _keepsSelection = true;
        if (UsesDeckBuilder)
            _panelService.Open<IUIHeroTreePerkPanel>(new UIHeroTreePerkPanelData(_selectedHeroServiceItem.GetDefinition()));
        else _panelService.Open<IHeroPerksPanel>(new UIHeroPerksPanelData(_selectedHeroServiceItem));
    }
}
