/*
 * Works out the badge again when a perk is unlocked, the tokens or the hero's level change, or
 * another hero is set. The hero may be set while the component is disabled, so _isListening tells
 * SetHeroServiceItem whether to subscribe to him.
 */
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.DeckBuilding;

/// <summary>The badge of the hero screen's way to his talent tree: its next node can be bought.</summary>
public sealed class HeroPerkButtonNotification : AUIHeroTopPanelNotification
{
    SceneObject _genericNotification;

    IHeroesService _heroes;
    IHeroTokensService _tokens;
    IDeckBuildingNotificationsService _news;
    bool _isListening;

    void Construct(IHeroesService heroes, IHeroTokensService tokens, IDeckBuildingNotificationsService news) =>
        (_heroes, _tokens, _news) = (heroes, tokens, news);

    public override void SetHeroServiceItem(IHeroServiceItem heroServiceItem)
    {
        // Lets go of the old hero before the base call replaces him, or his level changes would
        // still call this badge.
        _heroServiceItem?.OnHeroLevelChanged -= UpdateNotification;
        base.SetHeroServiceItem(heroServiceItem);
        // While disabled, this is left to OnEnabled; subscribing in both places would run the
        // handler twice, and OnDisabled would remove only one.
        if (_isListening) _heroServiceItem?.OnHeroLevelChanged += UpdateNotification;
        UpdateNotification();
    }

    protected override void OnEnabled()
    {
        _isListening = true;
        _heroes.OnHeroTreePerkUnlocked += OnTreePerkUnlocked;
        _tokens.OnAmountChanged += OnHeroTokensAmountChanged;
        _heroServiceItem?.OnHeroLevelChanged += UpdateNotification;
        // Changes made while disabled were not heard, so the badge catches up here.
        UpdateNotification();
    }

    protected override void OnDisabled()
    {
        _isListening = false;
        _heroes.OnHeroTreePerkUnlocked -= OnTreePerkUnlocked;
        _tokens.OnAmountChanged -= OnHeroTokensAmountChanged;
        _heroServiceItem?.OnHeroLevelChanged -= UpdateNotification;
    }

    void OnTreePerkUnlocked(IHeroServiceItem hero, IHeroTreePerkServiceItem perk) => UpdateNotification();
    void OnHeroTokensAmountChanged(int amount) => UpdateNotification();
    void UpdateNotification() => _genericNotification.SetActive(_heroServiceItem is { } hero && _news.GetHavePerkNotification(hero));
}
