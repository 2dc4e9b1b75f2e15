/*
 * Draws one hero's tile from his current state. Initialize only stores the hero; UpdateLayout does
 * the drawing and can be called again after each change. Its first call also creates the
 * background, whose locked and unlocked halves join the two lists of objects that SetLockedState
 * switches. Then either the unlocked or the locked branch fills in the numbers.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The look of a hero's tile: his level and cards, or while he is locked his price or the time left to buy him.</summary>
public sealed class UIHeroVisual : Component
{
    Text _heroNameText, _heroLevelText;
    Image _heroAttackIcon;
    SceneObject _cardParent, _equipped, MaxLevelParent;
    List<SceneObject> _lockedObjects = [], _unlockedObjects = [];
    UIHeroVisualHeroCardsDisplay _heroCardsDisplay;
    UIHeroVisualUnlockCardsDisplay _unlockCardsDisplay;
    UIHeroVisualDiamondDisplay _diamondDisplay;
    UITimerDisplay _purchaseInDollarsExpirationDate;

    /// <summary>For the heroes who bring no background of their own.</summary>
    Template _usualBackground;

    IInstantiator _instantiator;
    IHeroServiceItem _heroServiceItem;
    UIHeroBackground? _heroBackgroundCache;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Initialize(IHeroServiceItem hero) => _heroServiceItem = hero;
    public void SetEquipped(bool isEquipped) => _equipped.SetActive(isEquipped);

    /// <param name="delay">Seconds until the portrait comes, if it is not there yet.</param>
    public void UpdateLayout(float delay)
    {
        var hero = _heroServiceItem.GetDefinition();
        (_heroNameText.Key, _heroAttackIcon.Sprite) = (hero.GetNameKey(), hero.GetHeroAttackIcon());
        _heroLevelText.SetKey("rewards.heroLevel", _heroServiceItem.GetLevel());
        // The background is made once and kept, so the delay matters only in the first call. Its
        // halves must be in the lists before SetLockedState runs below, or both could stay
        // visible; adding them on each call would fill the lists with duplicates.
        if (_heroBackgroundCache == null)
        {
            var background = hero.GetBackgroundUIPrefab() ?? _usualBackground;
            _heroBackgroundCache = _instantiator.Instantiate<UIHeroBackground>(background, _cardParent);
            _lockedObjects.Add(_heroBackgroundCache.LockedGO);
            _unlockedObjects.Add(_heroBackgroundCache.UnlockedGO);
            _heroBackgroundCache.Show(hero, delay);
        }

        if (_heroServiceItem.IsUnlocked()) UpdateUnlockedVisuals(_heroServiceItem);
        else UpdateLockedVisuals(_heroServiceItem);
    }

    void UpdateUnlockedVisuals(IHeroServiceItem hero)
    {
        SetLockedState(false);
        MaxLevelParent.SetActive(hero.IsMaxLevel());
        // At the highest level there is no next one to collect cards for, so the bar gives way to
        // the label and the required amount is not asked for.
        _heroCardsDisplay.Object.SetActive(!hero.IsMaxLevel());
        if (!hero.IsMaxLevel()) _heroCardsDisplay.Initialize(hero.GetHeroCardsAmount(), hero.GetHeroCardsRequiredForCurrentLevel());
    }

    void UpdateLockedVisuals(IHeroServiceItem hero)
    {
        SetLockedState(true);
        // Exactly one of the two is shown: the timer for a hero sold only for dollars, else the
        // price in diamonds. The end time and the diamond cost are read only in their own case.
        var isForMoney = hero.CanOnlyBePurchasedWithDollars();
        _purchaseInDollarsExpirationDate.Object.SetActive(isForMoney);
        _diamondDisplay.Object.SetActive(!isForMoney);
        if (isForMoney) _purchaseInDollarsExpirationDate.SetEndTime(hero.GetPurchaseInDollarsExpirationDate());
        else _diamondDisplay.SetDiamondsAmount((long)hero.GetHeroDiamondsCostInfo().GetRequiredAmount());

        // The bar appears with the first card: 0 of 50 hides it, 1 of 50 shows it.
        _unlockCardsDisplay.Object.SetActive(hero.GetHeroUnlockCardsAmount() > 0);
        _unlockCardsDisplay.Initialize(hero.GetHeroUnlockCardsAmount(), hero.GetTotalUnlockCardsRequiredToUnlock());
    }

    void SetLockedState(bool isLocked)
    {
        _lockedObjects.ForEach(part => part.SetActive(isLocked));
        _unlockedObjects.ForEach(part => part.SetActive(!isLocked));
    }
}
