/*
 * Joins a hero's look with the click, the marks and the badge of his tile. Initialize must come
 * first, as it gives the hero to the tile and to its visual. While the tile is enabled, a
 * HeroWatch calls UpdateLayout on each change, which redraws the visual and sets the badge again.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;
using Brimvale.UI.Notifications;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A hero's tile. Its badge says that he can level up, its sticker that an offer has what he lacks.</summary>
public sealed class UIHeroSelectGridItem : NotificationProvider
{
    UIHeroVisual _heroVisual;
    SceneObject _selection, _offerValueStickerRoot;
    Text _offerValueStickerText;

    IHeroesService _heroes;
    IHeroTokensService _tokens;
    IHeroServiceItem? _heroServiceItem;
    Action<IHeroServiceItem> _onItemClick;
    HeroWatch? _watch;

    public string? HeroId => _heroServiceItem?.GetDefinitionId();

    void Construct(IHeroesService heroes, IHeroTokensService tokens) => (_heroes, _tokens) = (heroes, tokens);

    public void Initialize(IHeroServiceItem hero, Action<IHeroServiceItem> onItemClick)
    {
        (_heroServiceItem, _onItemClick) = (hero, onItemClick);
        _heroVisual.Initialize(hero);
        // If the tile was enabled before it had a hero, OnEnabled returned early and no watch was
        // made, so it runs again here.
        if (IsActiveAndEnabled) OnEnabled();
    }

    public IHeroServiceItem GetHeroServiceItem() => _heroServiceItem!;
    public void SetSelected(bool isSelected) => _selection.SetActive(isSelected);
    public void SetEquipped(bool isEquipped) => _heroVisual.SetEquipped(isEquipped);

    public void SetOfferValueStickerState(bool isActive, string valueText)
    {
        _offerValueStickerRoot.SetActive(isActive);
        if (isActive) _offerValueStickerText.Value = valueText;
    }

    public void UpdateLayout(float delay)
    {
        _heroVisual.UpdateLayout(delay);
        SetNotificationActive(GetHeroServiceItem().CanLevelUp());
    }

    protected override void OnEnabled()
    {
        if (_heroServiceItem is not { } hero) return;

        // A second Initialize on an active tile gets here with the old watch still subscribed,
        // which would go on redrawing for the former hero.
        _watch?.Dispose();
        _watch = new HeroWatch([hero], _heroes, _tokens, () => UpdateLayout(0));
    }

    protected override void OnDisabled() => _watch?.Dispose();

    void BUTTON_OnClick() => _onItemClick(GetHeroServiceItem());
}
