using Brimvale.Common.Heroes;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Notifications;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A hero's tile: his level and cards, or his price while he is locked. Its badge says that he can level up.</summary>
public sealed class UIHeroSelectGridItem : NotificationProvider
{
    Text _heroNameText, _heroLevelText, _diamondsAmountText;
    Image _portrait;
    Shape _frame;
    UIProgressBar _heroCardsDisplay;
    SceneObject _selection, _equipped, _lock;
    Color _lockedColor;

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
        _heroNameText.Value = hero.GetDefinition().GetName();
        _portrait.Sprite = hero.GetDefinition().GetPreviewIcon();
        if (IsActiveAndEnabled) OnEnabled();
    }

    public void SetSelected(bool isSelected) => _selection.SetActive(isSelected);
    public void SetEquipped(bool isEquipped) => _equipped.SetActive(isEquipped);

    protected override void OnEnabled()
    {
        if (_heroServiceItem is not { } hero) return;
        _watch?.Dispose();
        _watch = new HeroWatch([hero], _heroes, _tokens, () => UpdateLayout(hero));
        UpdateLayout(hero);
    }

    protected override void OnDisabled() => _watch?.Dispose();

    void UpdateLayout(IHeroServiceItem hero)
    {
        var isUnlocked = hero.IsUnlocked();
        _frame.Color = isUnlocked ? hero.GetDefinition().GetHeroColorSchemeDefinition().GetHeroFrameColor() : _lockedColor;
        _portrait.Look = isUnlocked ? Look.Plain : Look.Grey;
        _lock.SetActive(!isUnlocked);
        _heroLevelText.Object.SetActive(isUnlocked);
        _heroLevelText.SetKey("rewards.heroLevel", hero.GetLevel());
        _heroCardsDisplay.Object.SetActive(isUnlocked);
        _diamondsAmountText.Object.SetActive(!isUnlocked && !hero.CanOnlyBePurchasedWithDollars());
        if (isUnlocked) ShowCards(hero);
        else _diamondsAmountText.Value = hero.GetHeroDiamondsCostInfo().GetCostTextWithIcon();
        SetNotificationActive(hero.CanLevelUp());
    }

    void ShowCards(IHeroServiceItem hero)
    {
        if (hero.IsMaxLevel())
        {
            _heroCardsDisplay.Amount = 1;
            _heroCardsDisplay.SetKey("heroes.max");
            return;
        }

        var (held, required) = (hero.GetHeroCardsAmount(), hero.GetHeroCardsRequiredForCurrentLevel());
        _heroCardsDisplay.SetProgress(held, required);
        _heroCardsDisplay.Value = $"{held}/{required}";
    }

    void BUTTON_OnClick() => _onItemClick(_heroServiceItem!);
}
