/*
 * Lays out a popup around one hero. The hero is taken from the rewards, or for a FOMO offer from
 * the current equipment, and the first row that accepts him gives palette and picture. The layout
 * then switches between the ordinary and the FOMO controls, fills one of two reward grids and
 * places the picture. If no hero is found, the name, palette and picture are missing but the
 * rewards still show.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Offers;

/// <summary>The popup for an offer about one hero, and for the comfort after lost battles, which only its button declines.</summary>
public sealed class UIHeroHeroOfferDescriptionPanel : AUIPaletteOfferPanel, IHeroOfferDescriptionPanel
{
    const int FomoRewardsGridRowCount = 2;

    Text _heroNameText;
    SceneObject _tapToCloseText, _loseItButton;
    Button _backgroundButton;
    List<HeroTopVisualRow> _heroTopVisualPrefabs = [];
    FittingGrid _rewardsContainerHero, _rewardsContainerSmall;
    IHeroesService _heroesService;
    IMainChapterService _mainChapterService;

    void Construct(IHeroesService heroes, IMainChapterService chapters) => (_heroesService, _mainChapterService) = (heroes, chapters);

    protected override void UpdateLayout()
    {
        var hero = GetTargetHeroDefinition();
        var top = FindHeroVisualPrefab(hero);
        _heroNameText.Key = hero?.GetNameKey();
        // Comes before the rewards, whose cells take their colour from this palette.
        Paint(top?.ColorScheme);
        UpdateFomoSpecificView(IsFomoOfferType(OfferType));
        SpawnOfferRewards();
        SpawnOfferVisual(hero, top);
    }

    IHeroDefinition? GetTargetHeroDefinition()
    {
        // The first preview that names a hero decides, so the order of the rewards matters when an
        // offer holds several heroes.
        var id = Previews.Select(HeroIdOf).FirstOrDefault(id => id != null);
        // A FOMO offer may hold no hero at all; the one equipped for the main chapter then stands
        // in.
        if (id == null && IsFomoOfferType(OfferType)) id = _mainChapterService.GetEquippedHeroId();
        if (!string.IsNullOrEmpty(id)) return _heroesService.GetHeroDefinition(id);

        Log.Error("No hero definition found. You should use another offer panel (not UIHeroHeroOfferDescriptionPanel)");
        return null;
    }

    /// <summary>
    /// Covers both a hero himself and cards for a hero; other rewards give null and are skipped by
    /// the search.
    /// </summary>
    static string? HeroIdOf(IRewardInfo reward) =>
        (reward as ISpecificHeroRewardInfo)?.GetHeroId() ?? (reward as ISpecificHeroCardsRewardInfo)?.GetHeroId();

    /// <summary>
    /// Rows are tried from the top, and one without heroes accepts anybody, so rows below it are
    /// never reached.
    /// </summary>
    HeroTopVisualRow? FindHeroVisualPrefab(IHeroDefinition? hero) =>
        hero == null ? null : _heroTopVisualPrefabs.Find(row => row.Heroes.Count == 0 || row.Heroes.Exists(IsSameAs(hero)));

    /// <summary>
    /// Compared by id, so the listed definition need not be the same object as the one from the
    /// service.
    /// </summary>
    static Predicate<HeroDefinition> IsSameAs(IHeroDefinition hero) => listed => listed.GetDefinitionId() == hero.GetDefinitionId();

    /// <summary>
    /// For a FOMO offer the tap on the background is switched off together with its hint, and the
    /// decline button takes their place. Each value is set both ways, so a popup that is used again
    /// does not keep the previous offer's controls.
    /// </summary>
    void UpdateFomoSpecificView(bool isFomo)
    {
        _tapToCloseText.SetActive(!isFomo);
        _loseItButton.SetActive(isFomo);
        _backgroundButton.Interactable = !isFomo;
        _rewardsContainerHero.Rows = _rewardsContainerSmall.Rows = isFomo ? FomoRewardsGridRowCount : 0;
    }

    /// <summary>
    /// Leaves exactly one of the two grids active. Only a whole hero counts here: an offer with
    /// nothing but hero cards uses the small grid, although the cards do name the hero for the
    /// picture.
    /// </summary>
    SceneObject GetRewardsContainer()
    {
        var hasHero = Previews.Any(reward => reward is ISpecificHeroRewardInfo);
        _rewardsContainerHero.Object.SetActive(hasHero);
        _rewardsContainerSmall.Object.SetActive(!hasHero);
        return (hasHero ? _rewardsContainerHero : _rewardsContainerSmall).Object;
    }

    void SpawnOfferRewards()
    {
        var container = GetRewardsContainer();
        SpawnOfferRewards(container, Previews, CellColor);
        // Searches the cells spawned just above, so it must follow them; without an animated hero
        // among them nothing happens.
        if (OfferType == EOfferType.HeroPonctual)
            container.GetComponentInChildren<UISpecificHeroAnimatedRewardDisplay>()?.SkipAttackAnimation();
    }

    void SpawnOfferVisual(IHeroDefinition? hero, HeroTopVisualRow? top)
    {
        _offerContent.DestroyChildren();
        // Needs both hero and row. The hero is passed on because one template can serve several
        // heroes.
        if (hero != null && top != null) _instantiator.Instantiate(top.Prefab, _offerContent).Initialize(hero, OfferType);
        else Log.Error($"Hero offer visual prefab not found for hero definition {hero?.GetDefinitionId()}");
    }
}

/// <summary>The picture and the colours of some heroes' offers.</summary>
public sealed class HeroTopVisualRow
{
    /// <summary>Left empty, the row takes every hero whom no row above it names.</summary>
    public List<HeroDefinition> Heroes = [];

    public OfferColorSchemeConfigRevamp? ColorScheme;
    public Template<UIHeroOfferTopVisual> Prefab;
}
