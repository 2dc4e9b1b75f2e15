/*
 * Shows a collection card with its shard bar, hero avatar and upgrade notice. SetData looks up the
 * card's upgrade item, passes the level on to the inner card view, and draws the bar from the
 * shards owned. SetProgressWithCustomCardsAmount redraws just the bar and the notice from the
 * stored item, so SetData has to come first.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Heroes;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Cards;

/// <summary>A card of the collection with the shards that it has towards its next level.</summary>
public sealed class RevampUISkillCardItemWithProgress : Component
{
    RevampUISkillCardItem _cardItem;
    UIProgressBar _shardsSlider;
    SceneObject? _upgradeNotification;
    SceneObject? _heroAvatar;
    Image _heroAvatarIcon;
    string _notUpgradableRamp = "gold";
    string _upgradableRamp = "leaf";

    ICardUpgradeService _cardUpgrades;
    ICardUpgradeServiceItem _cardUpgradeServiceItem;

    void Construct(ICardUpgradeService cardUpgrades) => _cardUpgrades = cardUpgrades;

    public void SetData(ISkillCardDefinition skillCardDefinition, bool animateReveal = true)
    {
        var id = skillCardDefinition.GetDefinitionId();
        _cardUpgradeServiceItem = _cardUpgrades.GetServiceItem(id) ?? throw new ArgumentException($"The collection has no card '{id}'.");
        _cardItem.SetData(skillCardDefinition, _cardUpgradeServiceItem.Level, animateReveal);
        // Has to follow _cardItem.SetData, as the hero is found from the card stored there.
        SetHeroAvatar(_cardItem.GetHeroDefinition());
        SetProgressWithCustomCardsAmount(_cardUpgradeServiceItem.ShardsAmount);
    }

    /// <summary>Shows the card as if it had so many shards, for counting up to a reward.</summary>
    public void SetProgressWithCustomCardsAmount(int cardsAmount)
    {
        // At the highest level the amount is ignored; below it, a negative one counts as 0.
        if (_cardUpgradeServiceItem.IsMaxLevel()) SetMaxLevel();
        else SetProgressData(Math.Max(cardsAmount, 0));
    }

    void SetHeroAvatar(IHeroDefinition? hero)
    {
        if (_heroAvatar is null) return;
        _heroAvatar.SetActive(hero != null);
        _heroAvatarIcon.Sprite = hero?.GetPreviewIconHead();
    }

    void SetMaxLevel()
    {
        _shardsSlider.SetFullBar();
        _shardsSlider.Ramp = _notUpgradableRamp;
        _shardsSlider.SetKey("cardview.max");
        _upgradeNotification?.SetActive(false);
    }

    void SetProgressData(int shards)
    {
        var required = (int)_cardUpgradeServiceItem.ShardsLevelUpCost.GetRequiredAmount();
        _shardsSlider.SetProgress(shards, required);
        _shardsSlider.Value = $"{shards}/{required}";
        // With 20 required, 19 shards keep _notUpgradableRamp and 20 switch to _upgradableRamp.
        // The notice below asks the upgrade item instead, which is not told the shown number, so
        // the two can differ during a count-up.
        _shardsSlider.Ramp = shards >= required ? _upgradableRamp : _notUpgradableRamp;
        _upgradeNotification?.SetActive(_cardUpgradeServiceItem.CanLevelUp(useCoin: true));
    }
}
