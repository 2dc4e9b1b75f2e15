/*
 * Draws one hero as a tile and passes clicks on with the hero's service item. Initialize must come
 * first, since the getter and the click rely on the item it stores. The selection frame is
 * separate: the row sets it with SetSelected.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pantheon;

/// <summary>A hero to choose for a match.</summary>
public sealed class UIPantheonHeroSelectionItem : Component
{
    Image _heroImage;
    Text _heroNameText, _heroLevelText;
    SceneObject _selectedFrame, _lock;
    string _levelTextTemplate = "league.heroes.level";

    IHeroServiceItem _heroServiceItem;
    Action<IHeroServiceItem>? _onClick;

    public void Initialize(IHeroServiceItem heroServiceItem, Action<IHeroServiceItem> onClick)
    {
        (_heroServiceItem, _onClick) = (heroServiceItem, onClick);
        var hero = heroServiceItem.GetDefinition();
        _heroImage.Sprite = hero.GetPreviewIcon();
        // A locked hero stays visible and clickable, but in the locked look, with the lock and
        // without a level. Whether it may be chosen is for the click's receiver to decide.
        _heroImage.Look = heroServiceItem.IsUnlocked() ? Look.Plain : Look.Locked;
        _heroNameText.Key = hero.GetNameKey();
        _heroLevelText.SetKey(_levelTextTemplate, heroServiceItem.GetLevel());
        _heroLevelText.Object.SetActive(heroServiceItem.IsUnlocked());
        _lock.SetActive(!heroServiceItem.IsUnlocked());
    }

    public void SetSelected(bool isSelected) => _selectedFrame.SetActive(isSelected);

    public IHeroServiceItem GetHeroServiceItem() => _heroServiceItem;

    void BUTTON_OnClick() => _onClick?.Invoke(_heroServiceItem);
}
