/*
 * Runs the heroes tab: a grid to choose from, a top view of the chosen hero, and buttons that lead
 * to his deck, perks and trial. SelectHero is the one place that changes the selection, and it
 * keeps grid and top view in step. Equipping is separate and goes through the chapter service. At
 * each showing OnShowStart picks the hero again: the kept one, else the one just tried, else the
 * equipped one.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Heroes;
using Brimvale.Common.SkillCards;
using Brimvale.UI.Panels;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The hub's tab of the heroes. It owns the selection: the hero who is shown, and need not be the one who fights.</summary>
public sealed partial class UIHeroesPanel : UIPanel, IHeroesPanel
{
    UIHeroTopView heroTopView;
    UIHeroesGrid heroesGrid;

    IHeroesService _heroes;
    IHeroTokensService _tokens;
    IMainChapterService _chapters;
    IGameFlowService _flow;
    ISkillCardsPreloadService _preload;
    GameConfig _config;
    IHeroServiceItem _selectedHeroServiceItem;

    /// <summary>A screen about the shown hero lies over the tab, which must still show him afterwards.</summary>
    bool _keepsSelection;

    bool UsesDeckBuilder => _selectedHeroServiceItem.UsesDeckBuilder(_config);

    void Construct(IHeroesService heroes, IHeroTokensService tokens, IMainChapterService chapters, IGameFlowService flow,
        ISkillCardsPreloadService preload, GameConfig config) =>
        (_heroes, _tokens, _chapters, _flow, _preload, _config) = (heroes, tokens, chapters, flow, preload, config);

    public override void OnPanelCreated()
    {
        // The grid gets its heroes once, at creation, and reports a chosen hero back through
        // TryEquipHero.
        heroesGrid.Initialize(_heroes.GetHeroServiceItems(), TryEquipHero);
        heroTopView.SetOnOffersStateChanged(heroesGrid.RefreshOfferValueStickers);
    }

    public override void OnShowStart()
    {
        ShowFeatureButtons();
        heroesGrid.InitializeHeroesLayout();
        heroesGrid.SetEquippedHero(_chapters.GetEquippedHeroId());
        var hero = _heroes.GetHeroServiceItem(_chapters.GetEquippedHeroId())!;
        // TakeTriedHero clears what it reads, and it is not called at all while the selection is
        // kept.
        SelectHero(_keepsSelection ? _selectedHeroServiceItem : TakeTriedHero() ?? hero);
        // Holds for one showing only; the next one falls back to the tried or equipped hero unless
        // a button sets it again.
        _keepsSelection = false;
        OfferHighlights();
    }

    void SelectHero(IHeroServiceItem hero)
    {
        _selectedHeroServiceItem = hero;
        heroesGrid.SetSelectedHero(hero.GetDefinitionId());
        heroTopView.ShowHero(hero, TryHero, EquipHero, UpgradeHero);
    }

    void TryEquipHero(IHeroServiceItem hero)
    {
        // A locked hero is still selected and can be looked at, but the equipped hero stays as he
        // was.
        if (hero.IsUnlocked()) EquipHero(hero);
        SelectHero(hero);
    }

    void EquipHero(IHeroServiceItem hero)
    {
        _chapters.EquipHero(hero.GetDefinitionId());
        heroesGrid.SetEquippedHero(hero.GetDefinitionId());
    }

    void TryHero(IHeroServiceItem hero)
    {
        // The demo hero is stored before the scene changes, because TakeTriedHero reads him when
        // the tab is next shown.
        _chapters.EquipDemoHero(hero.GetDefinitionId());
        _flow.GoToDemoBattleSceneLoader();
    }

    /// <summary>The one from whose trial the player has just come back.</summary>
    IHeroServiceItem? TakeTriedHero()
    {
        if (_chapters.GetEquippedDemoHeroId() is not { Length: > 0 } tried) return null;
        _chapters.EquipDemoHero("");
        return _heroes.GetHeroServiceItem(tried);
    }

    void UpgradeHero() => heroTopView.UpgradeAnimation();

    void Step(int places)
    {
        var roster = _heroes.GetHeroServiceItems().ToList();
        // Adding the count keeps a step back from the first hero from going negative: with 5
        // heroes, index 0 and -1 give (0 - 1 + 5) % 5 = 4, the last one.
        SelectHero(roster[(roster.IndexOf(_selectedHeroServiceItem) + places + roster.Count) % roster.Count]);
    }

    async Task PreloadSelectedHeroCardsSafeAsync()
    {
        // Noted before the wait, so that the warning names the hero whose cards were asked for
        // even if the selection has moved on.
        var heroId = _selectedHeroServiceItem.GetDefinitionId();
        try
        {
            await _preload.PreloadHeroCardsAsync(heroId);
        }
        catch (Exception failure)
        {
            Log.Warning($"[UIHeroesPanel] Failed to preload hero cards for {heroId}: {failure.Message}");
        }
    }

    void BUTTON_LeftArrow() => Step(-1);
    void BUTTON_RightArrow() => Step(1);

    void BUTTON_OpenDeck()
    {
        _keepsSelection = true;
        var hero = _selectedHeroServiceItem.GetDefinition();
        if (UsesDeckBuilder) _panelService.Open<IUIDeckBuildingPanel>(new UIDeckBuildingPanelData(hero));
        else _panelService.Open<IUIHeroSkillCardsPanel>(new UIHeroSkillCardsPanelData(hero));
    }

    void BUTTON_OpenHeroPerks()
    {
        _keepsSelection = true;
        if (UsesDeckBuilder)
        {
            _panelService.Open<IUIHeroTreePerkPanel>(new UIHeroTreePerkPanelData(_selectedHeroServiceItem.GetDefinition()));
            return;
        }

        // Not awaited: the perks panel opens without waiting for the cards, and a failed preload
        // ends in a warning.
        PreloadSelectedHeroCardsSafeAsync().LogFailure();
        _panelService.Open<IHeroPerksPanel>(new UIHeroPerksPanelData(_selectedHeroServiceItem));
    }

    void BUTTON_DEBUG_AddCurrency()
    {
        var hero = _selectedHeroServiceItem;
        if (!hero.IsUnlocked()) return;

        // Adds the full price of the current level in cards and tokens, whatever the player
        // already has.
        hero.AddHeroCards((int)hero.GetHeroCardsCostInfoForCurrentLevel().GetRequiredAmount());
        _tokens.AddAmount((int)hero.GetHeroTokensCostInfoForCurrentLevel().GetRequiredAmount());
        // Selecting the hero again refreshes the top view with the new amounts; it also equips
        // him.
        TryEquipHero(hero);
    }
}
